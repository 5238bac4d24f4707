using Game.Ads;
using Game.Config;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// The tile of a set that is not the player's yet: a tap unlocks it instead of starting the song.
public partial class TileStart
{
    private const int RewardedTheme = 1;
    private const float BadgeHeight = 380;

    /// <summary>The theme that the tile's set belongs to, when it may be chosen before the song.</summary>
    public SelectionThemeV2Data? selectionThemeV2Data;
    /// <summary>Whether that theme is free or a reward.</summary>
    public VisualState? stateTypeSelectionTheme;
    public Label? textUnlock;
    public bool bIsTileForPreviewUnlock;
    public Action? OnTapUnlockTheme;
    /// <summary>Says that a video unlocks the theme.</summary>
    public Node? adsGo;

    /// <summary>Turns it into a tile that unlocks a theme.</summary>
    /// <param name="adsGO">Copied for the badge where the tile has none of its own.</param>
    public void InitForUnlockTheme(Action? OnClick, Node? adsGO)
    {
        OnTapUnlockTheme = OnClick;
        bIsTileForPreviewUnlock = true;
        if (adsGo != null) adsGo.IsOn = true;
        else if (adsGO != null && UI != null)
        {
            adsGo = ExtendedGameObject.Instantiate(adsGO, UI.Node);
            adsGo.LocalPosition = new System.Numerics.Vector3(0, BadgeHeight, 0);
            adsGo.LocalScale = System.Numerics.Vector2.One;
        }
        SwitchStateTile(true);
    }

    public void HideAdsStateUnlock()
    {
        bIsTileForPreviewUnlock = false;
        SwitchStateTile(false);
    }

    public void SwitchStateTile(bool isAdsState)
    {
        if (adsGo == null || textUnlock == null) return;
        adsGo.IsOn = textUnlock.Node.IsOn = isAdsState;
        if (textStart != null) textStart.Node.IsOn = !isAdsState;
    }

    /// <summary>Shows whether its tile set is free or a reward.</summary>
    public void UpdateUIThemeSelectionV2()
    {
        if (stateTypeSelectionTheme == null || !ConfigABThemeSelection.RunSelectionThemeV2 || selectionThemeV2Data is not { } theme) return;
        if (theme.type != RewardedTheme) stateTypeSelectionTheme.SetState(0);
    }

    public void WatchAdsSelectionThemeV2()
    {
        if (selectionThemeV2Data?.name.ToLowerInvariant() is { } name) AdHelper.Instance.WatchAdsSelectionThemeV2(name, "theme", name);
    }

    private void OnThemeUnlocked(Message message)
    {
        if (message.data is string { Length: > 0 } name && name.Equals(selectionThemeV2Data?.name, StringComparison.OrdinalIgnoreCase))
            UpdateUIThemeSelectionV2();
    }
}

using System.Numerics;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Social;

/// <summary>All avatars, of which one is chosen: twelve for everybody, and more for a video each.</summary>
public sealed class AvatarSelectGroup : Part
{
    private const int Basic = 12, Special = 4, Columns = 4;

    private readonly List<AvatarSelectItem> items = [];

    /// <summary>The player has chosen it, locked or not.</summary>
    public event Action<AvatarSelectItem>? OnItemSelected;

    public AvatarSelectItem? SelectedItem { get; private set; }

    protected internal override Vector2 NaturalSize => new(752, (Basic + Special) / Columns * 208 - 20);

    protected internal override void Lay()
    {
        for (var i = 0; i < Basic + Special; i++)
        {
            var item = Box.AddPart<AvatarSelectItem>();
            item.Box.Place(Anchor.TopLeft, i % Columns * 193, -(i / Columns) * 208, 172, 188);
            item.OnClick += SelectAvatar;
            items.Add(item);
        }
    }

    /// <summary>Reads from the profile which are open and which one is the player's.</summary>
    public void Fill()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        for (var i = 0; i < items.Count; i++)
        {
            var id = "avatar_" + (i + 1);
            items[i].Show(id, i < Basic || profile.UnlockedAvatars.ContainsKey(id) ? UnlockType.Free : UnlockType.RewardedAd, false);
        }
        SelectAvatar(items.Find(item => item.AvatarId == profile.AvatarId) ?? items[0]);
    }

    /// <summary>The video for the chosen one was watched.</summary>
    public void Unlock()
    {
        if (SelectedItem is not { } item) return;
        PlayerDataService.Instance.GetPlayerData().AddUnlockAvatar(item.AvatarId);
        PlayerDataService.Instance.ForceSave(true);
        item.Show(item.AvatarId, UnlockType.Free, false);
        SelectAvatar(item);
    }

    private void SelectAvatar(AvatarSelectItem item)
    {
        SelectedItem?.Show(SelectedItem.AvatarId, SelectedItem.UnlockType, false);
        SelectedItem = item;
        item.Show(item.AvatarId, item.UnlockType, true);
        OnItemSelected?.Invoke(item);
    }
}

using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>One tile set in the strip that offers them before the song.</summary>
public class TileSetItem : Component
{
    private const float FadeSeconds = 0.5f;

    public Image icon = null!;
    /// <summary>The frame around the chosen one.</summary>
    public Image imgSelected = null!;
    /// <summary>Whether it is free or a reward.</summary>
    public VisualState? stateTypeSelectionTheme;

    public Action<TileSetItem> OnClick = static _ => { };

    /// <summary>Its start tiles and its mark of a wrong tap are this item's own.</summary>
    public TileSet? _tileSet { get; private set; }

    /// <summary>Leaves the item empty when the set lacks what a song needs.</summary>
    public void Setup(TileSet? tileSet, Node? parent)
    {
        if (parent == null || tileSet is not { tileStart: { } start, tileLose: { } lose }) return;
        _tileSet = tileSet;
        tileSet.tileStart = Own(start, "_tilestart");
        tileSet.tileLose = Own(lose, "_tileLose");
        if (tileSet.tileStartCheckPoint is { } saved) tileSet.tileStartCheckPoint = Own(saved, "_checkPoint");
        icon.Sprite = tileSet.icon;
        SetupV2();

        T Own<T>(T template, string name) where T : Component
        {
            var copy = ExtendedGameObject.Instantiate(template, parent);
            copy.Node.Name = tileSet.name + name;
            copy.Node.IsOn = false;
            return copy;
        }
    }

    public void SetupV2()
    {
        if (stateTypeSelectionTheme != null && ConfigABThemeSelection.RunSelectionThemeV2 && _tileSet?.selectionThemeV2Data is { } data)
            stateTypeSelectionTheme.SetState(data.type);
    }

    public void Select()
    {
        Tween.Stop(imgSelected);
        (imgSelected.IsOn, imgSelected.Alpha) = (true, 0);
        Fade(1);
    }

    public void UnSelect()
    {
        Tween.Stop(imgSelected);
        imgSelected.Alpha = 1;
        Fade(0).OnDone(() => imgSelected.IsOn = false);
    }

    public void OnClick_Item()
    {
        Logger.Info($"OnClick_Item: {Node.Name}");
        OnClick(this);
    }

    protected override void Created() => imgSelected.IsOn = false;

    private Tween Fade(float alpha) => Stage.Drawing.ColourTweens.FadeTo(imgSelected, alpha, FadeSeconds);
}

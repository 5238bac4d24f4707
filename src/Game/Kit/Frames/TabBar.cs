using System.Numerics;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The places of the home screen, at its foot.</summary>
public sealed class TabBar : Part
{
    public const float Height = 168;

    private const float Rise = 8, FadeOut = 0.15f, FadeIn = 0.15f;

    private readonly List<(Box Icon, Image Picture, Label Name, Image Light)> tabs = [];
    private Action<int>? changed;

    /// <summary>Which one is open, from 0; -1 for none.</summary>
    public int Chosen { get; private set; } = -1;

    protected internal override Vector2 NaturalSize => new(1080, Height);

    protected internal override void Lay() => Box.AddArt("ui/tab-bar").IsTarget = true;

    /// <param name="places">Icon and name of each, five at most.</param>
    public TabBar Show(Action<int> open, params ReadOnlySpan<(string Icon, Words Name)> places)
    {
        changed = open;
        for (var i = 0; i < places.Length; i++)
        {
            var index = i;
            var tab = Box.AddBox("Tab" + i);
            tab.SetAnchors(new Vector2((float)i / places.Length, 0), new Vector2((i + 1f) / places.Length, 1));
            tab.SetOffsets(Vector2.Zero, Vector2.Zero);
            var light = tab.AddBox("Light").Place(Anchor.Bottom, 0, 0, 200, 124).AddArt("ui/tab-light", Tint.White.WithAlpha(0));
            var icon = tab.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 18, 64, 64);
            var picture = icon.AddArt(Parts.ArtOf(places[i].Icon), Palette.QuietText);
            var name = tab.AddBox("Name").PlaceMiddle(Anchor.Middle, 0, -42, 212, 40).AddLine(places[i].Name, TypeScale.Tab, Palette.QuietText);
            tab.With<Image>(static area => area.Colour = Tint.Clear);
            tab.Node.Add<Button>().OnClick(() => Choose(index));
            tabs.Add((icon, picture, name, light));
        }
        return this;
    }

    /// <summary>The box of a tab, for a badge or a guide.</summary>
    public Box TabAt(int index) => tabs[index].Icon;

    /// <summary>As if the player had tapped it.</summary>
    public void Choose(int index)
    {
        if (Chosen == index) return;
        Mark(index);
        changed?.Invoke(index);
    }

    /// <summary>Lights the tab without opening anything.</summary>
    public void Mark(int index)
    {
        Chosen = index;
        for (var i = 0; i < tabs.Count; i++)
        {
            var (icon, picture, name, light) = tabs[i];
            var isChosen = i == index;
            picture.Colour = name.Colour = isChosen ? Palette.Text : Palette.QuietText;
            Tween.Stop(icon);
            icon.MoveYTo(isChosen ? 18 + Rise : 18, FadeIn).Ease(Ease.OutCubic).RealTime();
            Tween.Stop(light);
            light.FadeTo(isChosen ? 1 : 0, isChosen ? FadeIn : FadeOut).Delay(isChosen ? FadeOut : 0).RealTime();
        }
    }
}

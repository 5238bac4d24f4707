using System.Numerics;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Stands where a list would be and has nothing to show: says why, and what to do about it.</summary>
public sealed class EmptyState : Part
{
    private Image icon = null!;
    private Label title = null!, text = null!;
    private ActionButton button = null!;
    private Action? clicked;

    private const float Width = 720;

    protected internal override Vector2 NaturalSize => new(Width, 640);

    protected internal override void Lay()
    {
        var disc = Box.AddBox("Disc").PlaceMiddle(Anchor.Top, 0, -140, 280, 280);
        disc.AddArt("ui/avatar-mask", Palette.PanelLight.WithAlpha(0.55f));
        icon = disc.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 0, 160, 160).AddArt("icons/music", Palette.Lilac);
        title = Box.AddBox("Title").FillTop(64, 312).AddWords("", TypeScale.Title.Centred());
        text = Box.AddBox("Text").PlaceMiddle(Anchor.Top, 0, -442, Width, 112).AddWords("", TypeScale.Text.Centred(), Palette.QuietText);
        button = Box.AddPart<ActionButton>().At(Anchor.Bottom, 0, 56).OnClick(() => clicked?.Invoke());
    }

    /// <param name="action">What the one button does; without it there is none.</param>
    public EmptyState Show(string sign, Words heading, Words advice, Words answer = default, Action? action = null)
    {
        Node.IsOn = true;
        icon.ShowIcon(sign, Palette.Lilac);
        title.Say(heading);
        text.Say(advice);
        clicked = action;
        button.Node.IsOn = action != null;
        button.Show(answer, ButtonLook.Primary);
        return this;
    }

    /// <summary>A search came back empty.</summary>
    public EmptyState ShowNothingFound() => Show("search", "Kit.NothingFound", "Kit.NothingFound.Advice");

    public EmptyState ShowNoConnection(Action tryAgain) => Show("globe", "Kit.NoConnection", "Kit.NoConnection.Advice", "Loading.Retry", tryAgain);

    public void Hide() => Node.IsOn = false;

    /// <summary>In the middle of what is seen, a little above it.</summary>
    public EmptyState InMiddleOf()
    {
        Box.PlaceMiddle(new Vector2(0.5f, 0.55f), 0, 0, NaturalSize.X, NaturalSize.Y);
        return this;
    }
}

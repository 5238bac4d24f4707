using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>One dot of a row of them.</summary>
public sealed class PagingIndicator : Component
{
    public const float Size = 20;

    private Image image = null!;

    public static PagingIndicator Build(Box place) => place.Node.Add<PagingIndicator>(dot =>
    {
        dot.image = place.AddPlain(Palette.QuietText, Size / 2);
        dot.SetSelected(false);
    });

    public void SetSelected(bool isSelected) => image.Colour = isSelected ? Palette.Aqua : Palette.QuietText.WithAlpha(0.4f);
}

using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The pieces of screens that are drawn in assets/art/ui: panels with their shadow, buttons, discs with icons.</summary>
public static class ArtParts
{
    /// <summary>Shows a drawing, sliced where it has borders. Presses fall through it.</summary>
    public static Image AddArt(this Box box, string art, Tint? colour = null) => box.Node.Add<Image>(image =>
        (image.Sprite, image.Colour, image.IsTarget) = (Art.Sprite(art), colour ?? Tint.White, false));

    /// <summary>A panel with its soft shadow. What lies behind it is not pressed through it.</summary>
    public static Box AddPanel(this Box box)
    {
        box.AddBox("Shadow").Fill(-30, -42, -30, -18).AddArt("ui/shadow");
        box.AddBox("Panel").Fill().AddArt("ui/panel").IsTarget = true;
        return box;
    }

    /// <summary>Fills the box, 112 high, with a drawn button.</summary>
    /// <param name="look">primary, gold, mint, danger or quiet; one primary or gold button a screen.</param>
    public static Button AddDrawnButton(this Box box, string look, string text, Action clicked)
    {
        box.AddArt($"ui/button-{look}").IsTarget = true;
        box.AddBox("Text").Fill(28, 8, 28, 0).AddLabel(text,
            TypeScale.Button with { Size = 40, Weight = FontWeight.Bold, SmallestSize = 24 }, look == "gold" ? Palette.TextOnGold : Palette.Text);
        return box.Node.Add<Button>().OnClick(clicked);
    }

    /// <summary>A round button of 112 with an icon.</summary>
    /// <param name="disc">disc, disc-primary or disc-gold.</param>
    public static Button AddDisc(this Box box, string disc, string icon, Action clicked)
    {
        box.AddArt($"ui/{disc}").IsTarget = true;
        box.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 2, 56, 56).AddArt($"icons/{icon}");
        return box.Node.Add<Button>(button => button.Reach = 12).OnClick(clicked);
    }

    /// <summary>A square picture with round corners; the answer is the picture.</summary>
    public static Image AddCover(this Box box, string? art)
    {
        box.Node.Add<Mask>(mask => mask.Radius = Palette.Radius);
        var picture = box.AddBox("Picture").Fill().Node.Add<Image>();
        (picture.Colour, picture.IsTarget) = (Tint.White, false);
        if (art != null && Art.Has(art)) picture.Sprite = Art.Sprite(art);
        return picture;
    }

    /// <summary>Puts boxes beside each other around the middle of a row.</summary>
    public static void Row(this Box parent, Vector2 anchor, float y, Vector2 size, float gap, params ReadOnlySpan<Box> boxes)
    {
        for (var i = 0; i < boxes.Length; i++)
            boxes[i].PlaceMiddle(anchor, (i - (boxes.Length - 1) / 2f) * (size.X + gap), y, size.X, size.Y);
    }
}

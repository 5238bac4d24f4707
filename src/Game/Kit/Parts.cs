using System.Numerics;
using Game.App;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;
using Stage.World;

namespace Game.Kit;

/// <summary>The pieces from which templates are put together, so that they look alike everywhere. Their pictures are in assets/art/ui.</summary>
public static class Parts
{
    /// <summary>How far a shadow reaches beyond its card, and how much lower it lies.</summary>
    private const float ShadowReach = 30;
    private const float ShadowDrop = 12;

    /// <summary>The lit face of a button sits higher than its foot.</summary>
    private const float CaptionRise = 4;
    private const string NoCover = "own-music/cover";

    /// <summary>The sky behind a screen, dimmed for what stands before it. No tap goes through.</summary>
    /// <param name="mood">night, lagoon, dusk or aurora.</param>
    public static Image AddSky(this Box box, string mood = "night") => box.Node.Add<Image>(image =>
        (image.Sprite, image.IsTarget) = (Art.Covered("stage/" + mood, "stage/shade", Palette.SkyShade), true));

    /// <summary>Another picture in place of the sky, dimmed as the sky is when it ships with the game.</summary>
    public static void ShowSky(this Image sky, string picture)
    {
        if (Art.Has(picture)) sky.Sprite = Art.Covered(picture, "stage/shade", Palette.SkyShade);
        else if (picture.Length > 0) sky.ShowPicture(picture, "stage/night");
    }

    /// <summary>An area of one colour.</summary>
    public static Image AddPlain(this Box box, Tint colour, float radius = 0) =>
        box.Node.Add<Image>(image => (image.Colour, image.Radius, image.IsTarget) = (colour, radius, false));

    public static Label AddLabel(this Box box, string text, TextStyle style, Tint? colour = null) =>
        box.Node.Add<Label>(label => (label.Text, label.Style, label.Colour) = (text, KidMode.Sized(style), colour ?? Palette.Text));

    /// <summary>A text of the game, which follows the language.</summary>
    public static Label AddWords(this Box box, Words words, TextStyle style, Tint? colour = null) => box.AddLabel("", style, colour).Say(words);

    public static Label Say(this Label label, Words words)
    {
        label.Node.GetOrAdd<SpokenWords>().Say(words);
        return label;
    }

    /// <summary>What stands in the field while it is empty.</summary>
    public static void Invite(this TextField field, Words invitation) => field.Node.GetOrAdd<SpokenWords>().Say(invitation);

    /// <summary>One line that is shortened where it is too long. It gets hardly smaller, or the lines of a list would not look like one.</summary>
    public static Label AddLine(this Box box, Words words, TextStyle style, Tint? colour = null)
    {
        var label = box.AddWords(words, style with { Wrap = false, SmallestSize = MathF.Max(TypeScale.Smallest, MathF.Floor(0.9f * style.Size)) }, colour);
        label.Overflow = TextOverflow.Shorten;
        return label;
    }

    /// <summary>An icon by its name, or any other picture by its folder and name: "bell", "items/coin".</summary>
    public static string ArtOf(string icon) => icon.Contains('/') ? icon : "icons/" + icon;

    /// <summary>Shows another icon, or none.</summary>
    public static void ShowIcon(this Image image, string? icon, Tint? colour = null)
    {
        image.Node.IsOn = !string.IsNullOrEmpty(icon);
        if (!image.Node.IsOn) return;
        image.Sprite = Art.Sprite(ArtOf(icon!));
        image.Colour = colour ?? Tint.White;
    }

    /// <summary>Makes a whole card or row one button, when it leads anywhere.</summary>
    public static Button Tappable(this Box box, Action clicked)
    {
        if (box.Get<Image>() is { } surface) surface.IsTarget = true;
        return box.Node.GetOrAdd<Button>().OnClick(clicked);
    }

    /// <summary>The raised card of a pop-up with its soft shadow. What lies behind it is not pressed through it.</summary>
    public static Box Card(this Box box)
    {
        box.AddBox("Shadow").Fill(-ShadowReach, -ShadowReach - ShadowDrop, -ShadowReach, -ShadowReach + ShadowDrop).AddArt("ui/shadow");
        box.AddBox("Panel").Fill().AddArt("ui/panel").IsTarget = true;
        return box;
    }

    /// <summary>A round button with an icon half as wide as itself.</summary>
    /// <param name="look">disc, disc-primary or disc-gold.</param>
    public static Button AddRoundButton(this Box box, string icon, Action clicked, string look = "disc")
    {
        box.AddArt("ui/" + look).IsTarget = true;
        var inside = box.AddBox("Icon");
        inside.SetAnchors(new Vector2(0.25f), new Vector2(0.75f));
        inside.SetOffsets(new Vector2(0, CaptionRise / 2), new Vector2(0, CaptionRise / 2));
        inside.AddArt(ArtOf(icon));
        return box.Node.Add<Button>(button => button.Reach = Space.ReachOf(box.Width)).OnClick(clicked);
    }

    /// <summary>A square picture with round corners; the answer is the picture.</summary>
    public static Image AddCover(this Box box, string? art)
    {
        box.Node.Add<Mask>(mask => mask.Radius = Palette.Radius);
        var picture = box.AddBox("Picture").Fill().Node.Add<Image>();
        (picture.Colour, picture.IsTarget) = (Tint.White, false);
        picture.ShowCover(art);
        return picture;
    }

    /// <summary>Shows a song's cover; songs without one have a note in its place.</summary>
    public static void ShowCover(this Image picture, string? art) => picture.ShowPicture(art, NoCover);

    /// <summary>Shows a country's flag; without a country there is none.</summary>
    /// <param name="country">Its code in two letters.</param>
    public static void ShowFlag(this Image flag, string? country)
    {
        flag.Node.IsOn = !string.IsNullOrEmpty(country);
        if (flag.Node.IsOn) flag.ShowPicture("flag-quib/" + country!.ToLowerInvariant(), "flag-quib/unknown");
    }

    /// <summary>The cover for a part that shows shipped pictures only.</summary>
    public static string CoverOf(string? art) => !string.IsNullOrEmpty(art) && Art.Has(art) ? art : NoCover;

    /// <summary>Shows a picture that ships with the game or lies at an address, and another one as long as it is missing.</summary>
    public static void ShowPicture(this Image picture, string? art, string instead)
    {
        var isAddress = art?.StartsWith("http", StringComparison.OrdinalIgnoreCase) == true;
        if (picture.Node.Get<LoadWebImage>() is { } known) known.link = "";
        picture.Sprite = Art.Sprite(!isAddress && !string.IsNullOrEmpty(art) && Art.Has(art) ? art : instead);
        if (!isAddress) return;
        var web = picture.Node.GetOrAdd<LoadWebImage>();
        (web.img, web.defaultSprite, web.autoLoad) = (picture, picture.Sprite, false);
        web.UpdateImageURL(art);
    }

    /// <summary>A plate with round ends that stands in the world, behind words or digits.</summary>
    public static SpriteRenderer AddPlate(this Node node, Vector2 size, Tint colour, int order) => node.Add<SpriteRenderer>(plate =>
    {
        (plate.Sprite, plate.Mode, plate.Size) = (Art.Sprite("ui/round"), SpriteMode.Sliced, size);
        (plate.Colour, plate.Order) = (colour, order);
    });

    /// <summary>Puts boxes beside each other around the middle of a row.</summary>
    public static void Row(this Box parent, Vector2 anchor, float y, Vector2 size, float gap, params ReadOnlySpan<Box> boxes)
    {
        for (var i = 0; i < boxes.Length; i++)
            boxes[i].PlaceMiddle(anchor, (i - (boxes.Length - 1) / 2f) * (size.X + gap), y, size.X, size.Y);
    }
}

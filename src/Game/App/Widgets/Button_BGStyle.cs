using Stage.Drawing;

namespace Game.App;

/// <summary>The looks that buttons can have, from the table "so/Button_BGStyle".</summary>
public sealed class Button_BGStyle
{
    private static readonly Lazy<Button_BGStyle?> table = new(() => StyleTable.Read<Button_BGStyle>("Button_BGStyle"));

    public List<ConnerStyle> listConnerStyle = [];
    public List<ColorStyle> listColorStyle = [];

    /// <summary>Null when the table is missing.</summary>
    public static Button_BGStyle? Api => table.Value;

    /// <summary>A colour for each corner.</summary>
    public sealed class ConnerStyle
    {
        public string id = "";
        public CornerColours connerColor = new();
        public string textColor = "white";
    }

    /// <summary>One colour, on a picture of its own or none.</summary>
    public sealed class ColorStyle
    {
        public string id = "";
        public string onlycolor = "white";
        public string sprite = "";
        public string textColor = "white";
    }

    /// <summary>Gives a button the look of that id. An unknown one leaves it plain.</summary>
    public void ApplyStyle(BtnReference reference, string id)
    {
        ResetStyle(reference);
        if (id.Length == 0)
            LogV2.LogWarning("style id should not be null");
        else if (listConnerStyle.Find(style => style.id == id) is { } corners)
        {
            reference.img.Material = corners.connerColor.ToMaterial();
            reference.img.Sprite ??= Art.Sprite("ui/round");
            SetText(reference, corners.textColor);
        }
        else if (listColorStyle.Find(style => style.id == id) is { } colour)
        {
            reference.img.Colour = CornerColours.Parse(colour.onlycolor);
            if (colour.sprite.Length > 0)
                reference.img.Sprite = Art.Sprite(colour.sprite);
            SetText(reference, colour.textColor);
        }
        else
            LogV2.LogWarning("id not found " + id);
    }

    public void ResetStyle(BtnReference reference)
    {
        reference.img.Sprite = null;
        reference.img.Material = null;
        reference.img.Colour = Tint.White;
    }

    private static void SetText(BtnReference reference, string colour)
    {
        if (reference.txt != null)
            reference.txt.Colour = CornerColours.Parse(colour);
    }
}

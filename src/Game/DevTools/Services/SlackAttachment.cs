using Stage.Drawing;

namespace Game.DevTools;

/// <summary>A text with a title that stands beside a coloured line.</summary>
public sealed class SlackAttachment(string title, string text, Tint color)
{
    public string title = title, text = text, color = GetHex(color);

    /// <summary>Such as #FF7F00.</summary>
    public static string GetHex(Tint color) => $"#{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}";
}

using Game.Config;
using Stage.Drawing;

namespace Game.Ui.Songs;

/// <summary>The colours of song labels such as "LIVE", from remote configuration.</summary>
public static class LabelConfig
{
    private const string Default = "default";
    private static readonly Tint shippedColor = Tint.FromRgb(0x2B85D1);

    private static Dictionary<string, Tint>? labelColors;
    private static List<string>? source;
    private static Tint defaultColor = shippedColor;

    public static Tint GetLabelColor(string label)
    {
        var entries = ConfigManager.Instance.configsFrb?.songLabelConfig;
        if (labelColors == null || source != entries) Read(source = entries);
        return labelColors!.GetValueOrDefault(label, defaultColor);
    }

    private static void Read(List<string>? entries)
    {
        labelColors = [];
        var parts = (entries ?? []).Select(static entry => entry.Split(':')).Where(static entry => entry.Length > 1).ToList();
        defaultColor = parts.Find(static entry => entry[0] == Default) is { } own && Tint.TryParse(own[1], out var colour) ? colour : shippedColor;
        foreach (var entry in parts) labelColors[entry[0]] = Tint.TryParse(entry[1], out var tint) ? tint : defaultColor;
    }
}

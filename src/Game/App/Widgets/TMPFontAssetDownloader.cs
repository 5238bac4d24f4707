using Stage.Drawing;
using Stage.Nodes;

namespace Game.App;

/// <summary>Fetches the font for scripts that the game's own lacks, for devices that have none either.</summary>
public sealed class TMPFontAssetDownloader : Component
{
    private const string FONT_ASSET_BUNDLE = "font/arialunicode";

    /// <summary>A letter of each script, by the language that is written in it.</summary>
    private static readonly Dictionary<string, int> letters = new()
    {
        ["Japanese"] = 'あ', ["Korean"] = '가', ["Chinese (Simplified)"] = '国', ["Chinese (Traditional)"] = '國', ["Vietnamese"] = 'ệ', ["Hindi"] = 'अ',
    };

    public static bool IsSpecial(string language) => letters.ContainsKey(language);

    /// <summary>Whether texts of the chosen language cannot be drawn here yet.</summary>
    public static bool ShouldLoadFont() => letters.TryGetValue(Localization.Language, out var letter) && !Fonts.Has(letter);

    public static void LoadFont() => Resources2.Load_AssetBundle<byte[]>(FONT_ASSET_BUNDLE, font =>
    {
        if (!Fonts.Add(font))
            LogV2.LogError("Not a font: " + FONT_ASSET_BUNDLE);
    });

    protected override void Enabled()
    {
        Localization.Changed += LoadWhereNeeded;
        LoadWhereNeeded();
    }

    protected override void Disabled() => Localization.Changed -= LoadWhereNeeded;

    private static void LoadWhereNeeded()
    {
        if (ShouldLoadFont())
            LoadFont();
    }
}

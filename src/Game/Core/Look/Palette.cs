using Stage.Drawing;

namespace Game.Core;

/// <summary>The colours of the whole game, as assets/art/README.md explains them. Screens take theirs from here.</summary>
public static class Palette
{
    public static readonly Tint Night = Tint.FromRgb(0x060A1E);
    /// <summary>Of the shade that lies over a night sky behind a page.</summary>
    public static readonly Tint SkyShade = Tint.FromRgb(0x0A0D3A);
    /// <summary>What a page's veiled sky looks like below its header, for lists to fade into.</summary>
    public static readonly Tint PageTop = Tint.FromRgb(0x0F1440);
    public static readonly Tint NightBlue = Tint.FromRgb(0x0E1338);
    /// <summary>Panels and cards on the night.</summary>
    public static readonly Tint Panel = Tint.FromRgb(0x1B1C57);
    public static readonly Tint PanelLight = Tint.FromRgb(0x2F2C86);

    public static readonly Tint Azure = Tint.FromRgb(0x4C8DFF);
    public static readonly Tint Ice = Tint.FromRgb(0xE6F4FF);
    public static readonly Tint Aqua = Tint.FromRgb(0x62E0FF);
    public static readonly Tint Lilac = Tint.FromRgb(0xB9A6FF);
    /// <summary>The button that moves things on.</summary>
    public static readonly Tint Violet = Tint.FromRgb(0x7C5CFF);
    /// <summary>Only for what was earned.</summary>
    public static readonly Tint Gold = Tint.FromRgb(0xFFC84A);
    /// <summary>Warns.</summary>
    public static readonly Tint Rose = Tint.FromRgb(0xFF4F8B);
    /// <summary>Rose for words: bright enough to be read on panels and buttons.</summary>
    public static readonly Tint RoseText = Tint.FromRgb(0xFFCADB);
    /// <summary>Done.</summary>
    public static readonly Tint Mint = Tint.FromRgb(0x54EBB5);

    public static readonly Tint Text = Tint.White;
    /// <summary>Second lines.</summary>
    public static readonly Tint QuietText = Tint.FromRgb(0xB8C4EE);
    public static readonly Tint TextOnGold = Tint.FromRgb(0x5A2E08);

    /// <summary>The corner of panels, buttons and pictures.</summary>
    public const float Radius = 28;
}

using Stage.Drawing;

namespace Game.Cosmetics;

/// <summary>One light of the lake: its pictures, the colour of what shines and that of what lies in the dark.</summary>
internal sealed class StageMood(string name, uint light, uint other, uint deep, uint veil)
{
    public static readonly StageMood[] All =
        [
        new("night", 0x8C7BFF, 0x3FC4FF, 0x0A0D3A, 0x15186A), new("lagoon", 0x4BE3C8, 0x4C8DFF, 0x03203A, 0x063F66),
        new("dusk", 0xFF8FB0, 0xFFA36B, 0x210A40, 0x401468), new("aurora", 0xC77BFF, 0x54EBB5, 0x15073C, 0x2C106E),
    ];

    public Sprite Sky { get; } = Art.Sprite($"stage/{name}");

    public Sprite Land { get; } = Art.Sprite($"stage/{name}-land");

    public Tint Light { get; } = Tint.FromRgb(light);

    /// <summary>Shines through now and then.</summary>
    public Tint OtherLight { get; } = Tint.FromRgb(other);

    public Tint Deep { get; } = Tint.FromRgb(deep);

    /// <summary>Lies under the tiles, and over them where the score stands.</summary>
    public Tint Veil { get; } = Tint.FromRgb(veil);
}

using Stage.Drawing;

namespace Game.Cosmetics;

/// <summary>One light of the lake: its pictures, the colour of what shines and that of what lies in the dark.</summary>
internal sealed class StageMood(string name, uint light, uint deep)
{
    public static readonly StageMood[] All =
        [new("night", 0x8C7BFF, 0x0A0D3A), new("lagoon", 0x4BE3C8, 0x03203A), new("dusk", 0xFF8FB0, 0x210A40), new("aurora", 0xC77BFF, 0x15073C)];

    public Sprite Sky { get; } = Art.Sprite($"stage/{name}");

    public Sprite Land { get; } = Art.Sprite($"stage/{name}-land");

    public Tint Light { get; } = Tint.FromRgb(light);

    public Tint Deep { get; } = Tint.FromRgb(deep);
}

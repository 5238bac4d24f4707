using Stage.Drawing;

namespace Game.Cosmetics;

/// <summary>One look of a place behind the lanes: what there is to see, the colour of what shines and that of what lies in the dark.</summary>
internal abstract class StageMood(string light, string other, string deep, string veil)
{
    protected static readonly Tint feverLight = Tint.FromRgb(0xFF7AD9);

    public Tint Light { get; } = Tint.Parse(light);

    /// <summary>Shines through now and then.</summary>
    public Tint OtherLight { get; } = Tint.Parse(other);

    public Tint Deep { get; } = Tint.Parse(deep);

    /// <summary>Lies under the tiles, and over them where the score stands.</summary>
    public Tint Veil { get; } = Tint.Parse(veil);

    /// <summary>Draws aside what <see cref="Paint"/> needs.</summary>
    public virtual Task Prepare() => Task.CompletedTask;

    /// <summary>Forgets what was prepared: full-size layers are large, and only needed while the place is painted.</summary>
    public virtual void Release() { }

    /// <summary>Paints the place as it looks when one of its lights shines, see <see cref="StageView"/>.</summary>
    public abstract void Paint(Painter painter, int light);
}

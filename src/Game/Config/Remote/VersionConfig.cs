using System.Globalization;

namespace Game.Config;

/// <summary>
/// A value chosen by the app's version, once a run. Versions compare as one number without their full stops,
/// so published lists keep every part at a fixed width.
/// </summary>
public abstract class VersionConfig<T>(T none)
{
    public List<Config> configs = [];

    private readonly T none = none;
    private T? currentValue;
    private bool isDirty = true;

    public class Config
    {
        public int version;
        public T value = default!;
    }

    /// <summary>The value of the highest version at or below this one, or of the lowest when all are above it.</summary>
    public T GetValueGreaterEqualTo(string version)
    {
        if (isDirty) SetValue(Choose(version));
        return currentValue!;
    }

    public void SetValue(T value)
    {
        currentValue = value;
        isDirty = false;
    }

    private T Choose(string version)
    {
        if (configs is not { Count: > 0 }) return none;
        if (!int.TryParse(version.Replace(".", ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)) return none;
        if (configs.Count == 1) return configs[0].value;

        configs.Sort(static (a, b) => a.version.CompareTo(b.version));
        return (configs.FindLast(entry => entry.version <= number) ?? configs[0]).value;
    }
}

using System.Reflection;

namespace Game.Services;

/// <summary>Turns records into maps of their fields, and back.</summary>
public static class ObjectExtensions
{
    public static Dictionary<string, object?> AsDictionary(this object source, BindingFlags flags = BindingFlags.Instance | BindingFlags.Public) =>
        source.GetType().GetFields(flags).ToDictionary(static field => field.Name, field => field.GetValue(source));

    /// <summary>Keys that name no public field are left out.</summary>
    /// <exception cref="ArgumentException">A value does not fit its field.</exception>
    public static T ToObject<T>(this IReadOnlyDictionary<string, object?> map) where T : class, new()
    {
        var made = new T();
        foreach (var (name, value) in map) typeof(T).GetField(name)?.SetValue(made, value);
        return made;
    }
}

using System.Reflection;

namespace Game.Services;

/// <summary>An event whose fields are its values. Markers on the class and its fields name, check and convert them.</summary>
public abstract class VornixEvent
{
    private readonly Dictionary<string, object> additionalParameters = [];

    /// <summary>The name that the class is marked with; its own name without a marker.</summary>
    internal string EventName => GetType().GetCustomAttribute<EventNameAttribute>()?.Name ?? GetType().Name;

    /// <summary>Adds values that are no fields; they come before fields of the same name.</summary>
    public void AttachContainerParameters(IEnumerable<KeyValuePair<string, object>> values)
    {
        foreach (var (key, value) in values)
            additionalParameters[key] = value;
    }

    public void LogEvent()
    {
        if (!GetType().IsDefined(typeof(EventNameAttribute)))
        {
            GDKDebug.LogError("Add `EventName` attribute to class " + GetType().FullName);
            return;
        }
        var parameters = ToDict();
        foreach (var (key, value) in additionalParameters)
            parameters[key] = value;
        // A field without a value has nothing to tell.
        var handle = ZelGDK.Analytics.LogEvent(EventName, parameters.Where(static pair => pair.Value != null).Select(static pair => KeyValuePair.Create(pair.Key, pair.Value!)));
        if (ZelGDK.Config?.analytics.immediatelyLoggedEvents.Contains(EventName) == true)
            handle.LogImmediately();
    }

    public Dictionary<string, object?> ToDict()
    {
        var values = new Dictionary<string, object?>();
        foreach (var field in GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (field.IsDefined(typeof(IgnoreAttribute)))
                continue;
            var value = field.GetValue(this);
            foreach (var check in field.GetCustomAttributes<ValidateLogEventAttribute>())
            {
                if (check.Validate(field.Name, value) is { } problem)
                    GDKDebug.LogError($"Error at event '{EventName}' parameter '{NameOf(field)}': {problem}");
            }
            foreach (var converter in field.GetCustomAttributes<ConverterLogEventAttribute>())
                value = converter.Convert(this, value);
            values.Add(NameOf(field), value);
        }
        return values;
    }

    private static string NameOf(FieldInfo field) => field.GetCustomAttribute<NameAttribute>()?.Name ?? field.Name;
}

using System.Text;

namespace Game.Services;

/// <summary>The events that should be sent, with what they carry.</summary>
public sealed class AnalyticQualityAsset
{
    public List<EventQuality> lstEvent = [];

    public enum ParamType
    {
        String = 0,
        Integer = 1,
        RealNumber = 2,
    }

    internal void CheckEventQuality(string eventName, Dictionary<string, object> parameters)
    {
        if (lstEvent.Find(rule => rule.eventName == eventName) is not { } rule)
        {
            GDKDebug.LogWarningOnce("Event not found in AnalyticQuality: " + eventName);
            return;
        }
        var findings = new StringBuilder();
        foreach (var expected in rule.lstParam)
        {
            if (!parameters.TryGetValue(expected.paramName, out var value))
                findings.Append(expected.isOptional ? "" : $"[-] {expected.paramName}\n");
            else if (!IsOfType(value, expected.type))
                findings.Append($"[X] {expected.paramName}. Input type {value.GetType().FullName}, Expected type: {expected.type}.\n");
        }
        foreach (var name in parameters.Keys)
        {
            if (!rule.lstParam.Exists(expected => expected.paramName == name))
                findings.Append($"[+] {name}\n");
        }
        if (findings.Length > 0)
            GDKDebug.LogWarningOnce($"Analytics quality violation found for event <{eventName}>\n{findings}");
    }

    private static bool IsOfType(object value, ParamType type) => type switch
    {
        ParamType.String => value is string,
        ParamType.Integer => IsInteger(value),
        ParamType.RealNumber => IsInteger(value) || value is float or double or decimal,
        _ => false,
    };

    private static bool IsInteger(object value) => value is sbyte or byte or short or ushort or int or uint or long or ulong;

    public sealed class EventQuality
    {
        public string eventName = "";
        public List<EventParam> lstParam = [];
    }

    public sealed class EventParam
    {
        public string paramName = "";
        public ParamType type;
        public bool isOptional;
    }
}

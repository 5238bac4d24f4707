namespace Game.Services;

/// <summary>Changes a value before it is logged, or puts another in its place.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public abstract class ConverterLogEventAttribute : Attribute
{
    public abstract object? Convert(VornixEvent parent, object? value);
}

/// <summary>How often the event was logged ever, this time included.</summary>
public sealed class AccumulatedCountAttribute : ConverterLogEventAttribute
{
    public override object Convert(VornixEvent parent, object? value) => ZelGDK.Analytics.GetAccumulatedCount(parent.EventName) + 1;
}

/// <summary>How often the event was logged in this run, this time included.</summary>
public sealed class CountInSessionAttribute : ConverterLogEventAttribute
{
    public override object Convert(VornixEvent parent, object? value) => ZelGDK.Analytics.GetAccumulatedCount(parent.EventName, withinSession: true) + 1;
}

/// <summary>Whether there is a network.</summary>
public sealed class ConnectionAttribute : ConverterLogEventAttribute
{
    public override object Convert(VornixEvent parent, object? value) => EventParamsExtension.ConnectionStatus;
}

/// <summary>Seconds since the last event of this class.</summary>
public sealed class TimeDiffLastFireAttribute : ConverterLogEventAttribute
{
    public override object Convert(VornixEvent parent, object? value) => GDKUtils.GetTimeDiffLastFire(parent.GetType().FullName!);
}

/// <summary>The value as text, its words written in one way.</summary>
public sealed class ToStringAttribute(ToStringAttribute.Converter converter = ToStringAttribute.Converter.NoThing) : ConverterLogEventAttribute
{
    public enum Converter
    {
        NoThing = 0,
        ToLowerCase = 1,
        ToUpperCase = 2,
        ToSnakeCase = 3,
        ToCamelCase = 4,
        ToPascalCase = 5,
        ToKebabCase = 6,
    }

    public override object? Convert(VornixEvent parent, object? value) => value?.ToString() is not { } text ? null : converter switch
    {
        Converter.ToLowerCase => text.ToLowerInvariant(),
        Converter.ToUpperCase => text.ToUpperInvariant(),
        Converter.ToSnakeCase => VornixEventUtils.ToSnakeCase(text),
        Converter.ToCamelCase => VornixEventUtils.ToCamelCase(text),
        Converter.ToPascalCase => VornixEventUtils.ToPascalCase(text),
        Converter.ToKebabCase => VornixEventUtils.ToKebabCase(text),
        _ => text,
    };
}

using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Services;

/// <summary>Checks a value before it is logged. A value that fails is logged all the same, with an error beside it.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public abstract class ValidateLogEventAttribute : Attribute
{
    /// <summary>What is wrong; null when nothing is.</summary>
    public abstract string? Validate(string field, object? value);
}

public sealed class NotNullAttribute : ValidateLogEventAttribute
{
    public override string? Validate(string field, object? value) => value == null ? $"Field '{field}' must not be null" : null;
}

public sealed class MinMaxAttribute(double min, double max, bool inclusiveMin = true, bool inclusiveMax = true) : ValidateLogEventAttribute
{
    public override string? Validate(string field, object? value)
    {
        if (value == null)
            return $"Field '{field}' must not be null.";
        if (!NumericValidationHelper.IsNumeric(value))
            return $"Type of '{field}' must be int, float, or double.";
        var number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
        return (inclusiveMin ? number >= min : number > min) && (inclusiveMax ? number <= max : number < max)
            ? null
            : $"Field '{field}' must be in the {(inclusiveMin ? '[' : '(')}{min}, {max}{(inclusiveMax ? ']' : ')')}. Current value: {value}";
    }
}

public sealed class MinMaxLengthAttribute(int min, int max) : ValidateLogEventAttribute
{
    public override string? Validate(string field, object? value) => value switch
    {
        null => $"Field {field} must not be null.",
        string text when text.Length >= min && text.Length <= max => null,
        string text => $"The length of string field '{field}' must be between {min} and {max} (inclusive). Current length: {text.Length}",
        _ => $"Field {field} must be a string.",
    };
}

public class RegexPatternAttribute(params string[] regexes) : ValidateLogEventAttribute
{
    public override string? Validate(string field, object? value)
    {
        if (value == null)
            return $"Field '{field}' must not be null";
        return Array.Exists(regexes, regex => Regex.IsMatch($"{value}", regex))
            ? null
            : $"Field '{field}' is not match as {GetType().Name.Replace("Attribute", "")}";
    }
}

public sealed class IsEmailAddressAttribute() : RegexPatternAttribute(@"^[\w-\.]+@([\w-]+\.)+[\w-]{2,4}$");

public sealed class IsObjectIDAttribute() : RegexPatternAttribute(@"^(?=[a-f\d]{24}$)(\d+[a-f]|[a-f]+\d)");

namespace Game.Services;

/// <summary>What the kit takes for a number.</summary>
public static class NumericValidationHelper
{
    public static bool IsNumeric(object? value) => value is int or float or double;
}

namespace Game.Config;

/// <summary>The value of a column's empty cell, where it is not zero.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class EmptyAttribute(object value) : Attribute
{
    public object Value { get; } = value;
}

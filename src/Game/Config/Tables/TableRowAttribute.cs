namespace Game.Config;

/// <summary>
/// Marks a record that table files fill: its public fields are the columns in the order of their declaration,
/// those of a base record first, but for fields marked with <see cref="NotColumnAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public class TableRowAttribute : Attribute
{
    /// <summary>Lines that begin with "//" are left out.</summary>
    public bool Comments { get; init; } = true;
}

namespace Game.Config;

/// <summary>Marks a public field that no column of the table fills.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class NotColumnAttribute : Attribute;

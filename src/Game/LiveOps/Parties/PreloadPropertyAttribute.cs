namespace Game.LiveOps;

/// <summary>Marks an address whose content is fetched before the party begins, so that its first moment is not spent waiting.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PreloadPropertyAttribute(PropertyType type) : Attribute
{
    public PropertyType Type => type;
}

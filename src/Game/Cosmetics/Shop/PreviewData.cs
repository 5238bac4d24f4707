namespace Game.Cosmetics;

/// <summary>What a bundle below "preview/" shows: another bundle, tried on.</summary>
internal sealed class PreviewData
{
    /// <summary>Its path, such as "themes/aurora".</summary>
    public string look = "";
}

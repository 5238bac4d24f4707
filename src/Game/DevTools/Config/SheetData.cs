namespace Game.DevTools;

/// <summary>The names of the sheets that the product owners share.</summary>
public sealed record SheetData(List<string> data)
{
    public const string Songs = "songdata", Packs = "songpack", Texts = "localize";

    public IEnumerable<string> Of(string kind) => data.Where(name => name.Contains(kind));

    /// <summary>Each list of songs with the packs of the same beginning. A list with two of them is a mistake in the sheets.</summary>
    public List<string> GetDataLink() =>
        [.. from songs in Of(Songs) let packs = Of(Packs).Where(name => Beginning(name) == Beginning(songs)).ToList() where packs.Count > 0 select $"{songs}+{packs.Single()}"];

    private static string Beginning(string name) => name.Split('_')[0];
}

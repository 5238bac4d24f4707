namespace Game.Online;

/// <summary>The faces that players send in a room's chat. They travel as "e1;e4;", by their places in the list.</summary>
public static class ChatFaces
{
    public const int MostInOneLine = 4;

    private const char End = ';';

    private static readonly string[] arts = ["smile", "love", "cool", "wow", "comon", "tongue", "cry", "angry"];

    public static int Count => arts.Length;

    /// <param name="number">From 1.</param>
    public static string ArtOf(int number) => "emotes/" + arts[number - 1];

    public static string Write(IEnumerable<int> faces) => string.Concat(faces.Select(static face => $"e{face}{End}"));

    /// <returns>The numbers of the faces; empty when it is a text like any other.</returns>
    public static IReadOnlyList<int> Read(string content)
    {
        if (!content.EndsWith(End)) return [];
        var names = content[..^1].Split(End);
        var faces = names.Select(static name => Enumerable.Range(1, arts.Length).FirstOrDefault(number => name == $"e{number}")).ToList();
        return faces.Count > MostInOneLine || faces.Contains(0) ? [] : faces;
    }
}

namespace Game.Core;

/// <summary>Finds values by any part of the words under which they were added.</summary>
/// <param name="shortest">Ends of words that are shorter than this are not found by themselves.</param>
/// <remarks>
/// What equals the text comes first, in the order in which it was added, then what goes on after it, each branch in the order in
/// which it came to be.
/// </remarks>
public sealed class SuffixIndex<T>(int shortest = 1) where T : class
{
    private readonly Branch root = new();

    private sealed class Branch
    {
        public List<(char Letter, Branch Next)>? Next;
        public List<T>? Values;

        public Branch? Find(char letter)
        {
            if (Next != null)
                foreach (var (own, next) in Next)
                    if (own == letter) return next;
            return null;
        }
    }

    public void Add(string key, T value)
    {
        for (var start = key.Length - shortest; start >= 0; start--)
        {
            var at = root;
            for (var i = start; i < key.Length; i++)
            {
                var next = at.Find(key[i]);
                if (next == null) (at.Next ??= []).Add((key[i], next = new Branch()));
                at = next;
            }
            (at.Values ??= []).Add(value);
        }
    }

    /// <summary>Each value once, at its first place; all of them for an empty text.</summary>
    public List<T> Retrieve(string text)
    {
        var found = new List<T>();
        var at = root;
        foreach (var letter in text)
            if ((at = at.Find(letter)) == null) return found;
        Collect(at, found, new HashSet<T>(ReferenceEqualityComparer.Instance));
        return found;
    }

    private static void Collect(Branch at, List<T> found, HashSet<T> seen)
    {
        if (at.Values != null)
            foreach (var value in at.Values)
                if (seen.Add(value)) found.Add(value);
        if (at.Next != null)
            foreach (var (_, next) in at.Next) Collect(next, found, seen);
    }
}

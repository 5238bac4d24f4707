namespace Stage.Frame;

/// <summary>Work that others add to a place in the frame; one that fails does not stop the rest.</summary>
public sealed class Hook
{
    // Replaced as a whole, so that work may come and go while it runs.
    private (int Order, Action Work)[] works = [];

    /// <summary>Adds work; a lower order runs earlier, equal ones in the order in which they came.</summary>
    public void Add(Action work, int order = 0)
    {
        var at = Array.FindIndex(works, other => other.Order > order);
        if (at < 0)
            at = works.Length;
        works = [.. works[..at], (order, work), .. works[at..]];
    }

    public void Remove(Action work) => works = Array.FindAll(works, other => other.Work != work);

    internal void Clear() => works = [];

    internal void Run()
    {
        var due = works;
        foreach (var (_, work) in due)
        {
            if (due != works && !IsWanted(work))
                continue;
            try
            {
                work();
            }
            catch (Exception exception)
            {
                Fault.Report(work.Target ?? work.Method.DeclaringType, exception);
            }
        }
    }

    private bool IsWanted(Action work)
    {
        foreach (var (_, wanted) in works)
        {
            if (wanted == work)
                return true;
        }
        return false;
    }
}

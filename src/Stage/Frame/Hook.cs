namespace Stage.Frame;

/// <summary>Work that others add to a place in the frame; one that fails does not stop the rest.</summary>
public sealed class Hook
{
    private readonly List<(int Order, Action Work)> works = [];

    /// <summary>Adds work; a lower order runs earlier, equal ones in the order in which they came.</summary>
    public void Add(Action work, int order = 0)
    {
        var at = works.FindIndex(other => other.Order > order);
        works.Insert(at < 0 ? works.Count : at, (order, work));
    }

    public void Remove(Action work) => works.RemoveAll(other => other.Work == work);

    internal void Clear() => works.Clear();

    internal void Run()
    {
        for (var i = 0; i < works.Count; i++)
        {
            var work = works[i].Work;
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
}

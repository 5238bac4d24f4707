using System.Collections.Concurrent;
using System.Text;

namespace Game.Services;

/// <summary>Is made clean before it is used again.</summary>
public interface IPoolItem
{
    void Reset();
}

/// <summary>Objects that are used again and again, from any thread.</summary>
public static class GDKPool
{
    private const int Kilobyte = 1024;

    private static readonly Pool<StringBuilder> sbPool1KB = new(8, static () => new StringBuilder(Kilobyte));
    private static readonly Pool<StringBuilder> sbPool8KB = new(8, static () => new StringBuilder(8 * Kilobyte));

    public static StringBuilder GetStringBuilder(int capacityInKb) => (capacityInKb > 1 ? sbPool8KB : sbPool1KB).Get().Clear();

    public static void Return(StringBuilder? builder)
    {
        if (builder != null)
            (builder.Capacity == Kilobyte ? sbPool1KB : sbPool8KB).Return(builder);
    }

    public static string ReturnString(StringBuilder builder)
    {
        var text = builder.ToString();
        Return(builder);
        return text;
    }

    /// <summary>Idle objects of one kind; there is always another.</summary>
    public sealed class Pool<T> where T : class, new()
    {
        private readonly ConcurrentQueue<T> _pool = new();

        public Pool(int initialCapacity, Func<T>? newT = null)
        {
            for (var i = 0; i < initialCapacity; i++)
                _pool.Enqueue(newT?.Invoke() ?? new T());
        }

        public int Count => _pool.Count;

        public T Get()
        {
            if (!_pool.TryDequeue(out var item))
                return new T();
            (item as IPoolItem)?.Reset();
            return item;
        }

        public void Return(T item) => _pool.Enqueue(item);
    }
}

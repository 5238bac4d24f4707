using System.Net;

namespace Server.Accounts;

/// <summary>Lets nobody guess passphrases: few tries a minute for one name, and few more from one address for all names.</summary>
internal sealed class SignInTries
{
    private const int MostForName = 5, MostFromAddress = 30;

    private static readonly TimeSpan tryAgainAfter = TimeSpan.FromMinutes(1);

    private readonly Lock counting = new();
    private readonly Dictionary<string, (int Count, DateTime Last)> tries = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Counts a try. What is refused counts too, so that going on never helps.</summary>
    public bool Allow(string name, IPAddress? from)
    {
        lock (counting)
        {
            var now = DateTime.UtcNow;
            foreach (var (key, old) in tries)
            {
                if (now - old.Last > tryAgainAfter) tries.Remove(key);
            }
            // Names from an address that tries too many are not even kept.
            return Count(PlaceOf(from)) <= MostFromAddress && Count(name) <= MostForName;

            int Count(string key) => (tries[key] = (tries.GetValueOrDefault(key).Count + 1, now)).Count;
        }
    }

    /// <summary>It was the right one.</summary>
    public void Forget(string name, IPAddress? from)
    {
        lock (counting)
        {
            tries.Remove(name);
            if (tries.TryGetValue(PlaceOf(from), out var place)) tries[PlaceOf(from)] = place with { Count = place.Count - 1 };
        }
    }

    /// <summary>One household has a whole range of the newer addresses. No name begins with a blank.</summary>
    private static string PlaceOf(IPAddress? address)
    {
        if (address is { IsIPv4MappedToIPv6: true }) address = address.MapToIPv4();
        var bytes = address?.GetAddressBytes() ?? [];
        return " " + Convert.ToHexString(bytes, 0, Math.Min(bytes.Length, 8));
    }
}

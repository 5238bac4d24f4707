using System.Net.NetworkInformation;

namespace Stage.Device;

/// <summary>Whether there is a network at all. Only a request tells whether a server answers.</summary>
public static class Reachability
{
    private static readonly Lazy<Watcher> watcher = new(() => new Watcher());

    /// <summary>Takes the place of the machine's own answer, so that tests pass without a network too.</summary>
    public static bool? Assumed { get; set; }

    public static bool IsOnline => Assumed ?? watcher.Value.IsOnline;

    /// <summary>Asking the system takes milliseconds, so it is asked only after something changed.</summary>
    private sealed class Watcher
    {
        private volatile bool isOnline;

        public Watcher()
        {
            NetworkChange.NetworkAvailabilityChanged += (_, _) => Ask();
            NetworkChange.NetworkAddressChanged += (_, _) => Ask();
            Ask();
        }

        public bool IsOnline => isOnline;

        private void Ask() => isOnline = NetworkInterface.GetIsNetworkAvailable();
    }
}

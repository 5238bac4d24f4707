using System.Runtime.InteropServices;
using Stage.Frame;

namespace Stage.Hosting;

/// <summary>Turns the system's polite requests to end (Ctrl+C, a shutdown, a closed terminal) into a normal quit, which saves.</summary>
internal sealed class QuitSignals : IDisposable
{
    private readonly PosixSignalRegistration[] registrations;
    private int requests;

    public QuitSignals() => registrations = [.. ((PosixSignal[])[PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP])
        .Select(signal => PosixSignalRegistration.Create(signal, OnSignal))];

    public void Dispose() => Array.ForEach(registrations, static registration => registration.Dispose());

    private void OnSignal(PosixSignalContext context)
    {
        // Whoever asks again finds a game that hangs: it ends at once.
        if (Interlocked.Increment(ref requests) > 1)
            return;
        context.Cancel = true;
        MainQueue.Post(Loop.Quit);
    }
}

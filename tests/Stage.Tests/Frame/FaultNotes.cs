using Stage.Frame;

namespace Stage.Tests.Frame;

/// <summary>Notes what fails on purpose, which otherwise goes to the log.</summary>
internal sealed class FaultNotes : IDisposable
{
    public FaultNotes() => Fault.Reported += Note;

    public List<object?> Owners { get; } = [];
    public List<string> Messages { get; } = [];

    public void Dispose() => Fault.Reported -= Note;

    private void Note(object? owner, Exception exception)
    {
        Owners.Add(owner);
        Messages.Add(exception.Message);
    }
}

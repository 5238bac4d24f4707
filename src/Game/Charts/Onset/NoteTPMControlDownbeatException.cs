namespace Game.Charts.Onset;

/// <summary>The onsets of a file do not make a note list.</summary>
public sealed class NoteTPMControlDownbeatException(string message) : Exception(message);

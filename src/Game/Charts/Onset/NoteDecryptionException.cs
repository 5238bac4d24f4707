namespace Game.Charts.Onset;

/// <summary>An onset-analysis file cannot be deciphered. Why stays unsaid.</summary>
public sealed class NoteDecryptionException(string message) : Exception(message);

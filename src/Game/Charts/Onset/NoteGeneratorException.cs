namespace Game.Charts.Onset;

/// <summary>The deciphered content of an onset-analysis file cannot be read.</summary>
public sealed class NoteGeneratorException(string message) : Exception(message);

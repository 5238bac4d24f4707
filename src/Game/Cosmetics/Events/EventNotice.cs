namespace Game.Cosmetics;

/// <summary>What the notice of an event says, as keys of the table of texts, and when the event is.</summary>
public sealed record EventNotice(string Name, string Text, string Picture, DateTime Start, DateTime End);

namespace Game.LiveOps;

/// <summary>The parameters of an action. This one has none.</summary>
public class ActionData;

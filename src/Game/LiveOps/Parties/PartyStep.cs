namespace Game.LiveOps;

/// <summary>What a party has to do now.</summary>
public enum PartyStep
{
    None,
    Begin,
    End,
}

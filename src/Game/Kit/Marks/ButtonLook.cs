namespace Game.Kit;

/// <summary>What a button means. A screen has one primary or gold one: the answer that keeps the player in the game.</summary>
public enum ButtonLook
{
    Quiet,
    Primary,
    /// <summary>Takes or buys what is worth something.</summary>
    Gold,
    /// <summary>Done, or ready.</summary>
    Mint,
    /// <summary>Deletes for good.</summary>
    Danger,
}

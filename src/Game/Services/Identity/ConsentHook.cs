namespace Game.Services;

/// <summary>The dialogs with which the game asks for consent. Without them the kit asks nobody.</summary>
public static class ConsentHook
{
    /// <summary>Shows the form where the law wants one, then says whether videos may be asked for, or why it could not.</summary>
    public static Action<Action<bool>, Action<string>>? ShowConsentFormIfRequired { get; set; }

    /// <summary>Asks whether the player may be followed across apps.</summary>
    public static Action<Action<bool>>? ATTRequest { get; set; }
}

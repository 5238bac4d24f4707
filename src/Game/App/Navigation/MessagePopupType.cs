namespace Game.App;

/// <summary>The buttons of a message.</summary>
public enum MessagePopupType
{
    YesNo = 0,
    Confirm = 1,
    Ok = 2,

    /// <summary>Two buttons; yes imports.</summary>
    Import = 3,

    /// <summary>Two buttons; no puts it off.</summary>
    Later = 4,
}

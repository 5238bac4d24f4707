namespace Stage.Ui;

/// <summary>What a text field takes.</summary>
public enum TextInput
{
    Line,

    /// <summary>Several lines; Enter begins a new one.</summary>
    Lines,

    /// <summary>A line of digits.</summary>
    Digits,

    /// <summary>Shows a dot for each letter, and cannot be copied.</summary>
    Password,
}

namespace Game.DevTools;

/// <summary>What a code is asked for, and what happens with what was typed.</summary>
public class PasswordPopupData
{
    public string title = "";
    public Action<string>? OnSubmit;
    public Action? OnCancel;
}

using Stage.Ui;

namespace Game.Onboarding;

/// <summary>A tab of the menu to point at, and what follows from the player's answer.</summary>
public sealed class MsgTransformPos
{
    public Box? transform;
    public bool ValueYN;

    /// <summary>Where the tab stands, in figures.</summary>
    public string ValueString = "", Title = "", Content = "", YesTxt = "", NoTxt = "";
    public Action? CallbackYes;
    public Action? CallbackNo;
}

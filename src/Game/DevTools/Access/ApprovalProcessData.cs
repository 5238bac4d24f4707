namespace Game.DevTools;

/// <summary>A song whose files are to be chosen.</summary>
public class ApprovalProcessData
{
    /// <summary>Its id at the content service.</summary>
    public string songId = "";

    public string mp3SlotId = "", levelDesignSlotId = "";

    /// <summary>Gets the ids of the chosen music and level; empty where there is none to choose.</summary>
    public Action<string, string>? onBtnPlayClicked;
}

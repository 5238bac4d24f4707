namespace Game.Ui.Songs;

/// <summary>What the player is asked to write, and what it is sent as.</summary>
public sealed class FeedbackDataModel
{
    public string title = "", subtitle = "", buttonLabel = "", type = "";
}

namespace Game.Ui.Menu;

/// <summary>A component of a panel that can go to a place inside it. It answers through the callbacks of the request.</summary>
public interface INavigable
{
    void Navigate(NavigateData data);
}

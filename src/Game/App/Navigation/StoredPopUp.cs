namespace Game.App;

/// <summary>A waiting pop-up in the file of the queue. Data and callback only tell that there were some.</summary>
internal sealed class StoredPopUp
{
    public int scene;
    public int flow;
    public bool data;
    public bool callback;
}

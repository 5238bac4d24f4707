namespace Game.App;

// What lies over the screens, scenes and views alike: the newest on top, and first to hear the back key.
public sealed partial class SceneManager
{
    private readonly List<Layer> layers = [];
    private int asked;

    /// <summary>The open thing in front; null when nothing lies over the screen.</summary>
    private Layer? Newest => layers.FindLast(layer => layer is { IsShown: true, IsLeaving: false });

    /// <summary>Closes what is in front: the newest pop-up or view, else the top screen if another one lies below it.</summary>
    public void Close()
    {
        if (Newest is { } front)
            front.Close();
        else
            CloseScene();
    }

    /// <summary>Closes that pop-up or screen wherever it lies, if it is open.</summary>
    public void Close(Scenes scene) => ClosePopupWithName(scene.GetName());

    /// <summary>Puts it over everything that was asked for before.</summary>
    internal void Add(Layer layer)
    {
        layers.Remove(layer);
        layers.Add(layer);
        layer.Number = ++asked;
    }

    internal void Remove(Layer? layer)
    {
        if (layer != null && layers.Remove(layer))
            Arrange();
    }

    /// <summary>Gives everything shown its level, in the order of the requests.</summary>
    internal void Arrange()
    {
        var level = 0;
        foreach (var layer in layers)
        {
            if (!layer.IsShown || layer.Level == ++level)
                continue;
            layer.Level = level;
            layer.Place(level);
        }
        Stack?.PlaceShields(layers);
    }

    /// <summary>Escape goes to the newest thing. While the player has to wait, or another screen is on its way, nobody hears it.</summary>
    internal void PressBack()
    {
        if (blockBackBtn || GetIsLoadingShield() || IsChangingScreen)
            return;
        if (Newest is { } front)
            front.PressBack();
        else
            Stack?.PressBack();
    }

    /// <summary>Views that were opened before a new screen was asked for leave with the old one.</summary>
    /// <param name="then">What <see cref="asked"/> was at that time.</param>
    private static void LeaveViews(int then)
    {
        if (SV_Root.IsInstanceValid())
            SV_Root.Instance.Leave(then);
    }
}

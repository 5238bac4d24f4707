using Stage.Nodes;

namespace Game.App;

/// <summary>Shows the views that are screens.</summary>
public sealed class ScreenViewCtrl : SVManager
{
    public static ScreenViewCtrl? API { get; private set; }

    public static void Close() => API.OrNull()?.HideTop();

    protected override void Created()
    {
        API = this;
        typeView = TypeView.SCREEN;
    }
}

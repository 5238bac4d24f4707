using Stage.Nodes;

namespace Game.App;

/// <summary>Shows the views that are pop-ups.</summary>
public sealed class PopupViewCtrl : SVManager
{
    public static PopupViewCtrl? API { get; private set; }

    public static void Close() => API.OrNull()?.HideTop();

    protected override void Created()
    {
        API = this;
        typeView = TypeView.POPUP;
    }
}

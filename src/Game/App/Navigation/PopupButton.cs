using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Opens a pop-up when the button beside it is tapped.</summary>
public sealed class PopupButton : Component
{
    public Scenes popupScene { get; set; }

    public void OpenSpecifiedPopup()
    {
        if (SceneManager.Instance.CurrentScene != Scenes.RoomPlayer)
            SceneManager.Instance.OpenPopup(popupScene);
    }

    protected override void Created() => Node.GetOrAdd<Button>().Clicked += OpenSpecifiedPopup;
}

using Game.App;

namespace Game.Online;

/// <summary>The room before a match. Without data it looks for a quick one.</summary>
public sealed partial class LobbySceneController : SSController
{
    private LobbySceneHandler handler = null!;

    public override void OnSet(object? data)
    {
        SmoothSwichScene.Show(false, 0.2f);
        handler.SetupUI(data as ROOM_TYPE? ?? ROOM_TYPE.RANK);
    }

    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is { M_IsBusy: false } && !SceneManager.Instance.GetIsLoadingShield() && !handler.CloseOpened()) handler.OnBackKeyAndroid();
    }
}

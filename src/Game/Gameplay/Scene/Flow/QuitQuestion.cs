using Game.App;
using Game.Profile;

namespace Game.Gameplay.Scene;

/// <summary>Asks whether to leave the song.</summary>
public static class QuitQuestion
{
    /// <param name="stay">Called however the question closes, after a yes too.</param>
    public static void Open(Action leave, Action stay) => SceneManager.Instance.OpenPopup(Scenes.MessagePopup, new MessagePopupData
    {
        type = MessagePopupType.YesNo,
        title = Localization.Get("325"),
        content = Localization.Get(PlayerDataService.Instance.forceTutorial ? "1285" : "873"),
        yesText = "Leave.Song",
        noText = "366",
        favoursNo = true,
        OnYes = leave,
        OnClose = stay,
    });
}

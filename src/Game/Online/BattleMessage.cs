using Game.App;

namespace Game.Online;

/// <summary>Tells the player of a battle what went wrong. The box stays until it is answered, and what follows from it comes then.</summary>
public static class BattleMessage
{
    /// <param name="key">Of the text.</param>
    public static void Show(string key, Action? answered = null) => Say(Localization.Get(key), answered);

    /// <summary>Without a network that is the reason, whatever went wrong.</summary>
    public static void ShowError(string message, Action? answered = null) =>
        Say(OnlineAnalyticHelper.HasInternet ? message : Localization.Get("849") + "\n{-150}", answered);

    /// <summary>Nothing of the battles is left to be done.</summary>
    public static void ToMainMenu()
    {
        ClientHandler.Close();
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
    }

    private static void Say(string message, Action? answered) => SceneManager.Instance.OpenPopup(Scenes.MessageInviteFriends, new MessageBoxDataModel(message, () =>
    {
        SceneManager.Instance.CloseScene();
        answered?.Invoke();
    }));
}

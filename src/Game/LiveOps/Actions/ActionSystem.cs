using System.Text.Json;

namespace Game.LiveOps;

/// <summary>
/// Makes the small documents of notifications, links and pop-ups into actions:
/// <code>{"type":"NAVIGATE","param":{"path":"DISCOVERY/ARTIST"}}</code>
/// </summary>
public static class ActionSystem
{
    private static int actionCount;

    public static void ExecuteAction(string json, Action? onSuccess = null, Action? onFail = null)
    {
        LogV2.Log("[AS] execute json:\n" + json);
        if (GenerateAction(json, "") is { } action) action.Run(onSuccess, onFail);
        else onFail?.Invoke();
    }

    /// <returns>None, with its reason in the log, for a document that makes no action.</returns>
    public static IAction? GenerateAction(string json, string placement)
    {
        try
        {
            var kind = JsonMapper.Read<ActionSystemData<ActionData>>(json)?.type;
            if (string.IsNullOrEmpty(kind)) return null;
            if (!Enum.TryParse<ActionType>(kind, ignoreCase: true, out var type))
            {
                LogV2.LogError("[AS] json not valid:\n" + json);
                return null;
            }
            var action = GetAction(type);
            action?.InitData(json);
            if (action != null && placement.Length > 0) action.SetPlacement(SpecifyPlacement(placement, action));
            ActionSystemLogs.LogGenerateAction(json, placement, action);
            return action;
        }
        catch (JsonException e)
        {
            LogV2.LogError("[AS] cant parse action json e:\n" + e.Message);
            return null;
        }
    }

    public static IAction? GetAction(ActionType type)
    {
        IAction? action = type switch
        {
            ActionType.Navigate => new ANavigate(),
            ActionType.PlaySong => new APlaySong(),
            ActionType.OpenStore => new AOpenStore(),
            ActionType.OpenUrl => new AOpenURL(),
            ActionType.PlaySongAndUnlock => new APlaySongAndUnlock(),
            ActionType.PlayReviewSong => new APlaySongPreview(),
            _ => null,
        };
        if (action == null) LogV2.LogError("[AS] Cant get action for type: " + type);
        return action;
    }

    /// <summary>A song that is only played, and not kept, is a trial.</summary>
    public static string SpecifyPlacement(string basePlacement, IAction action) => action.GetType() == typeof(APlaySong) ? "trial." + basePlacement : basePlacement;

    internal static string TakeId() => actionCount++.ToString();
}

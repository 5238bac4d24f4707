using System.Text;
using Game.Analytics;
using Game.Config;
using Game.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Results;

/// <summary>Keeps a record of what the player does, and orders the result's buttons by it.</summary>
/// <remarks>A test decides how: by a hosted model's answer, by a saved or a new chance, or not at all. See VOZIAnalytics.Order.cs.</remarks>
public sealed partial class VOZIAnalytics : MonoSingleton<VOZIAnalytics>
{
    private const string FileName = "VOZI_DATA_LOCAL", FirstCheck = "TIME_LEFT_FOR_VOZI";
    private const string BattlePlayed = "VOZI_IS_BATTLE_MODE_PLAY", RankingSeen = "VOZI_IS_LEADERBOARD_SONG_CLICK";

    /// <summary>The first day says little about a player.</summary>
    private const int HoursBefore = 24;

    private readonly AswPOST aswPost = new();
    private VOZIModel? voziModel;
    private VoziHelper? helper;

    /// <summary>The record; none for players outside the test.</summary>
    public VOZIModel? VoziModel => Option < 0 ? null : voziModel ??= Load();

    public bool isVoziEnable => VoziModel != null && CheckTimePass() >= HoursBefore;

    private static int Option => AbtestController.Instance.GetOptionAb(ABName.AB_VOZI_GROUP);

    private VoziHelper Helper => helper ??= new VoziHelper(this);

    /// <summary>Counts from the first event on.</summary>
    public static void Start()
    {
        AnalyticsHelper.Sent -= Hear;
        AnalyticsHelper.Sent += Hear;
    }

    public static void SetBattleModePlay() => Preferences.SetInt(BattlePlayed, 1);

    public static void SetLeaderboardSong_click() => Preferences.SetInt(RankingSeen, 1);

    /// <summary>Whole hours since the first call.</summary>
    public static long CheckTimePass()
    {
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        if (long.TryParse(Preferences.GetText(FirstCheck), out var first)) return (now - first) / 3600;
        Preferences.SetText(FirstCheck, now.ToString());
        return 0;
    }

    public void Save()
    {
        if (VoziModel is not { } model) return;
        Helper.LogEngagement();
        FileUtilities.SaveFile(Encoding.UTF8.GetBytes(JsonMapper.Write(model)), FileName);
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Quitting) Save();
    }

    private static void Hear(string name, IReadOnlyDictionary<string, object?> values)
    {
        if (Option >= 0) MainThread.Do(() => Instance.Helper.CountEvent(name, values));
    }

    /// <summary>A file that is empty or damaged gives way to a new record: counting goes on.</summary>
    private static VOZIModel Load()
    {
        var text = FileUtilities.LoadFile(FileName) is { } bytes ? Encoding.UTF8.GetString(bytes) : "";
        return text.Length > 0 && JsonMapper.ReadOr<Dictionary<string, int>?>(text, static () => null) is { } stored ? new VOZIModel(stored) : [];
    }

    private void UpdateBoolData()
    {
        if (VoziModel is not { } model) return;
        model[VOZIModel.Login] = PlayerDataService.Instance.IsLoginedFacebook() ? 1 : 0;
        model[VOZIModel.Battle] = Math.Min(1, Preferences.GetInt(BattlePlayed));
        model[VOZIModel.Ranking] = Math.Min(1, Preferences.GetInt(RankingSeen));
    }
}

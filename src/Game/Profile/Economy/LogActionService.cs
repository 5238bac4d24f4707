using Game.Config;
using Stage.Storage;

namespace Game.Profile;

/// <summary>Owns the economy log and its file. Reports go out at start-up, at a cloud login and before an upload.</summary>
public class LogActionService : Singleton<LogActionService>
{
    private const string FileName = "ActionService";
    private LogActionModel? logAction;

    public bool isInitialized { get; private set; }

    public void Init()
    {
        var log = GetLogAction();
        isInitialized = true;
        if (Preferences.GetInt(ProfileKeys.EconomyLogBegun) == 0)
        {
            log.Reset();
            Preferences.SetInt(ProfileKeys.EconomyLogBegun, 1);
        }
        LogAllActionForZel();
    }

    public LogActionModel GetLogAction()
    {
        if (logAction != null) return logAction;

        logAction = Load() ?? new LogActionModel { is_need_save = true };
        Save();
        return logAction;
    }

    /// <summary>Counts diamonds that came in; nothing before <see cref="Init"/>.</summary>
    public void logRubyReceive(int rubyAdd, RubyReceiveType type)
    {
        if (isInitialized) GetLogAction().LogReceiveRuby(rubyAdd, type);
    }

    /// <summary>Counts diamonds that were spent; nothing before <see cref="Init"/>.</summary>
    public void logRubySpent(int rubySub, RubySpendType type)
    {
        if (isInitialized) GetLogAction().LogSpentRuby(rubySub, type);
    }

    public void LogVideoReward() => GetLogAction().LogVideoReward();

    public void LogUserClickAdsInstead() => GetLogAction().LogUserClickAdsInstead();

    public void LogUserShowFullScreenAds() => GetLogAction().LogUserShowFullScreenAds();

    public void LogUserAddPremiumSong(string songName) => GetLogAction().AddPremiumSongPurchased(songName);

    public void LogAllActionForZel()
    {
        if (!isInitialized) return;

        // Counters that were reported must not be in the file any more, or the next run reports them again.
        var isNews = GetLogAction().HasUpdateData();
        GetLogAction().LogDataForZelAnalytic();
        if (isNews) ForceSave();
    }

    public bool IsCheckNeedSave() => GetLogAction().is_need_save;

    public void Save()
    {
        if (IsCheckNeedSave()) ForceSave();
    }

    public void ForceSave()
    {
        var log = GetLogAction();
        log.is_need_save = false;
        log.is_need_save = !GenericSaveLoad.SaveTextToFile(JsonMapper.Write(log), FileName);
    }

    public void ResetLogModel()
    {
        GetLogAction().Reset();
        ForceSave();
    }

    /// <summary>Forgets the log in memory, as a new run does.</summary>
    internal void Forget()
    {
        logAction = null;
        isInitialized = false;
    }

    private static LogActionModel? Load() =>
        FileUtilities.IsFileExist(FileName) ? GenericSaveLoad.LoadObjectFromFile<LogActionModel>(FileName) : null;
}

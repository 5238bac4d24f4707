using System.Globalization;
using Game.Config;
using Stage.Frame;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Profile;

// The hub's own life, and the time spent in the game.
public partial class GlobalService
{
    private const float SaveInterval = 10;
    private float cacheTimeInGame;
    private float updateTimeInGame;
    private bool isInitial;

    /// <summary>Seconds since the hub began.</summary>
    public float TimeInGame { get; set; }

    /// <summary>Start-up calls it once, after the profile is there.</summary>
    public void Initial()
    {
        if (isInitial) return;
        isInitial = true;
        StoreUserFirstSessionTimeOfDay();
    }

    protected override void Started() => cacheTimeInGame = Preferences.GetFloat(ProfileKeys.TimeInGame, 1);

    protected override void Update()
    {
        TimeInGame += Time.Delta;
        updateTimeInGame += Time.Delta;
        if (updateTimeInGame <= SaveInterval || isGamePlay) return;

        if (cacheTimeInGame < 1) cacheTimeInGame = Preferences.GetFloat(ProfileKeys.TimeInGame, 1);
        cacheTimeInGame += updateTimeInGame;
        updateTimeInGame = 0;
        Preferences.SetFloat(ProfileKeys.TimeInGame, cacheTimeInGame);
        Usage.Describe("TotalTime", cacheTimeInGame.ToString(CultureInfo.InvariantCulture));
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice == AppNotice.Quitting) Preferences.SetInt(ProfileKeys.LastSessionDay, PlayerDataService.Instance.install_day_0h);
    }
}

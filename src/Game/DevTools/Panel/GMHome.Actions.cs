/*
 * Holds the table of buttons that Draw walks through in GMHome: groups of entries, each with a
 * name, a test for being lit and an action. Names and tests are functions, so each draw reads the
 * present state, and a press takes effect in the next one. The small helpers Do, Switch and Stored
 * build the common kinds of entry. An action that has something to tell writes it into the static
 * field answer, which Draw shows. Actions of the last group end the game, either with a wipe
 * through DataWipe or by a plain Loop.Quit.
 */
using Game.Ads;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Content;
using Game.LiveOps;
using Game.Onboarding;
using Game.Profile;
using Game.Services;
using Stage.Device;
using Stage.Frame;
using Stage.Nodes;
using Stage.Storage;

namespace Game.DevTools;

// The buttons: what each says, when it is lit, and what it does.
public sealed partial class GMHome
{
    /// <summary>
    /// Keys in Preferences. StoredSwitch reads 1 as on and all else as off; the first key is the
    /// one that ConsoleWindow names too.
    /// </summary>
    private const string GM_SHOW_ON_START = ConsoleWindow.ShowOnStartKey, GM_BATTLE_MODE = "gm_battle_mode", PREF_TEST_ENVIRONMENT = "PREF_TEST_ENVIRONMENT";
    private const int LevelsAtOnce = 100;

    /// <summary>
    /// The helpers return tuples without names, so the order counts: name, lit, action. A null test
    /// leaves the button unlit.
    /// </summary>
    private static readonly (string Group, (Func<string> Name, Func<bool>? IsLit, Action Run)[] Actions)[] groups =
    [
        ("Player",
        [
            Do("Coins +5000", "coin 5000"),
            Do("Diamonds +500", "ruby 500"),
            Do("Experience", "addexp 1000000"),
            Do("Highest level", static () =>
            {
                // Asks for 100 times 1,000,000, which is 100,000,000 points, in separate commands.
                // Their answers are dropped.
                for (var i = 0; i < LevelsAtOnce; i++) ConsoleCommands.ExecuteCommand("addexp 1000000");
            }),
            Do("Boosters 99", static () => (Player.Inventory.boostCheckpoint, Player.Inventory.boostMultiplier, Player.Inventory.boostShield) = (99, 99, 99)),
            Do("Finish missions", CheatQuest),
            Do("Skip tutorial", static () =>
            {
                // Either sign of a finished tutorial ends this at once, and then the panel stays
                // open.
                if (SkipTutorial.isSkipped || PlayerDataService.Instance.isTutorialDone) return;
                SkipTutorial.Skip();
                GMPanel.Instance.ShowGM(false);
            }),
        ]),
        ("Songs and services",
        [
            (static () => "Autoplay", static () => GameConsts.isPlayAuto, static () => ConsoleCommands.ExecuteCommand("auto")),
            Switch("Cached Songs", static () => GMTool.bCachedSongs, static isOn => GMTool.bCachedSongs = isOn),
            Do("Staging songs", static () => ChangeTroveServer("SongServiceStagingUrl", TroveSetting.Load().accessKey)),
            // Two quote characters are an empty word; without them the line would end before the key.
            Do("Usual songs", static () => ChangeTroveServer("SongServiceUrl", "")),
            Do("Who am I?", PrintZelId),
            Do("Ad networks", CheckAdsNetwork),
        ]),
        ("Display",
        [
            Do("All screens", static () =>
            {
                // The panel has to go first, since it lies over everything and would cover the
                // popup.
                GMPanel.Instance.ShowGM(false);
                SV_Root.Instance.LoadPopup(ScreenPicker.Name);
            }),
            Do("Tune the song", static () =>
            {
                // The tuning window has the canvas order 880 and this panel 900, so the panel
                // would lie over it.
                GMPanel.Instance.ShowGM(false);
                GMGameplayPanel.Instance.Show(true);
            }),
            (static () => IsFpsShown ? "Hide FPS" : "Show FPS", static () => IsFpsShown, static () => FPS.SetVisible(!IsFpsShown)),
            (static () => "Memory", static () => SceneTree.Find<MemoryControll>() != null, MemoryControll.Toggle),
            (static () => "Touches", static () => SceneTree.Find<TestDrag>() != null, TestDrag.Toggle),
            Do("Console", static () =>
            {
                GMPanel.Instance.ShowGM(false);
                ConsoleWindow.Instance.ToogleShow(false);
            }),
        ]),
        ("For the next start",
        [
            Stored("ShowGM", GM_SHOW_ON_START),
            (static () => StoredSwitch.IsOn(GM_BATTLE_MODE) ? "BattleMode\nLocal" : "BattleMode\nLive", static () => StoredSwitch.IsOn(GM_BATTLE_MODE), static () => StoredSwitch.Flip(GM_BATTLE_MODE)),
            Stored("Ads test suite", GMTool.GM_TOOL_TEST_IRONSOURCE),
        ]),
        ("Ends the game",
        [
            (static () => IsInChina ? "China: ON" : "China: OFF", static () => IsInChina, static () =>
            {
                // Read before the wipe, which deletes this very preference. The new value goes in
                // through the callback, after the deletion and before the last flush, so that the
                // next start finds it. With "cn" stored the press turns it off, with anything else
                // it stores "cn".
                var country = IsInChina ? "" : "cn";
                DataWipe.ClearAllData(() => Preferences.SetText(GeoLocationManager.ForcedKey, country));
            }),
            (static () => StoredSwitch.IsOn(PREF_TEST_ENVIRONMENT) ? "Turn OFF test environment" : "Turn ON test environment", static () => StoredSwitch.IsOn(PREF_TEST_ENVIRONMENT), SwitchEnvironment),
            Do("First day again", CheatFirstDate),
            Do("Clear tournament", ClearTourdata),
            Do("Delete all data", static () => DataWipe.ClearAllData()),
        ]),
    ];

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    /// <summary>
    /// A counter that exists but is hidden is to read as off, so the search leaves hidden ones out.
    /// </summary>
    private static bool IsFpsShown => SceneTree.Find<FPS>(hidden: false) != null;

    private static bool IsInChina => Preferences.GetText(GeoLocationManager.ForcedKey) == "cn";

    /// <summary>
    /// For buttons without a state: the name is fixed and nothing ever lights them.
    /// </summary>
    private static (Func<string>, Func<bool>?, Action) Do(string name, Action run) => (() => name, null, run);

    /// <summary>
    /// Goes straight to the console commands and not through Command, so IS_USE_GM is not asked and
    /// the returned text is not shown.
    /// </summary>
    private static (Func<string>, Func<bool>?, Action) Do(string name, string line) => Do(name, () => ConsoleCommands.ExecuteCommand(line));

    /// <summary>
    /// Keeps no copy of the state: the label, the light and the press each ask isOn again. While it
    /// returns false, the label ends in "OFF" and a press calls set(true).
    /// </summary>
    private static (Func<string>, Func<bool>?, Action) Switch(string name, Func<bool> isOn, Action<bool> set) =>
        (() => $"{name}: {(isOn() ? "ON" : "OFF")}", isOn, () => set(!isOn()));

    /// <summary>
    /// The new value that Switch passes is ignored, because Flip reads the key itself and writes
    /// the opposite. Both come to the same.
    /// </summary>
    private static (Func<string>, Func<bool>?, Action) Stored(string name, string key) => Switch(name, () => StoredSwitch.IsOn(key), _ => StoredSwitch.Flip(key));

    private static void CheatQuest()
    {
        // Walks over a copy, so counting may change the list of quests meanwhile. Each quest is
        // credited with its whole requirement; without a list nothing happens.
        foreach (var quest in QuestManager.Instance.ListPlayerQuests?.quests.ToArray() ?? [])
            QuestManager.Instance.CountQuest(quest.questType, quest.requirement, true);
    }

    private static void ChangeTroveServer(string setting, string key)
    {
        // A missing or empty setting runs no command and leaves a warning as the answer. Address
        // and key are both quoted, so that each stays one word of the command.
        if (Settings.Get(setting) is { Length: > 0 } url) ConsoleCommands.ExecuteCommand($"ChangeTroveServer \"{url}\" \"{key}\"");
        else LogV2.LogWarning(answer = $"The setting {setting} names no service");
    }

    private static void PrintZelId()
    {
        // One pattern covers both cases, no such service and one that is not initialized yet.
        if (ZelSDK.GetService<IZelPassport>() is not { IsInitialized: true } passport)
        {
            LogV2.LogError(LogV2Type.DEV, answer = "ZelPassportService not available");
            return;
        }
        string[] ids = ["ZEL_DEVICE_ID: " + passport.ZEL_DEVICE_ID, "ZEL_ID: " + passport.ZEL_ID];
        foreach (var id in ids) LogV2.Log(LogV2Type.DEV, id);
        answer = string.Join('\n', ids);
        // Both ids are shown and logged, but only the device id goes to the clipboard.
        Clipboard.Text = passport.ZEL_DEVICE_ID;
    }

    private static void CheckAdsNetwork()
    {
        // Without a remote configuration the answer says so. The "is var" in the other branch
        // matches whatever comes and only gives the result a name.
        if (ConfigManager.Instance.configsFrb?.adsConfig is not { } remote) LogV2.Log(answer = "ActiveAdsNetworks is empty!");
        else if (AdsV2Config.Of(remote) is var ads)
            LogV2.Log(answer = $"countryCode: {GeoLocationManager.GetCountryCode()}, interQueue: {string.Join(", ", ads.interQueue)}, rewardQueue: {string.Join(", ", ads.rewardQueue)}, ");
    }

    private static void SwitchEnvironment()
    {
        // Each test configuration switches before the flag flips, and the game ends last. Nothing
        // is wiped here.
        foreach (var config in TestConfig.All) config.Switch();
        StoredSwitch.Flip(PREF_TEST_ENVIRONMENT);
        Loop.Quit();
    }

    private static void CheatFirstDate()
    {
        Player.UserFirstPlayDate = DateTime.MinValue;
        // Keeps a score that is there and raises a lower one to 1: 0 becomes 1, while 250 stays
        // 250.
        Player.first_score = Math.Max(1, Player.first_score);
        // Has to come before the quit, so that the next start reads the changed player.
        PlayerDataService.Instance.ForceSave(true);
        Loop.Quit();
    }

    private static void ClearTourdata()
    {
        // Nothing is touched until syncing is possible: without it, neither the player nor the
        // files change.
        if (!GlobalService.Instance.IsSyncParseDataOK())
        {
            LogV2.LogError(answer = "xxx not ready to sync data");
            return;
        }
        // One reference for all that follows, so that each reset reaches the same player.
        var player = Player;
        player.claimedPersonalReward = player.first_score = player.crownsTournament = player.crownsOldTournament = player.questCycle = 0;
        player.tournament_id = player.appsflyer_id = player.userFirstPlayDate = "";
        (player.currentQuests, player.huntingWord, player.huntedLetters) = (null, null, null);
        (player.claimedWordHunts, player.wordHuntLastCycleTime, player.countCycleWordHunt) = (null, null, -1);
        // The reset player goes to the server first. The wipe waits for the callback because it
        // ends the game, and with it the request.
        GlobalService.Instance.SyncNewDataToServer(static answer =>
        {
            // Here answer is the parameter, the server's reply, and hides the panel's field of
            // that name, so this text reaches only the log.
            LogV2.LogError("xxx res: " + answer?.result_code);
            DataWipe.ClearAllData();
        });
    }
}

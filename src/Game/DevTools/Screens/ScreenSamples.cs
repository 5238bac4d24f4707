/*
 * Opens screens and pop-ups of the game by name, with invented data or the first fitting entry of
 * the configuration. Names puts the list together from the tabs, the Scenes that have a prefab and
 * the templates under InfoPrefabs.path, less those set apart; ScreenPicker shows it and hands the
 * chosen name to Open. Samples are functions that run only when their screen opens, so the
 * configuration must be loaded by then, not earlier. A new screen turns up in the list by itself,
 * and needs an entry in data only if it cannot open with null. The key must equal the listed name.
 */
using Game.Ads;
using Game.App;
using Game.Config;
using Game.Content;
using Game.Cosmetics;
using Game.LiveOps;
using Game.Onboarding;
using Game.Online;
using Game.Profile;
using Game.Results;
using Game.Social;
using Game.Ui.Menu;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Every screen and pop-up by name, opened over home with what it could show in a game. The program lists them with --screens.</summary>
public static class ScreenSamples
{
    /// <summary>What the game hands to a screen when it opens it. Those that need nothing are not named.</summary>
    private static readonly Dictionary<string, Func<object?>> data = new()
    {
        [nameof(AcceptTermsChatPopUp)] = static () => new AcceptTermsChatPopUp.AcceptTermsChatPopupData { title = "1076", content = "1077" },
        [nameof(ApprovalProcessPopup)] = static () => new ApprovalProcessData
        {
            songId = Song.troveID, mp3SlotId = TroveHelper.Instance.CurrentBGMSlotId, levelDesignSlotId = TroveHelper.Instance.CurrentLevelDataSlotId,
        },
        [nameof(PasswordPopup)] = static () => new PasswordPopupData { title = "PASSWORD REQUIRED!", OnSubmit = static _ => SV_Root.Instance.Close() },
        [nameof(Scenes.ATTConsentPromptPopup)] = static () => IDFAHelper.Explain(MessagePopupType.Ok),
        [nameof(BadgeInfoPopup)] = static () => ConfigManager.Instance.configBadge!.GetAllBadgeItemByType(BADGE_TYPE.NONE + 1)[1],
        [nameof(Scenes.BattleRankingRewardPopup)] = static () => Season,
        [nameof(Scenes.BattleRankingSeasonAvatarPopup)] = static () => new List<string> { "Epic_1", "Common_2", "Legendary_3" },
        [nameof(Scenes.BattleRankingSeasonEndedPopup)] = static () => Season,
        [nameof(Scenes.BoxEventCollecting)] = static () => new BoxCollectData(null),
        [nameof(Scenes.CongratBadgePopup)] = static () => new CongratBadgePopupData([.. ConfigManager.Instance.configBadge!.GetAllBadgeItemByType(BADGE_TYPE.NONE + 1).Take(2)]),
        [nameof(Scenes.CongratUnlockMapPopup)] = static () => new CongratUnlockMapPopupData(null),
        [nameof(Scenes.DailyLeaderBoard)] = static () => "skilled",
        [nameof(Scenes.DailyRewardPopUp)] = static () => false,
        [nameof(Scenes.DefeatFriendPopup)] = static () => new OnePlayerRankingData { id = "friend", name = "Clara", avatar = "avatar_2", level = 7, totalStar = 31, country = "fr" },
        [nameof(Scenes.DoubleExpRewardPopUp)] = static () => true,
        [nameof(Scenes.FeedbackPopup)] = static () => new FeedbackDataModel { title = Localization.Get("58"), subtitle = Localization.Get("59"), buttonLabel = Localization.Get("62") },
        [nameof(Scenes.JoinAndCreateRoomPopUp)] = static () => new RequestJoinAndCreate(static (int _, string _) => { }, JoinAndCreateController.TYPE.JOIN),
        [nameof(Scenes.LevelRanking)] = static () => Song,
        [nameof(Scenes.MessageBoxPopup)] = static () => Question,
        [nameof(Scenes.MessageBoxPopupNew)] = static () => Question,
        [nameof(Scenes.MessageBuyNewSongPopup)] = static () => 3,
        [nameof(Scenes.MessageInviteFriends)] = static () => Question,
        [nameof(Scenes.MessageOnlinePopup)] = static () => Localization.Get("506"),
        [nameof(Scenes.MessagePopup)] = static () => new MessagePopupData
        {
            type = MessagePopupType.YesNo, title = Localization.Get("Storage.Title"), content = Localization.Get("354"),
        },
        [nameof(Scenes.NewConflictDataPopup)] = static () => new ConflictDataHandle(new PlayerDataModel { coin = 320, ruby = 12 }, static _ => { }),
        [nameof(Scenes.NotificationsSettingPopup)] = NotificationsSettingHandler.Explain,
        [nameof(NotesSongPopup)] = static () => new NotesSongPopup.Data(Song, static () => { }),
        [nameof(Scenes.OnboardingOnline)] = static () => new Action<bool>(static isWanted =>
        {
            // The sample is itself a callback: the screen receives it and answers with a bool.
            // True sends the message that Open also uses for tabs and so leads to the online tab;
            // false leaves the menu as it is.
            if (isWanted) MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.ONLINE);
        }),
        [nameof(Scenes.ProfileOnlinePopup)] = static () => new ServerPlayerView { user_id = "UserId_7", user_name = "Clara", avatarType = "Epic_1", level = 7, win = 12, lose = 5, crown = 31, country = "fr" },
        [nameof(Scenes.RequireUpdatePopup)] = static () => new RequireUpdatePopup.RequireUpdatePopupData { messageData = new MessagePopupData { title = Localization.Get("1264"), content = Localization.Get("1265") } },
        [nameof(Scenes.RewardSongPopup)] = static () => new RewardSongPopupData { rewards = [new QuestReward { type = QuestRewardType.SONGS, quantity = 1 }], reward_for = REWARD_FOR.WORD_HUNT },
        [nameof(Scenes.ShowImageShare)] = static () => ShareDataRepones.Around(TYPESCENESHARE.friendLeaderboard, 3, 1, static i =>
            new RawDataUserShare { rank = i + 1, name = i == 1 ? "Clara" : "Anto...", art = $"avatar/avatar_{i + 1}", score = 40 - i }),
        [nameof(Scenes.SongPurchasedPopup)] = static () => Song,
        [nameof(Scenes.TournamentRewardPopup)] = static () => new TournamentRewardPopupData(
            [new QuestReward { type = QuestRewardType.SHIELD, quantity = 5 }, new QuestReward { type = QuestRewardType.MULTIPLIER, quantity = 3 }], "1428", Words.Of("Season.FinalRank", 4)),
        [nameof(Scenes.UnlockPopularPopup)] = static () => ConfigManager.Instance.configSongPack!.records[0],
        [nameof(Scenes.VIPAlbumPromotePopup)] = static () => new PromoteData("22", new PromoteAlbumConfig { youtubeUrl = "https://example.org", spotifyUrl = "https://example.org" }, 5, 2, null),
        [nameof(PopupTutorialMainMenu)] = static () => new MsgTransformPos { ValueString = "5|0|216|0" },
        [nameof(SurveyPaymentPopup)] = static () => new SurveyPaymentPopup.NewSurveyData { type = "first_impression" },
        [nameof(WarningChatFeaturePopup)] = static () => 3661,
        [nameof(RewardCosmeticShop)] = static () => ConfigManager.Instance.CosmeticsShop.TileSets[^1],
    };

    /// <summary>Those that open themselves.</summary>
    private static readonly Dictionary<string, Action> openings = new()
    {
        [nameof(GotReward)] = static () => GotReward.Show("items/coin", 50, "Gift.Title"),
        [nameof(TutorialPopup)] = static () =>
            SV_Root.Instance.LoadPopup(nameof(TutorialPopup), new TutorialPopupData(SceneTree.Find<MergeSceneUI_3>()!.Node.FindBelow("Tab" + MergeSceneType.DISCOVERY)!.Box(), Localization.Get("new.onboarding.home.discovery"))),
        [nameof(ReminderPopup)] = static () => ReminderPopup.Show(new ZelNotificationData { title = Localization.Get("Reminder.Quest"), content = Localization.Get("Reminder.Quest.Text") }),
    };

    /// <summary>They end the program, or lead out of home.</summary>
    private static readonly HashSet<string> apart =
    [
        nameof(Scenes.IntroScene), nameof(Scenes.ScenesManager), nameof(Scenes.SSEmpty), nameof(Scenes.SplashScreen), nameof(Scenes.GamePlay), nameof(Scenes.ResultUI),
        nameof(Scenes.MainMenu_OP3), nameof(Scenes.MergeSceneUI_1), nameof(Scenes.MergeSceneUI_2), nameof(Scenes.MergeSceneUI_3), nameof(Scenes.Empty),
        nameof(Scenes.ContinuePopupABApr1), nameof(Scenes.END), ScreenPicker.Name,
    ];

    /// <summary>The tabs of the menu first, then all that opens over them, by name, and last what leads out of it.</summary>
    public static IReadOnlyList<string> Names =>
    [
        .. tabs.Select(static tab => tab.ToString()),
        .. Enum.GetValues<Scenes>().Where(InfoPrefabs.Exists).Select(static scene => scene.GetName())
            .Union(Templates.Names.Where(static name => name.StartsWith(InfoPrefabs.path, StringComparison.Ordinal)).Select(static name => name[InfoPrefabs.path.Length..]))
            .Where(static name => !apart.Contains(name)).OrderBy(static name => name == nameof(Scenes.AB_Intro4)).ThenBy(static name => name, StringComparer.Ordinal),
    ];

    /// <summary>
    /// Their order here is their order at the head of Names. Each is listed by its enum name, which
    /// Open parses back: "QUEST" becomes MergeSceneType.QUEST again and is announced as the tab to
    /// show. A tab left out here is not offered by the list, though Open would still accept its
    /// name.
    /// </summary>
    private static readonly MergeSceneType[] tabs =
        [MergeSceneType.HOME, MergeSceneType.DISCOVERY, MergeSceneType.QUEST, MergeSceneType.BADGE, MergeSceneType.PROFILE, MergeSceneType.COSMETIC_SHOP, MergeSceneType.LEADERBOARD, MergeSceneType.ONLINE];

    /// <summary>
    /// The first song of the configuration, looked up anew at each use. It throws if the
    /// configuration is not loaded or holds no song, which then stops the opening of those screens
    /// that ask for it.
    /// </summary>
    private static ConfigSongDataItem Song => ConfigManager.Instance.configSongData!.GetAllSongInRecord()[0];

    /// <summary>
    /// Shared by the reward and the end of a battle season. Each access builds a new object, so a
    /// pop-up that changes its data does not spoil the next one. The rank stands in it twice, as
    /// final_rank and in data, and both must be changed together to stay in step.
    /// </summary>
    private static ResultDataUserSeason Season => new()
    {
        season = 7, final_rank = 2, data = new SeasonReward { rank = 2, coin = 2200, diamond = 45, rank_frame = "crown,second", avatar = ["Epic_1", "Rare_3"] },
    };

    /// <summary>
    /// Shared by both message boxes and the invitation to friends. As a property it fetches its
    /// texts at each access, so they follow the language in use when the pop-up opens.
    /// </summary>
    private static MessageBoxDataModel Question =>
        new(Localization.Get("924"), Localization.Get("365"), null, Localization.Get("366"), null, Localization.Get("364"));

    /// <summary>
    /// Tries four ways in a fixed order, and the first that knows the name wins: an opening of its
    /// own, a tab, a member of Scenes, and last a pop-up loaded by its bare name. A name in both
    /// enums would therefore open the tab. The last two pass on the sample from data, or null where
    /// there is none. "DoubleExpRewardPopUp", for example, has no opening and is no tab, so it is
    /// parsed as a member of Scenes and opened with true. Enum names are matched with their exact
    /// case.
    /// </summary>
    public static void Open(string name)
    {
        // Comes before the choice, so it happens on each path, even if the name only leads to a
        // tab.
        GMPanel.MakeRoom();
        // Asked first because these need more than a name and data. GotReward and ReminderPopup
        // have a Show of their own, and TutorialPopup has to find the Discovery tab in the scene
        // MergeSceneUI_3, so it opens only while that menu is there.
        if (openings.TryGetValue(name, out var open)) open();
        else if (Enum.TryParse<MergeSceneType>(name, out var tab)) MessageBus.Annouce(MessageBusType.SetSceneType, tab);
        else if (Enum.TryParse<Scenes>(name, out var scene)) SceneManager.Instance.OpenPopup(scene, data.GetValueOrDefault(name)?.Invoke());
        else SV_Root.Instance.LoadPopup(name, data.GetValueOrDefault(name)?.Invoke());
    }

    /// <summary>Takes everything away that lies over the menu.</summary>
    public static void Close()
    {
        // Open hands pop-ups to two owners, SV_Root for bare names and SceneManager for members of
        // Scenes, so both have to be emptied. A tab that Open has switched to stays as it is.
        SV_Root.Instance.CloseAllPopup();
        SceneManager.Instance.CloseAllPopup();
    }
}

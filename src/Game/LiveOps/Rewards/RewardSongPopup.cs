using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>A free song: the gift opens, and the player picks the song. The one that is started first is kept.</summary>
public sealed class RewardSongPopup : SVView
{
    private const int SongsForMission = 10;

    private RewardSongPopupData? gift;
    private List<ConfigSongDataItem> songData = [];
    private Reward introPage = null!;
    private Page rewardPage = null!;

    /// <summary>Where no song is left to give, this takes the place of a free one.</summary>
    public static QuestReward Instead { get; } = new() { type = QuestRewardType.SHIELD, quantity = 5 };

    /// <summary>Whether there is any song left that could be given.</summary>
    public static bool HasSongs => Offer(1).Count > 0;

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    public override void OnSet(object? data)
    {
        gift = (RewardSongPopupData)data!;
        InitSongList();
        rewardPage.Node.IsOn = false;
        introPage.Node.IsOn = true;
        introPage.Show("items/chest-open", 0, "1188", OnClaimButtonClick, songData.Count > 0 ? "FreeSong.Choose" : "Kit.Take");
    }

    public void OnClaimButtonClick()
    {
        if (songData.Count == 0)
        {
            OnClose();
            return;
        }
        introPage.Node.IsOn = false;
        rewardPage.Node.IsOn = true;
        rewardPage.List.Count = songData.Count;
        rewardPage.Box.Enter();
    }

    /// <summary>Runs before the chosen song starts.</summary>
    public void UnlockChosenSong(ConfigSongDataItem song)
    {
        switch (gift?.reward_for)
        {
            case REWARD_FOR.WORD_HUNT:
                Player.SyncLocalData.wordHuntReward = false;
                Player.SyncLocalData.wordHuntCycle = -1;
                Player.SetUnlockMethod(song, UNLOCK_METHOD.WORD_HUNT);
                PlayerDataService.Instance.ForceSave(true);
                break;
            case REWARD_FOR.MISSION:
                Player.SetUnlockMethod(song, UNLOCK_METHOD.MISSION);
                QuestManager.Instance.FinishPack(gift.rewards, gift.from);
                break;
        }
        gift = null;
        OnClose();
    }

    private void InitSongList()
    {
        var isWordHunt = gift!.reward_for == REWARD_FOR.WORD_HUNT;
        songData = Offer(isWordHunt ? Math.Max(1, ABTestManager.Instance.ABTestWordHunt.numSongs) : SongsForMission);
        if (!isWordHunt || songData.Count == 0) return;
        var saved = Player.SyncLocalData;
        if (!saved.wordHuntReward || saved.wordHuntCycle == -1) saved.wordHuntCycle = Player.countCycleWordHunt;
        saved.wordHuntReward = true;
        PlayerDataService.Instance.ForceSave(true);
    }

    /// <summary>Songs that otherwise cost a video and are closed to the player: the favourites, then the first of the catalogue.</summary>
    private static List<ConfigSongDataItem> Offer(int limit)
    {
        var catalogue = ConfigManager.Instance.configSongData?.records ?? [];
        var favourites = Player.GetListIdSongFavourite();
        ConfigSongDataItem[] open = [.. catalogue.Where(static song => song.UnlockWithVideo && !SongCardUGUI.checkSongUnlock(song)).DistinctBy(static song => song.GetCorrectSongId())];
        var liked = open.Where(song => favourites.Contains(song.GetCorrectSongId())).OrderBy(song => favourites.IndexOf(song.GetCorrectSongId())).ToList();
        return [.. liked.Concat(open.Except(liked).Take(limit)).Select(AsFree)];
    }

    /// <summary>A copy that song cards take for an open song.</summary>
    private static ConfigSongDataItem AsFree(ConfigSongDataItem song)
    {
        var free = song.Clone();
        (free.levelUnlock, free.Types_S, free.types_Str) = (1, SongTypes.LEVEL, nameof(SongTypes.LEVEL));
        return free;
    }

    private void ShowSong(SongCardUGUI card, int index)
    {
        card.OnSongPlayClicked -= OnSongPlayed;
        card.OnSongPlayClicked += OnSongPlayed;
        card.HasHeart = false;
        card.Show(songData[index], gift?.from ?? "", index + 1);
    }

    private void OnSongPlayed(SongCardUGUI card, ConfigSongDataItem song) => UnlockChosenSong(song);

    [Template(InfoPrefabs.path + nameof(Scenes.RewardSongPopup))]
    private static void Build(Node node) => node.Add<RewardSongPopup>(popup =>
    {
        node.Box().Fill();
        popup.rewardPage = Page.Build(node.AddBox("Songs").Fill().Node, "FreeSong.Title", popup.OnKeyBack, "aurora");
        popup.rewardPage.List.Kind = PartBoxes.Rows<SongCardUGUI>(popup.ShowSong);
        popup.introPage = Reward.Build(node.AddBox("Gift").Fill().Node);
    });
}

using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.Onboarding;

/// <summary>The developer's way around the tutorials: the player stands where one stands who has finished them.</summary>
public static class SkipTutorial
{
    private const int FirstSongs = 10, TutorialStars = 3, TutorialScore = 300;

    /// <summary>Every tutorial counts as done in this run.</summary>
    public static bool isSkipped { get => PlayerDataService.isTutorialSkipped; internal set => PlayerDataService.isTutorialSkipped = value; }

    public static void Skip()
    {
        if (!SkipTutNoMainMenu()) return;
        foreach (var kind in (TypeView[])[TypeView.SCREEN, TypeView.POPUP, TypeView.OVERLAY]) SV_Root.Instance.CloseAllView(kind);
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
    }

    /// <returns>False when there are no two songs to begin with; then nothing has changed.</returns>
    public static bool SkipTutNoMainMenu()
    {
        if (ChooseSongs() is not { } songs) return false;
        UnlockSong(songs[0], TutorialStars, TutorialScore);
        UnlockSong(songs[1], 0, 0);
        if (ConfigManager.Instance.configsFrb?.TutorialFlow is { } flow)
            (flow.newSong1m, flow.skipTutorial, flow.freeRecmd, flow.genreSelect) = (false, true, false, false);
        PlayerDataService.Instance.isTutorialDone = true;
        PlayerDataService.Instance.ArrangeSongBasedOnData();
        EventForSkipTutorial.MakeUpEvents(songs);
        isSkipped = true;
        return true;
    }

    private static ConfigSongDataItem[]? ChooseSongs()
    {
        var config = ConfigManager.Instance;
        var all = config.configSongData?.GetAllSongInRecord() ?? [];
        var known = PlayerDataService.Instance.GetPlayerData().SyncLocalData.songFirstPlayed?.FirstOrDefault();
        var first = known == null ? Draw(config.configTutorialSongData?.GetAllSongInRecord() ?? []) : all.Find(song => song.troveID == known);
        if (first == null) return null;
        var second = Draw(all.Take(FirstSongs).Where(song => song.id != first.id && song.troveID != first.troveID));
        return second == null ? null : [first, second];
    }

    private static ConfigSongDataItem? Draw(IEnumerable<ConfigSongDataItem> songs) =>
        songs.ToArray() is { Length: > 0 } choice ? choice[Random.Shared.Next(choice.Length)] : null;

    private static void UnlockSong(ConfigSongDataItem song, int star, int score)
    {
        var service = PlayerDataService.Instance;
        var player = service.GetPlayerData();
        player.UpdateSongDataScore(song.id, 0, star, score, true, song.troveID);
        (player.SyncLocalData.songFirstPlayed ??= []).Add(song.troveID);
        service.AddSongPlayed(song.id, song.troveID);
        service.ForceSave(true);
    }
}

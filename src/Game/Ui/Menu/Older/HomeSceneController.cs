/*
 * Builds the older home once and refreshes part of it at each enabling. Build lays out the
 * last-played card, the tip, the double-experience countdown, the slider buttons and the two song
 * sections. Enabled then updates the card, the tip and the countdown, while the hot and new songs
 * stay as Build found them. shouldProcessSongItemClick links the two sides: a replay clears it and
 * the next enabling sets it again.
 */
using System.Globalization;
using Game.Ads;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The home of the older menus: the song that was played last, then the hot songs and the new ones.</summary>
public sealed class HomeSceneController : Component
{
    private HeroCard itemLastPlay = null!;
    private Label lbTips = null!;
    private CountDownDoubleExp doubleExp = null!;
    private bool shouldProcessSongItemClick = true;

    private static ConfigSongData? Songs => ConfigManager.Instance.configSongData;

    /// <summary>
    /// Falls back to the first song of the catalogue when nothing was played yet or the saved song
    /// is not found; null only if there is no catalogue or it is empty.
    /// </summary>
    private static ConfigSongDataItem? LastPlayed => PlayerDataService.Instance.GetPlayerData().LastSongPlayNewID is { } last && Songs?.GetSongDataItemById(last.id, last.troveID) is { } song
        ? song : Songs?.records.FirstOrDefault();

    public static void Build(Page page) => page.Node.Add<HomeSceneController>(home =>
    {
        var list = page.Content;
        home.itemLastPlay = list.AddPart<HeroCard>("Last").OnClick(home.ReplayLastSong);
        var tip = list.AddBox("Tip");
        tip.Height = 56;
        home.lbTips = tip.AddLine("", TypeScale.Small.Centred(), Palette.QuietText);
        home.doubleExp = CountDownDoubleExp.Build(list);
        SliderHomeButton.Build(list, ("31", "play", home.ReplayLastSong), ("Tab.Battle", "swords", OnlineTap), ("DailyQuest.Title", "check", MergeScene_Aug2_Op_3_4.OpenDailyQuest));
        home.AddSongs(list, "Menu.Hot", Songs?.GetAllHotSong());
        home.AddSongs(list, "Menu.New", Songs?.GetAllNewSong());
    });

    /// <summary>One song starts, however often a card is tapped.</summary>
    public void ReplayLastSong()
    {
        if (!shouldProcessSongItemClick || LastPlayed is not { } song) return;
        shouldProcessSongItemClick = false;
        SongStart.Play(song, "home", 1);
    }

    public static void OnlineTap() => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.ONLINE);

    protected override void Enabled()
    {
        shouldProcessSongItemClick = true;
        itemLastPlay.Node.IsOn = LastPlayed != null;
        if (LastPlayed is { } song) itemLastPlay.Show(song.coverUrl, Words.Plain(song.songName), "Menu.Last");
        // Tips turned off, a missing key list and a missing configuration all end as an empty
        // list, which hides the line.
        var tips = ConfigManager.Instance.configs is { enableTips: true, tipsKey: { } keys } ? keys : [];
        lbTips.Node.IsOn = tips.Count > 0;
        if (tips.Count > 0) lbTips.Say(tips[Random.Shared.Next(tips.Count)]);
        var player = PlayerDataService.Instance;
        // A saved start time comes before the daily reward. NumberStyles.None takes digits only,
        // so empty text, a sign or spaces fail to parse and lead to the next case.
        if (long.TryParse(Preferences.GetText(AdHelper.DoubleExperience), NumberStyles.None, CultureInfo.InvariantCulture, out var since)) doubleExp.ShowFirstReward(since);
        else if (player.IsActveDailyRewardWithAds()) doubleExp.ShowDaily(player.GetDailyRewardAdsData()!.timeCache);
        else doubleExp.Node.IsOn = false;
    }

    private void AddSongs(Box list, string title, List<ConfigSongDataItem>? songs)
    {
        if (songs is not { Count: > 0 }) return;
        list.AddPart<Section>().Show(title);
        // The position given to a card counts from 1 and starts anew in each section.
        for (var i = 0; i < songs.Count; i++) list.AddPart<SongCardUGUI>().Show(songs[i], "home", i + 1);
    }
}

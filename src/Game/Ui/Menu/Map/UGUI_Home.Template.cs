using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

public sealed partial class UGUI_Home
{
    private const float HeadHeight = 196, SideButton = 104, ProgressWidth = 500, StarsWidth = 150, BadgesWidth = 132, BetweenChips = 16, ProgressEnd = 168;

    [Template(GameConsts.ResourcesPath.HOME_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<UGUI_Home>(home =>
    {
        MenuPanel.Mark(panel, MergeSceneType.HOME);
        var map = panel.AddBox("Map").Fill();
        home.pages = map.With<RecyclingList>(list => list.Kind = new RowKind(Screen.Width, MapPageItem.Build, home.ShowPage));
        home.pages.Scroll.Horizontal = true;
        home.pages.Scroll.Vertical = false;
        home.pages.Scroll.Elastic = true;

        var head = panel.AddBox("Head").FillTop(Header.Height + HeadHeight);
        head.AddBox("Shade").Fill(0, -60, 0, 0).AddArt("ui/fade", Palette.Night.WithAlpha(0.85f));
        home.BuildProgress(head.AddBox("Stars").FillTop(64, Header.Height, Space.Page, Space.Page));
        home.BuildTitle(head.AddBox("Place").FillTop(112, Header.Height + 76, Space.Page, Space.Page));
        home.BuildSides(panel);
        panel.Add<HomeOnboarding>();
    });

    /// <summary>The player's stars and badges, and the way to the stars that open the next page.</summary>
    private void BuildProgress(Box row)
    {
        var mine = row.AddBox("Mine").FillLeft(StarsWidth);
        mine.AddArt("ui/chip");
        mine.AddBox("Star").PlaceMiddle(Anchor.Left, 30, 2, 60, 60).AddArt("stars/star");
        totalStars = mine.AddBox("Count").Fill(62, 0, 16, 0).AddLabel("0", TypeScale.Text.Centred().Bold().Number());
        var badges = row.AddBox("Badges").FillLeft(BadgesWidth, StarsWidth + BetweenChips);
        badges.AddArt("ui/chip");
        badges.AddBox("Badge").PlaceMiddle(Anchor.Left, 34, 1, 44, 44).AddArt("icons/crown", Palette.Gold);
        totalBadges = badges.AddBox("Count").Fill(58, 0, 16, 0).AddLabel("0", TypeScale.Text.Centred().Bold().Number());
        progress = row.AddBox("Progress").PlaceMiddle(Anchor.Right, -ProgressEnd - ProgressWidth / 2, 0, ProgressWidth, Kit.Progress.High).BecomePart<ProgressFillWithTrack>();
        var goal = progress.Box.AddBox("Goal").PlaceMiddle(Anchor.Right, 96, 0, 130, 56);
        goal.AddBox("Star").PlaceMiddle(Anchor.Left, 20, 1, 40, 40).AddArt("icons/lock", Palette.Gold);
        nextStars = goal.AddBox("Count").Fill(46, 0, 0, 0).AddLabel("", TypeScale.Text.Bold().Number(), Palette.Gold);
    }

    /// <summary>Many stars need a wider place, and move the badges on; the way to the next page is the shorter for it.</summary>
    private void ShowStars(int stars)
    {
        totalStars.Text = stars.ToString("N0");
        var (mine, row) = (totalStars.Node.Parent!.Box(), totalStars.Node.Parent!.Parent!);
        mine.Width = Math.Max(StarsWidth, 84 + totalStars.PreferredSize.X);
        row.FindBelow("Badges")!.Box().FillLeft(BadgesWidth, mine.Width + BetweenChips);
        var width = Math.Min(ProgressWidth, row.Box().Width - ProgressEnd - mine.Width - BadgesWidth - 2 * BetweenChips);
        progress.At(Anchor.Right, -ProgressEnd - width / 2, 0).Wide(width);
    }

    private void BuildTitle(Box row)
    {
        pageName = row.AddBox("Name").Fill(130, 0, 130, 0).AddLine("", TypeScale.Title.Centred());
        previous = row.AddBox("Previous").PlaceMiddle(Anchor.Left, 48, 0, 88, 88).AddRoundButton("back", OnPrevMap);
        next = row.AddBox("Next").PlaceMiddle(Anchor.Right, -48, 0, 88, 88).AddRoundButton("next", OnNextMap);
    }

    /// <summary>Ways out of the map that have no tab, each only when there is something behind it.</summary>
    private void BuildSides(Node panel)
    {
        side = panel.AddBox("Side").Fill();
        var count = 0;
        Add("settings", "Settings", SettingsView.Open);
        if (Charts.OwnMusic.LocalSong.LocalSongPackData != null) Add("music", "OwnMusic", static () => SV_Root.Instance.LoadPopup(OwnMusicPage.Name));
        if (InfoPrefabs.Exists(Scenes.DailyRewardPopUp)) Add("gift", "Daily", static () => SceneManager.Instance.OpenPopup(Scenes.DailyRewardPopUp, false));
        AddPanel(MergeSceneType.LEADERBOARD, "trophy", GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB);
        AddPanel(MergeSceneType.COSMETIC_SHOP, "shop", GameConsts.ResourcesPath.SHOP_TAB_PREFAB);
        AddPanel(MergeSceneType.QUEST, "check", GameConsts.ResourcesPath.QUEST_TAB_PREFAB);

        void AddPanel(MergeSceneType kind, string icon, string template)
        {
            if (Templates.Has(template)) Add(icon, kind.ToString(), () => MessageBus.Annouce(MessageBusType.SetSceneType, kind));
        }

        void Add(string icon, string name, Action open) => side.AddBox(name)
            .PlaceMiddle(Anchor.BottomRight, -88, MainMenuFoot.Height + 84 + count++ * (SideButton + 28), SideButton, SideButton).AddRoundButton(icon, open);
    }

    private void ShowPage(Node row, int index)
    {
        var page = row.Get<MapPageItem>()!;
        page.Reset();
        page.SetData(mapDataPositionList[index]);
        page.ShowSongs(mSongDataItem, FirstOf(index), NextSong, OnSongPlayed);
    }

    private void OnSongPlayed(SongMapItem item, ConfigSongDataItem song) => bubbles?.Stop();

    private static int FirstOf(int page) => ConfigManager.Instance.configSongData?.GetSongIndexFromMap(page) ?? 0;

    private static int PageOf(int song)
    {
        var list = mapDataPositionList;
        for (var i = 0; i < list.Count; i++)
        {
            if ((song -= list[i].items.Count) < 0) return i;
        }
        return Math.Max(0, list.Count - 1);
    }

    private ConfigSongDataItem? FindNextSong()
    {
        var player = PlayerDataService.Instance;
        var stars = player.GetPlayerData().GetTotalStar();
        var index = 0;
        foreach (var page in mapDataPositionList)
        {
            if (page.amountStarUnlock > stars) break;
            for (var i = 0; i < page.items.Count && index < mSongDataItem.Count; i++, index++)
            {
                var song = mSongDataItem[index];
                if (player.GetSongData(song) is not { score: > 0 } && SongCardUGUI.checkSongUnlock(song)) return song;
            }
        }
        return null;
    }
}

/*
 * Builds the menu's page once from its template and wires each row to a handler of the same menu.
 * Fields are filled here so that the other parts of the class can use them without null checks.
 */
using Game.Config;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

public sealed partial class ModeMenuController
{
    private QuickMatchCard quickMatch = null!;
    private Box season = null!, leaderboardObj = null!;
    private Row seasonRow = null!, fbObj = null!;
    private RankRow own = null!;

    [Template(GameConsts.ResourcesPath.ONLINE_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<ModeMenuController>(menu =>
    {
        var page = MenuPanel.Build(panel, MergeSceneType.ONLINE, "Battle.Title");
        menu.quickMatch = page.Content.AddPart<QuickMatchCard>().OnPlay(menu.QuickMatch);
        page.Content.AddPart<Row>("Custom").Show("Battle.Custom", "users", second: "Battle.Custom.Help").OnClick(menu.CustomMatch);
        menu.season = page.Content.AddStack(Space.BetweenRows, "Season");
        // The text is a first filling; SetCountDownText replaces it with the season and the time
        // left.
        menu.seasonRow = menu.season.AddPart<Row>("Season").Show("953", "trophy").OnClick(menu.OnLeaderboardClicked);
        menu.own = menu.season.AddPart<RankRow>("Own").OnClick(menu.OnLeaderboardClicked);
        // Shares its place with the own row: ShowOwnRank turns on at most one of them.
        menu.fbObj = menu.season.AddPart<Row>("Login").Show("919", "user").OnClick(menu.loginFacebook);
        menu.season.AddPart<Row>("Rules").Show("Battle.Season.Rules", "gift").OnClick(menu.ShowInfo);
        // Stays empty until OnGetTop100 fills it.
        menu.leaderboardObj = menu.season.AddStack(Space.BetweenRows, "Best");
    });
}

using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Social;

/// <summary>The best players of a challenge today.</summary>
public sealed class DailyLeaderBoardPopup : SVView
{
    private Page page = null!;
    private Section heading = null!;
    private List<UserCollectChallengeModel> m_topUser = [];
    private Waiting? waiting;
    private string keyChallenge = "";

    public override void OnSet(object? data)
    {
        keyChallenge = data as string ?? keyChallenge;
        page.Header.Show("Challenge." + keyChallenge);
        heading.Show("Challenge.Today");
        Load();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.DailyLeaderBoard))]
    private static void Build(Node node) => node.Add<DailyLeaderBoardPopup>(view =>
    {
        view.page = Page.Build(node, "Challenge.Title", view.OnClose);
        view.heading = view.page.AddHead<Section>();
        view.page.List.Kind = PartBoxes.Rows<RankRow>(view.ShowRow);
    });

    private void Load()
    {
        page.List.Count = 0;
        page.Empty.Hide();
        page.ShowWaiting(ref waiting, true);
        var asked = keyChallenge;
        ChallengeScores.LoadBoard(asked, answer =>
        {
            if (!IsDestroyed && asked == keyChallenge) ShowBoard(answer);
        });
    }

    private void ShowBoard(ChallengeAnswers<UserCollectChallengeModel>? answer)
    {
        page.ShowWaiting(ref waiting, false);
        m_topUser = answer?.Of(keyChallenge) ?? [];
        page.List.Count = m_topUser.Count;
        if (answer == null) page.Empty.Show("globe", "Kit.NoConnection", "127", "Loading.Retry", Load);
        if (answer?.leftDay?.Split('-') is [var days, var hours, ..]) heading.Show(Words.Of("201", days, hours));
    }

    private void ShowRow(RankRow row, int index)
    {
        var player = m_topUser[index];
        var name = string.IsNullOrEmpty(player.fbUsername) ? "Unknown" : player.fbUsername;
        row.Show(index + 1, name, RankingRows.PictureOf(player.fbAvatar), player.score, player.country, player.facebook_id == PlayerDataService.Instance.GetPlayerData().facebook_id);
    }
}

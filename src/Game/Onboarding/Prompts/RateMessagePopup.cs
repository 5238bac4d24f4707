using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Asks for a rating of the game. Few stars lead to a letter to its makers instead of the rating page.</summary>
public sealed class RateMessagePopup : SSController
{
    private const string feed = "feedback", Rating = "rating", Later = "LATER", Closed = "CLOSED", SongsForLater = "NUMSONGSLATER";
    private const int Stars = 5, StarsForThePage = 4, SongsBetween = 2;
    private const float StarSize = 128;

    private readonly List<Image> starVS = [];
    private Box stars = null!;
    private ActionButton RateBtn = null!;
    private RateButton RateButton = null!;
    private int currentStar;

    private static bool IsWithStars => AbtestController.Instance.GetOptionAb(ABName.AB_RATING_FLOW) != -1;

    public void OnRate(int star) => UpdateStar(star);

    public void OnRateNowClick()
    {
        AnalyticsHelper.Instance.LogButtonClick("RateBtnClick", "RateNow");
        Answer(Closed);
        OnClose();
        if (IsWithStars && AbtestController.Instance.GetDataOptionAb(ABName.AB_RATING_FLOW) == feed && currentStar < StarsForThePage) ShowFeedbackPopup();
        else RateButton.OpenExternalRatingUI();
    }

    public void OnLaterClick()
    {
        AnalyticsHelper.Instance.LogButtonClick("RateBtnClick", "Later");
        if (Preferences.GetText(Rating) != Closed)
        {
            Preferences.SetInt(SongsForLater, PlayerDataService.Instance.GetPlayerData().PlayerSongCount + SongsBetween);
            Answer(Later);
        }
        OnClose();
    }

    public void OnCloseClick()
    {
        Answer(Closed);
        OnClose();
    }

    protected override void Enabled()
    {
        base.Enabled();
        stars.Node.IsOn = IsWithStars;
        UpdateStar(0);
    }

    private static void Answer(string answer)
    {
        Preferences.SetText(Rating, answer);
        Preferences.FlushAside();
    }

    private static void ShowFeedbackPopup() => SceneManager.Instance.OpenPopup(Scenes.FeedbackPopup, new FeedbackDataModel
    {
        title = $"<b>{Localization.Get("58").ToUpperInvariant()}</b>",
        subtitle = Localization.Get("59"),
        buttonLabel = $"<b>{Localization.Get("62").ToUpperInvariant()}</b>",
        type = "UserFeedback",
    });

    private void UpdateStar(int star)
    {
        currentStar = star;
        for (var i = 0; i < starVS.Count; i++) starVS[i].Sprite = Art.Sprite(i < star ? "stars/star" : "stars/star-off");
        RateBtn.Button.Interactable = !IsWithStars || star > 0;
    }

    [SceneTemplate(nameof(Scenes.RateMessagePopup))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<RateMessagePopup>(scene);
        var popup = root.Get<RateMessagePopup>()!;
        popup.RateButton = root.Add<RateButton>();
        var card = Dialog.Build(root, "Rate.Title", popup.OnCloseClick).Say("Rate.Text");
        popup.stars = card.Content.AddBox("Stars");
        popup.stars.Height = StarSize + 16;
        for (var i = 1; i <= Stars; i++)
        {
            var star = i;
            var place = popup.stars.AddBox("Star" + i).PlaceMiddle(Anchor.Middle, (i - (Stars + 1) / 2f) * (StarSize + 12), 0, StarSize, StarSize);
            popup.starVS.Add(place.AddArt("stars/star-off"));
            place.Tappable(() => popup.OnRate(star));
        }
        card.Answer("Rate.Later", popup.OnLaterClick);
        popup.RateBtn = card.Answer("Rate.Now", popup.OnRateNowClick, ButtonLook.Gold);
    }
}

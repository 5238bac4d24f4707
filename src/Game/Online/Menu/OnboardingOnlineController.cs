/*
 * Offers a first battle in a popup and passes the answer to its opener as true or false. OnSet
 * must receive an Action<bool>, otherwise the popup closes at once. Yes, no and the back key all
 * go through Answer, which closes the popup and then calls the opener.
 */
using Game.Analytics;
using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Asks players who have not been there whether they want to try a battle. Its opener hears the answer.</summary>
public sealed class OnboardingOnlineController : SSController
{
    private Action<bool>? isComplete;

    /// <summary>What the player answered last.</summary>
    public static bool isClickYesBtn { get; private set; }

    public override void OnSet(object? data)
    {
        isComplete = data as Action<bool>;
        if (isComplete == null)
        {
            SceneManager.Instance.Close(Scenes.OnboardingOnline);
            return;
        }
        AnalyticsHelper.Instance.LogNormalAnalytic("MP_Onboarding_Showpopup");
        GlobalService.Instance.SetTotalShowPopupSuggestOnline();
        // Cleared at each showing, so an earlier yes does not pass for an answer to this one.
        isClickYesBtn = false;
    }

    public void OnYesBtn()
    {
        // Set before Answer, so the opener's callback already reads the new value.
        isClickYesBtn = true;
        AnalyticsHelper.Instance.LogNormalAnalytic("MP_Onboarding_Showpopup_Yes");
        Answer(true);
        GlobalService.Instance.SetTotalShowPopupSuggestOnline();
        OnlineAnalyticHelper.LogEventOnlineNormal(OnlineAnalyticHelper.ONLINEMODE_CLICK, ["from", "popup"]);
    }

    public void OnNoBtn()
    {
        AnalyticsHelper.Instance.LogNormalAnalytic("MP_Onboarding_Showpopup_No");
        Answer(false);
    }

    /// <summary>
    /// Leaving by the back key counts as a no, so the opener still gets an answer.
    /// </summary>
    public override void OnKeyBack() => OnNoBtn();

    private void Answer(bool isWanted)
    {
        // Taken out of the field first, so a second click finds null and the opener hears one
        // answer only. The popup is told to close before the callback runs, which may open
        // something else.
        var answered = isComplete;
        isComplete = null;
        SceneManager.Instance.Close(Scenes.OnboardingOnline);
        answered?.Invoke(isWanted);
    }

    [SceneTemplate(nameof(Scenes.OnboardingOnline))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<OnboardingOnlineController>(scene);
        var box = root.Get<OnboardingOnlineController>()!;
        var card = Dialog.Build(root, "Battle.Offer.Title", box.OnNoBtn).Say("Battle.Quick.Help");
        var seats = card.Content.AddBox("Players");
        seats.Height = 220;
        string[] players = [APIRankingController.GetUrlAvatar(APIRankingController.ShownAvatar), "avatar/avatar_9", "avatar/avatar_12", "avatar/avatar_14"];
        // The player's portrait is larger, and the 8 makes up for that. The centres are -252, -72,
        // 100 and 272, so the row reaches from -346 to 346 and stays centred.
        for (var i = 0; i < players.Length; i++) seats.AddPart<Portrait>().Wide(i == 0 ? 188 : 148).At(Anchor.Middle, -252 + i * 172 + (i == 0 ? 0 : 8), 0).Show(players[i], isGold: i == 0);
        card.Answer("Battle.Offer.Later", box.OnNoBtn);
        card.Answer("Battle.Quick.Go", box.OnYesBtn, ButtonLook.Gold);
    }
}

using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

// What the player can choose from. Tests of the game's makers change the choice, its looks and when the way out appears.
public partial class ContinuePopUpAB_Apr1
{
    /// <summary>The way out comes after the way on, when no finger taps there any more.</summary>
    private const float EndComes = 1.2f;

    private Box choices = null!, end = null!;
    private PriceButton diamonds = null!;
    private ActionButton video = null!, free = null!;

    /// <summary>Whether the offer is free, as it is for small children, who have no shop. Otherwise it costs diamonds or a video.</summary>
    private static bool IsFree =>
        ABTestManager.IsIn(ABName.AB_VIP_SUB_PISO) || ABTestManager.IsIn(ABName.AB_CONTINUE_FREE_FOR_VIP) || IsLesson || ABTestManager.Instance.IsInKidMode;

    private static int LayoutOption => AbtestController.Instance.GetOptionAb(ABName.AB_CONTINUE_V2);

    private static bool IsCircle => LayoutOption is not (0 or 1);

    private static ButtonLook MainLook => AbtestController.Instance.GetOptionAb(ABName.AB_COLOR_REVIVE_BTN) switch { 0 => ButtonLook.Mint, 1 => ButtonLook.Gold, _ => ButtonLook.Primary };

    /// <summary>Some players are known to pay rather than to watch.</summary>
    private bool FavoursDiamonds => Remote is { highValueUserContinueConfig.isActive: true }
        || (AbtestController.Instance.GetOptionAb(ABName.AB_CONTINUE_CIRCLE2) == 1 && numContinue > 1);

    /// <summary>The first revive costs least.</summary>
    public int GetPriceForContinuePlaying() => (Remote?.startingPriceToContinue ?? 5) * (numContinue + 1);

    /// <summary>Which ways to pay stand side by side.</summary>
    internal static (bool Video, bool Diamonds) GetOptionShowBtn(int numContinue) =>
        (AbtestController.Instance.GetOptionAb(ABName.AB_CONTINUE_OCT3), numContinue) switch
        {
            (< 0, <= 1) => (true, true),
            (< 0, _) => (false, true),
            (0, <= 1) => (true, false),
            (0, _) => (false, true),
            (1, 0) => (true, false),
            (1, 1) => (true, true),
            (1, _) => (false, true),
            (2, _) => (true, false),
            _ => (true, true),
        };

    private void InitPriceForContinue()
    {
        rewardShowFailedCount = 0;
        priceToContinue = GetPriceForContinuePlaying();
        ShowChoices();
        HideEnd();
        BeginCountDown();
    }

    /// <summary>Back from the shop, the player may have enough.</summary>
    private void OnDiamondsChanged(Message message)
    {
        if (progress != null) ShowChoices();
    }

    private void ShowChoices()
    {
        var (hasVideo, hasDiamonds) = GetOptionShowBtn(numContinue);
        free.Node.IsOn = IsFree;
        choices.Node.IsOn = !IsFree;
        video.Node.IsOn = hasVideo;
        diamonds.Node.IsOn = hasDiamonds;
        var owned = PlayerDataService.Instance.GetRuby();
        diamonds.Show("items/diamond", priceToContinue, owned, ContinueGame, ContinueGame);
        // One button stands out: the one that works without a visit to the shop.
        video.Show("Kit.Free", hasDiamonds && (FavoursDiamonds || owned >= priceToContinue) ? ButtonLook.Quiet : MainLook, VideoIcon.Name);
    }

    private void HideEnd()
    {
        var group = end.Node.GetOrAdd<Group>();
        Tween.Stop(group);
        (group.Alpha, group.BlocksPresses) = (0, false);
        if (IsLesson || ABTestManager.IsIn(ABName.AB_CONTINUE_NO_THANKS)) return;
        FadeInEnd(LayoutOption is 1 or 3 ? Remote?.globalConfig.ContinueCloseBtnShowAfterTime ?? 2 : EndComes);
    }

    /// <summary>At the latest when the time stands still, there is a way out.</summary>
    private void ShowEnd()
    {
        if (progress != null && !end.Node.GetOrAdd<Group>().BlocksPresses) FadeInEnd(0);
    }

    private void FadeInEnd(float delay)
    {
        var group = end.Node.GetOrAdd<Group>();
        Tween.Stop(group);
        group.FadeTo(1, Motions.EnterSeconds).Delay(delay).RealTime().OnDone(() => group.BlocksPresses = true);
    }
}

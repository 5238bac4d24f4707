using System.Collections;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>The word of the day with the letters found, the time that is left, and the week of rewards.</summary>
public sealed class WordHuntRewardDisplay : Component
{
    private const string InfoShown = "INFO_WORDHUNT";
    private const float WordHeight = 380, LetterSize = 124, WeekHeight = 548;

    private Box letters = null!;
    private Label time = null!, help = null!;
    private ActionButton take = null!;
    private DayCard[] days = [];

    private static WordHuntManager? Hunt => WordHuntManager.instance.OrNull();

    private static PlayerDataModel Player => PlayerDataService.Instance.GetPlayerData();

    /// <summary>The player comes to look: the first time he hears how it works, later he gets what he has won.</summary>
    public void Visit()
    {
        Refresh();
        WordHuntEventTracking.LogWordHuntClick();
        if (Preferences.GetInt(InfoShown) == 0)
        {
            Preferences.SetInt(InfoShown, 1);
            WordHuntInfoPopup.Show();
        }
    }

    public void Refresh()
    {
        if (Hunt is not { } hunt) return;
        ShowWord(hunt);
        var (today, claimed) = (Player.countCycleWordHunt, Player.claimedWordHunts ?? []);
        for (var i = 0; i < days.Length; i++)
        {
            var rewards = WordHuntManager.RewardsOf(i);
            if (rewards.Count == 0) continue;
            days[i].Show(i + 1, rewards[0].GetArt(), rewards[0].quantity, claimed.Contains(i) ? DayState.Taken : i == today ? DayState.Today : DayState.Later);
            // A day that went by is no promise any more.
            days[i].Box.With<Group>(group => group.Alpha = i < today && !claimed.Contains(i) ? 0.4f : 1);
        }
        var isWon = hunt.IsRewardClaimable() || WordHuntManager.IsSongWaiting;
        take.Node.IsOn = isWon;
        take.Show(hunt.IsRewardClaimable() ? "WordHunt.Take" : "FreeSong.Choose", ButtonLook.Gold, "gift");
        help.Node.Parent!.IsOn = !isWon;
        help.Say(hunt.IsCollectedAllWords() ? "WordHunt.Done" : "WordHunt.Help");
    }

    protected override void Created()
    {
        var box = Node.Box();
        var card = box.AddBox("Word");
        card.Height = WordHeight;
        card.AddArt("ui/card");
        card.AddBox("Title").FillTop(60, 32, 40, 40).AddLine("WordHunt.Title", TypeScale.Text.Centred().Bold(), Palette.QuietText);
        letters = card.AddBox("Letters").FillTop(LetterSize, 116, 30, 30);
        time = card.AddBox("Time").FillBottom(60, 36, 40, 40).AddLine("", TypeScale.Text.Centred().Number(), Palette.Ice);
        take = box.AddPart<ActionButton>("Take").OnClick(TakeReward);
        var line = box.AddBox("Help");
        line.Height = 96;
        help = line.AddBox("Text").Fill(40, 0, 40, 0).AddWords("", TypeScale.Small.Centred(), Palette.QuietText);
        box.AddPart<Section>().Show("WordHunt.Week");
        var week = box.AddBox("Week");
        week.Height = WeekHeight;
        days = DayCard.Week(week);
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.ClaimWordHunt, OnClaimed);
        Run(Count());
    }

    private void OnClaimed(Message message) => Refresh();

    private void TakeReward()
    {
        if (Hunt is not { } hunt) return;
        hunt.ShowRewardPopup(RewardPopupLocation.wordhunt, !hunt.IsRewardClaimable());
        Refresh();
    }

    private IEnumerator Count()
    {
        while (true)
        {
            if (Hunt is { } hunt)
            {
                var left = hunt.NextWordAt - TimeManager.Instance.GameTime;
                // More than a day is left when the clock was set back.
                if (left < TimeSpan.Zero || left > TimeSpan.FromDays(1))
                {
                    hunt.GenenateNewCycleIfNeeded();
                    Refresh();
                }
                time.Say(Words.Of("WordHunt.Next", GlobalService.Instance.GetTimeText(left)));
            }
            yield return Wait.RealSeconds(1);
        }
    }

    private void ShowWord(WordHuntManager hunt)
    {
        foreach (var old in letters.Node.Children.ToArray()) old.Destroy();
        var (word, missing) = (hunt.GetFullWord(), hunt.GetLettersToCollect().positions);
        var step = Math.Min(LetterSize + 12, 940f / Math.Max(1, word.Length));
        for (var i = 0; i < word.Length; i++)
        {
            var isFound = !missing.Contains(i);
            var tile = letters.AddBox("Letter" + i).PlaceMiddle(Anchor.Middle, (i - (word.Length - 1) / 2f) * step, 0, step - 12, Math.Min(LetterSize, step + 8));
            tile.AddArt(isFound ? "ui/card-selected" : "ui/field");
            tile.AddBox("Text").Fill().AddLabel(word[i].ToString(), TypeScale.Headline.Centred() with { Wrap = false }, isFound ? Palette.Gold : Palette.QuietText.WithAlpha(0.35f));
        }
    }
}

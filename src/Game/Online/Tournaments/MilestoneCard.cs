/*
 * Shows the tournament stars as a bar towards the next chest not yet taken, and makes the chest
 * breathe when it can be opened. The card does not watch the profile: its owner calls Show after
 * rewards have loaded or a chest was claimed.
 */
using System.Numerics;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Online;

/// <summary>The stars that the player has won in the tournament, on the way to the next chest. A full one opens with a tap.</summary>
public sealed class MilestoneCard : TapPart
{
    private static readonly string[] chests = ["items/chest-blue", "items/chest", "items/chest-gold"];

    private Label text = null!;
    private Progress progress = null!;
    private Image chest = null!;

    protected internal override Vector2 NaturalSize => new(1000, 156);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        Box.AddBox("Star").PlaceMiddle(Anchor.Left, 86, 0, 84, 84).AddArt("stars/star");
        text = Box.AddBox("Text").Fill(168, 78, 180, 16).AddLine("", TypeScale.Text.Bold());
        progress = Box.AddPart<Progress>();
        progress.Box.Fill(168, 28, 180, 88);
        chest = Box.AddBox("Chest").PlaceMiddle(Anchor.Right, -88, 0, 132, 132).AddArt(chests[0]);
        TakeTaps();
    }

    public void Show()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var (milestones, claimed) = (Tournaments.personalRewards, profile.claimedPersonalReward);
        // The milestones are empty until the rewards have loaded, and the index below needs at
        // least one.
        if (milestones.Length == 0)
        {
            text.Say("Tour.Stars");
            progress.ShowPart(0);
            return;
        }
        var isDone = claimed >= milestones.Length;
        // The count of chests taken is also the index of the next one. With three milestones all
        // taken, 3 is held at index 2, so the bar keeps the last goal.
        var goal = milestones[Math.Min(claimed, milestones.Length - 1)].totalStar;
        text.Say(isDone ? "Tour.Stars.Done" : Tournaments.HasClaimable ? "Tour.Stars.Open" : "Tour.Stars");
        // Stars beyond the goal are cut: 42 of 30 shows as 30 of 30.
        progress.Show(Math.Min(profile.crownsTournament, goal), goal);
        chest.ShowIcon(isDone ? "items/chest-open" : chests[Math.Min(claimed, chests.Length - 1)]);
        if (Tournaments.HasClaimable) chest.Node.Breathe();
        chest.Box.ShowBadge(Tournaments.HasClaimable ? null : 0);
    }
}

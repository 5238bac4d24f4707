/*
 * Lays out a progress bar 600 wide and checks that its count is at least as wide as its label
 * prefers, while track and count together stay below 600.
 */
using Game.Kit;
using Game.Tests.Gameplay;
using Stage.Ui;

namespace Game.Tests.Ui;

/// <summary>What a player gathers in a year still has room.</summary>
public sealed class LongNumberTests
{
    [Theory]
    [InlineData(3, 10)]
    [InlineData(4_000, 5_000)]
    [InlineData(98_500, 100_000)]
    public void A_count_is_shown_whole_beside_its_track(int reached, int goal)
    {
        using var rig = new SceneRig();
        var progress = Stage.Nodes.SceneTree.KeptScene.Add("Page").AddBox("Card").AddPart<Progress>().Wide(600).Show(reached, goal);
        // The widths are read only after a tenth of a second of frames.
        rig.Seconds(0.1);
        var (track, count) = (progress.Node.FindBelow("Track")!.Box(), progress.Node.FindBelow("Count")!);
        count.Box().Width.ShouldBeGreaterThanOrEqualTo(count.Get<Label>()!.PreferredSize.X);
        (track.Width + count.Box().Width).ShouldBeLessThan(600);
    }
}

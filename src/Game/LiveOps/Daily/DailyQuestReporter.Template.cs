using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.LiveOps;

public sealed partial class DailyQuestReporter
{
    /// <param name="view">Travels with the camera.</param>
    public static DailyQuestReporter Build(Node view, Vector2 place)
    {
        // Its places are measured in pixels.
        var node = new Node("DailyQuest", view) { LocalPosition = new Vector3(place, 0), LocalScale = new Vector2(0.01f) };
        var reporter = node.Add<DailyQuestReporter>();
        var banner = reporter.questCompletedAnim = new Node("Done", node) { IsOn = false };
        var body = new Node("Body", banner) { LocalScale = new Vector2(100) };
        var plate = body.AddPlate(new Vector2(4.6f, 0.68f), Palette.Mint, LaneOrder.Veil + 18);
        var text = new Node("Text", body).Add<WorldText>(static it =>
        {
            it.Text = Localization.Get("DailyQuest.Done");
            it.Style = it.Style with { Size = 36, SmallestSize = 22, Weight = FontWeight.Bold };
            it.Size = new Vector2(4.2f, 0.6f);
            it.Colour = Palette.NightBlue;
            it.Order = LaneOrder.Veil + 19;
        });
        banner.Add<MotionPlayer>().AddMotion(new Motion(HitWords.Show)
            .Track((_, size) => body.LocalScale = new Vector2(100 * size), (0, 0.6f), (0.14f, 1.08f), (0.24f, 1))
            .Track((_, alpha) => plate.Alpha = text.Alpha = alpha, (0, 0), (0.1f, 1), (2.6f, 1), (3, 0)));
        banner.Add<PlaysWhenShown>();
        return reporter;
    }
}

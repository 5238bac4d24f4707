using System.Numerics;
using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.Scene;

// The revive tile with the next score to beat, and the question of the endless mode.
public static partial class GamePlayScene
{
    private static void BuildRevive(Node root, GamePlaySceneController scene)
    {
        scene.reviveParent = new Node("Revive", root) { IsOn = false };
        scene.tileBG = new Node("Shade", scene.reviveParent);
        scene.tileBG.Add<SpriteRenderer>(static shade =>
            (shade.Sprite, shade.Order, shade.Colour) = (Art.Sprite("ui/dim"), LaneOrder.Hits + 40, Tint.White.WithAlpha(0.7f)));
        scene.reviveTile = Templates.Create(nameof(ReviveTile), scene.reviveParent).Get<ReviveTile>();
        scene.tileBG.Add<BoxCollider>(static area => area.Size = area.Node.Get<SpriteRenderer>()!.Size);
        scene.tileBG.Add<ReviveBackground>(around => around.Tile = scene.reviveTile!);
        scene.reviveTileOnlyForVIP = Templates.Create(nameof(ReviveTile), scene.reviveParent).Get<ReviveTile>();
        scene.reviveTileOnlyForVIP!.Node.IsOn = false;
        BuildNextRank(scene);
        BuildEndless(root, scene);
    }

    private static void BuildNextRank(GamePlaySceneController scene)
    {
        var canvas = new Node("NextRank", scene.reviveParent).Add<Canvas>();
        canvas.Order = ReviveOrder;
        scene.nextRankCanvas = canvas.Node;
        scene.nextRankCanvas.IsOn = false;
        scene.tournamentBadges = [.. Enumerable.Range(1, 5).Select(static place => Art.Sprite($"ranks/{place}"))];
        (scene.leaderboardRankIcon, scene.highscoreIcon) = (Art.Sprite("ranks/leaderboard"), Art.Sprite("ranks/highscore"));

        var panel = canvas.Node.AddBox("Panel").PlaceMiddle(Anchor.Middle, 0, 420, 640, 300);
        panel.AddArt("ui/glass");
        scene.nextRankImage = panel.AddBox("Icon").PlaceMiddle(Anchor.Left, 130, 0, 180, 180).AddArt("ranks/highscore");
        scene.nextRankImage.PreserveAspect = true;
        var number = TypeScale.Title with { Align = TextAlign.Center, Wrap = false };
        scene.textTournamentRank = scene.nextRankImage.Box.AddBox("Rank").Fill().AddLabel("", number);
        scene.textLeaderboardRank = scene.nextRankImage.Box.AddBox("Place").Fill().AddLabel("", number);
        scene.textMilestone = panel.AddBox("Text").Fill(250, 150, 30, 60).AddLabel("", TypeScale.Text with { SmallestSize = TypeScale.Smallest, Wrap = false }, Palette.QuietText);
        scene.textNextScore = panel.AddBox("Score").Fill(250, 60, 30, 150).AddLabel("", TypeScale.Headline with { EvenDigits = true, SmallestSize = 36, Wrap = false });
    }

    private static void BuildEndless(Node root, GamePlaySceneController scene)
    {
        var canvas = new Node("Endless", root) { IsOn = false }.Add<Canvas>();
        canvas.Order = EndlessOrder;
        var question = canvas.Node.Add<UIEndLessModePopup>();
        scene.uiEndLessModePopup = question;
        canvas.Node.AddBox("Dim").Fill().AddArt("ui/dim").IsTarget = true;
        canvas.Node.AddBox("Words").PlaceMiddle(Anchor.Middle, 0, 420, 700, 160).AddArt("words/endless").PreserveAspect = true;
        question.countdownText = canvas.Node.AddBox("Seconds").PlaceMiddle(Anchor.Middle, 0, 160, 300, 260)
            .AddLabel("4", TypeScale.Headline with { Size = 220, Align = TextAlign.Center, Wrap = false });
        var buttons = canvas.Node.AddBox("Buttons").PlaceMiddle(Anchor.Middle, 0, -480, 900, 124);
        question.panelButton = buttons.Node;
        var stop = buttons.AddPart<ActionButton>("Stop").Show("365").OnClick(question.OnCancel);
        var play = buttons.AddPart<ActionButton>("Play").Show("366", ButtonLook.Primary).OnClick(question.OnPlay);
        buttons.Row(Anchor.Middle, 0, new Vector2(420, ActionButton.Height), 32, stop.Box, play.Box);
    }
}

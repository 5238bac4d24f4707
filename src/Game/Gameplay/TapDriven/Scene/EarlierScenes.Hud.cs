/*
 * Builds the display over the lanes and hands each part to the game or the field, which keep it up
 * to date. BuildHud hangs everything under the camera's node, so it keeps its place on the screen
 * while the camera moves, and the camera therefore has to exist first. It ends with BuildInfo,
 * which adds the card with the song, its results and the choice of tiles.
 */
using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Kit;
using Game.LiveOps;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

// What tells the player how the song goes.
internal static partial class EarlierScenes
{
    /// <summary>
    /// Heights in world units above the middle of the camera.
    /// </summary>
    private const float StarsAt = 8.6f, ScoreAt = 7.4f, EndlessAt = 5.4f, QuestAt = 4.4f;

    private static void BuildHud(Node view, TapDrivenGame game, TapDrivenField field)
    {
        var hud = new Node("Hud", view);
        var bar = new Node("StarBar", hud) { LocalPosition = new Vector3(0, StarsAt, 0) };
        game.wayToStars = StarCrownBar.BuildSlider(bar);
        // The game gets only the lit pictures, which start off; the unlit ones stay on beneath
        // them.
        game.starList = Marks(bar, "stars/star", "stars/star-off");
        // The crowns stand in the same three places as the stars and bring no unlit picture of
        // their own.
        game.crownList = Marks(bar, "stars/crown", null);
        game.animScoreDisplay = SpriteNumberGeneric.Build(hud, new Vector2(0, ScoreAt));
        // The plain number display sits below the animated node, so it is looked up there instead
        // of being built a second time.
        game.scoreDisplay = game.animScoreDisplay.Node.GetBelow<SpriteNumberGeneric>();
        game.endLessIcon = hud.Picture("Endless", "words/endless", LaneOrder.Tiles - 10).Node;
        (game.endLessIcon.LocalPosition, game.endLessIcon.IsOn) = (new Vector3(0, EndlessAt, 0), false);
        game.questFinishIcon = DailyQuestReporter.Build(hud, new Vector2(0, QuestAt));
        field.nextFriend = ProgressScoreInGame.Build(hud, new Vector2(4.3f, 7.3f));
        field.words = PerfectControl.Build(view);
        BuildInfo(hud, game);
    }

    /// <returns>The lit ones, in their places.</returns>
    private static Node[] Marks(Node bar, string art, string? unlit) => [.. Enumerable.Range(0, 3).Select(i =>
    {
        var place = new Node($"{art}{i + 1}", bar) { LocalPosition = StarCrownBar.PlaceOf(i), LocalScale = new Vector2(StarCrownBar.MarkScale) };
        if (unlit != null) place.Picture("Unlit", unlit, LaneOrder.Veil + 3);
        // One step above the unlit picture, so that it covers it once it is turned on.
        var lit = place.Picture("Lit", art, LaneOrder.Veil + 4).Node;
        lit.IsOn = false;
        return lit;
    })];

    /// <summary>The song and its best result, until it begins.</summary>
    private static void BuildInfo(Node hud, TapDrivenGame game)
    {
        var canvas = new Node("Info", hud).Add<Canvas>();
        canvas.Order = GamePlayScene.StartOrder;
        // The game holds the whole canvas, so turning this node off takes the card, the listening
        // button and the choice of tiles with it.
        game.tilesContainer = canvas.Node;
        var card = canvas.Node.AddBox("Card").PlaceMiddle(Anchor.Middle, 0, 550, 760, 230);
        card.AddArt("ui/glass");
        card.AddBox("Listen").PlaceMiddle(Anchor.Right, -78, 0, 96, 96).AddRoundButton("headphones", game.PlayAutoGame);
        game.infoTile = card.Node.Add<InfoTile>(info =>
        {
            info.lbSongTitle = card.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, 46, 520, 70)
                .AddLabel("", TypeScale.Title with { Align = TextAlign.Center, Wrap = false, Rich = false, SmallestSize = TypeScale.Smallest });
            // The title may not wrap, so one that is still too long at the smallest size is cut
            // short.
            info.lbSongTitle.Overflow = TextOverflow.Shorten;
            info.lbHighScore = Line(card, "Best", -44);
            // These two lines stand almost where the title and the best score do (40 beside 46,
            // -40 beside -44), so the two pairs are readable only in turn. Keep that in mind when
            // moving one of them.
            info.lbYourScore = Line(card, "Own", 40);
            info.lbWorldScore = Line(card, "World", -40);
            info.chooseTiles = BuildChoice(card);
        });
    }

    /// <summary>The usual notes, or those of the theme.</summary>
    private static Node BuildChoice(Box card)
    {
        var choice = card.AddBox("Tiles").PlaceMiddle(Anchor.Bottom, 0, -100, 420, 164);
        // The choice starts hidden, and its node goes to InfoTile so that it can be turned on.
        choice.Node.IsOn = false;
        choice.With<ChooseTiles>(tiles =>
        {
            (tiles.toogleCurrent, _) = Option("Usual", "tiles/short", -100);
            (tiles.toogleThems, tiles.themeImg) = Option("Theme", "tiles/short-aqua", 100);
            var group = choice.Node.Add<ToggleGroup>();
            // The shared group makes the two exclude each other: choosing one lets go of the
            // other.
            tiles.toogleCurrent.Group = tiles.toogleThems.Group = group;
        });
        return choice.Node;

        (Toggle, Image) Option(string name, string art, float x)
        {
            var box = choice.AddBox(name).PlaceMiddle(Anchor.Middle, x, 0, 150, 164);
            // The card's picture is what takes the press for the whole option.
            box.AddArt("ui/card").IsTarget = true;
            var mark = box.AddBox("Chosen").Fill().AddArt("ui/card-selected").Node;
            var picture = box.AddBox("Tile").PlaceMiddle(Anchor.Middle, 0, 0, 66, 136).AddArt(art);
            var toggle = box.Node.Add<Toggle>();
            toggle.OnMark = mark;
            // The picture is returned along with the toggle because the theme's option has to show
            // that theme's own tile; the usual one is dropped by the caller.
            return (toggle, picture);
        }
    }

    private static Label Line(Box card, string name, float y) =>
        card.AddBox(name).PlaceMiddle(Anchor.Middle, 0, y, 520, 56).AddLabel("", TypeScale.Text.Centred().Number());
}

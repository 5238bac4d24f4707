using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

// What tells the player during the song how it goes: score, stars, precision, friends.
public static partial class GamePlayScene
{
    /// <summary>Stands below the camera and travels with it.</summary>
    internal static ProgessFriendPointInTile BuildHud(GamePlayCore engine)
    {
        var view = new Node("Hud", engine.cam!.Node);
        var stars = StarCrownBar.Build(view, new Vector2(0, 8.6f));
        if (engine.Node.GetBelow<StarCrown3DController>() is { } flight)
        {
            // Between the score and the words for hits.
            flight.Node.LocalPosition = new Vector3(0, 5.2f, 0);
            flight.listTargetSprite = stars.StarPoints.ConvertAll(static mark => mark.Node);
        }
        engine.Get<IncreaseScoreInGame>()!.animScoreDisplay = SpriteNumberGeneric.Build(view, new Vector2(0, 7.4f));
        EffectGamePlayController.Build(view, engine.Node.GetBelow<PerfectControl>());
        DailyQuestReporter.Build(view, new Vector2(0, 6.3f)).RegisterEvents();
        var friends = new Node("Friends", view).Add<ProgessFriendPointInTile>();
        friends.avatarDefault = PreparedPicture.Round(Art.Sprite("avatar/avatar_default"));
        friends.bestScore = Art.Sprite("ranks/highscore");
        friends.bannerFriend = ProgressScoreInGame.Build(view, new Vector2(4.3f, 7.3f));
        return friends;
    }
}

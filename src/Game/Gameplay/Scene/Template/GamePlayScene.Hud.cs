using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

// What tells the player during the song how it goes: score, stars, precision. Features hang theirs into it when the scene is built.
public static partial class GamePlayScene
{
    /// <summary>Stands below the camera and travels with it.</summary>
    /// <param name="starsAt">How far above the middle the stars stand, as the score.</param>
    internal static Node BuildHud(GamePlayCore engine, float starsAt = 8.6f, float scoreAt = 7.4f)
    {
        var view = new Node("Hud", engine.cam!.Node);
        var stars = StarCrownBar.Build(view, new Vector2(0, starsAt));
        if (engine.Node.GetBelow<StarCrown3DController>() is { } flight)
        {
            // Between the score and the words for hits.
            flight.Node.LocalPosition = new Vector3(0, 5.2f, 0);
            flight.listTargetSprite = stars.StarPoints.ConvertAll(static mark => mark.Node);
        }
        engine.Get<IncreaseScoreInGame>()!.animScoreDisplay = SpriteNumberGeneric.Build(view, new Vector2(0, scoreAt));
        EffectGamePlayController.Build(view, engine.Node.GetBelow<PerfectControl>());
        return view;
    }
}

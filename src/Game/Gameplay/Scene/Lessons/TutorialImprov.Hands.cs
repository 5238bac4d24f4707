using System.Numerics;
using Game.Analytics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// A hand points at the tiles that were missed, before the first song goes on by itself.
public partial class TutorialImprov
{
    private const float TallScreen = 2, WideScreen = 1.5f;

    public Node _leftHand = null!, _rightHand = null!;
    /// <summary>Its parent is the panel around it.</summary>
    public Label _tutRevive = null!;

    // For ordinary, tall and wide screens.
    public float sizeNormal = 1, xNormal = 0.2f, yNormal = 1.7f;
    public float sizeIphoneX = 1.05f, xIphoneX = 0.2f, yIphoneX = 1.7f;
    public float sizeIpad = 0.9f, xIpad = 0.2f, yIpad = 1.6f;

    /// <summary>A hand shows what to tap.</summary>
    public bool IsPointing => _tutRevive.Node.Parent!.IsOn;

    /// <summary>Whether the tiles that were missed get a helping hand.</summary>
    public bool CheckShowHandTut()
    {
        if (GamePlayLoseLogic.Instance.GetDualLowestTile() is not { Count: > 0 } tiles) return false;
        var place = PlaceFor((float)Screen.Height / Screen.Width);
        _leftHand.LocalScale = _rightHand.LocalScale = new Vector2(place.Size);
        foreach (var tile in tiles)
        {
            var isRight = tile.lane >= 2;
            var hand = isRight ? _rightHand : _leftHand;
            hand.IsOn = true;
            hand.Position = tile.Node.Position + new Vector3(isRight ? place.X : -place.X, place.Y, 0);
        }
        _tutRevive.Text = Localization.Get(tiles.Count >= 3 ? "Lesson.Missed.More" : "Lesson.Missed");
        _tutRevive.Node.Parent!.IsOn = true;
        Count(REVIVE_SHOWN);
        return true;
    }

    public void OnAudioResume()
    {
        if (!IsPointing) return;
        Count(REVIVE_CLOSE);
        HideHint();
    }

    private void HideHint() =>
        _leftHand.IsOn = _rightHand.IsOn = _tutRevive.Node.Parent!.IsOn = false;

    /// <param name="shape">The screen's height for its width.</param>
    internal HandPlace PlaceFor(float shape) => shape switch
    {
        >= TallScreen => new HandPlace(sizeIphoneX, xIphoneX, yIphoneX),
        <= WideScreen => new HandPlace(sizeIpad, xIpad, yIpad),
        _ => new HandPlace(sizeNormal, xNormal, yNormal),
    };

    private static void Count(string name) =>
        AnalyticsHelper.SetAccummulatedCount(name, AnalyticsHelper.GetAccumulatedCount(name) + 1);
}

using System.Numerics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Shows an event's box where it was won, and how many there are.</summary>
public sealed class EventBoxInGameController : Component
{
    public List<BoxAnimation> listAnm = [];
    public MotionPlayer? showBoxCollected;
    public SpriteRenderer? text;

    /// <summary>Pictures of the counts.</summary>
    public List<Sprite> sps = [];

    public void PlayAnimation(Vector3 startPos)
    {
        if (listAnm.Count == 0) return;
        var box = listAnm.Find(static it => it.canPlay) ?? listAnm[0];
        box.Node.Position = startPos;
        box.PlayAnm();
        showBoxCollected?.Play("Show");
        var count = GlobalService.Instance.boxEventInGame;
        if (text != null && sps.Count > 1) text.Sprite = sps[count < sps.Count ? count : 1];
    }
}

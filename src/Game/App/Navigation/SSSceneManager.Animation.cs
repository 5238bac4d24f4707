using System.Collections;
using System.Numerics;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.App;

// Plays scenes in and out.
public partial class SSSceneManager
{
    private const float FarAway = 99999;

    /// <summary>Plays a scene's motion and calls back when it is over; at once for a scene without one.</summary>
    public IEnumerator IEPlayAnimation(string sceneName, AnimType animType, NoParamCallback callback)
    {
        var motion = GetRoot(sceneName)?.GetBelow<SSMotion>();
        if (motion == null || animType == AnimType.NO_ANIM)
        {
            if (motion != null)
                MoveAnimTransformPosition(motion, 0);
            callback();
            yield break;
        }

        Fault.Guard(motion, () => motion.Reset(animType));
        yield return null;
        var duration = 0f;
        if (motion.IsAlive())
            Fault.Guard(motion, () => duration = Play(motion, animType));
        yield return Pause(duration);
        yield return Wait.EndOfFrame;
        Fault.Guard(this, () => OnAnimationFinish(sceneName));
        callback();
    }

    /// <summary>Waits in real time, for scenes move while the game stands still.</summary>
    public IEnumerator Pause(float time)
    {
        var end = Time.RealNow + time;
        do
            yield return null;
        while (Time.RealNow < end);
    }

    /// <summary>Keeps a scene that has just loaded out of sight until it plays in.</summary>
    public void BringAnimationToVeryFar(Node root)
    {
        if (root.GetBelow<SSMotion>() is { } motion)
            MoveAnimTransformPosition(motion, FarAway);
    }

    public void MoveAnimTransformPosition(SSMotion motion, float x)
    {
        if (m_UIType == UIType.uGUI)
            motion.Box().Position = new Vector2(x, 0);
        else
            motion.Node.LocalPosition = new Vector3(x, 0, 0);
    }

    private static float Play(SSMotion motion, AnimType animType)
    {
        switch (animType)
        {
            case AnimType.SHOW:
                motion.PlayShow();
                return motion.TimeShow();
            case AnimType.SHOW_BACK:
                motion.PlayShowBack();
                return motion.TimeShowBack();
            case AnimType.HIDE:
                motion.PlayHide();
                return motion.TimeHide();
            default:
                motion.PlayHideBack();
                return motion.TimeHideBack();
        }
    }
}

using System.Collections;
using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// The beat plays, the dot runs, the player taps.
public sealed partial class SyncMusicPopup
{
    private const float ReturnSeconds = 0.2f;

    /// <summary>Left where the dot was at the last tap.</summary>
    public Box yellowLine = null!;
    /// <summary>The ends of the dot's run and its start, counted like the dot itself from the bar's left end.</summary>
    public Box leftPos = null!, rightPos = null!, startPos = null!;
    public Box runningPoint = null!;
    public Image yellowLineImg = null!, runningImg = null!;
    public Sequence? seq;
    public bool startMoving;
    /// <summary>Seconds of the beat track.</summary>
    public float time;
    /// <summary>Pixels a second, and of one round.</summary>
    public float speed, distance;
    public float witdhScrollbar;

    private bool isShown;
    private Routine? starting;

    /// <summary>The pad was struck: where the dot was at that very moment is the new delay.</summary>
    /// <param name="stamp">The moment of the press, on the clock that the sound is measured by.</param>
    public void OnClickPinkGround(long stamp)
    {
        if (!startMoving) return;
        var x = XAt(audioSource.Clock.At(stamp));
        yellowLine.Position = new Vector2(x, 0);
        seq?.Stop();
        seq = new Sequence(yellowLineImg);
        seq.Then(yellowLineImg.FadeTo(1, 0.035f)).Interval(1).Then(yellowLineImg.FadeTo(0, 1.25f)).RealTime();
        SetValue(minValue + x / witdhScrollbar * (maxValue - minValue));
    }

    public void OnChangeHideToggle(bool value) => runningImg.IsOn = !value;

    protected override void Update()
    {
        // By the sound and not by the frames, which may come late.
        if (startMoving) runningPoint.Position = new Vector2(XAt(audioSource.Clock.Now), 0);
    }

    protected override void Noticed(AppNotice notice)
    {
        switch (notice)
        {
            case AppNotice.Paused or AppNotice.FocusLost:
                starting?.Stop();
                if (startMoving) StopAudio();
                break;
            case AppNotice.Resumed or AppNotice.FocusGained when isShown && !startMoving:
                StartAudioIn(ReturnSeconds);
                break;
        }
    }

    private void MeasureRun()
    {
        time = (float)audioSource.Clip!.Length;
        runningPoint.Position = startPos.Position;
        distance = MathF.Abs(leftPos.Position.X) + MathF.Abs(rightPos.Position.X);
        witdhScrollbar = scrollbar.Box.Width;
        speed = distance / time;
    }

    /// <summary>Where the dot is at a moment of the beat track, which goes round and round.</summary>
    private float XAt(double heard)
    {
        var x = startPos.Position.X + (float)(heard % time) * speed;
        return x >= rightPos.Position.X ? x - rightPos.Position.X + leftPos.Position.X : Math.Max(x, leftPos.Position.X);
    }

    private void StartAudioIn(float seconds)
    {
        starting?.Stop();
        starting = Run(Start());

        IEnumerator Start()
        {
            yield return Wait.RealSeconds(seconds);
            runningPoint.Position = startPos.Position;
            audioSource.Play();
            startMoving = true;
        }
    }

    private void StopAudio()
    {
        starting?.Stop();
        startMoving = false;
        seq?.Stop();
        audioSource.Stop();
    }
}

using Stage.Motions;

namespace Game.App;

/// <summary>Plays motions made for the scene, in real time. Without one for the occasion it takes no time.</summary>
public sealed class SSAnimation : SSMotion
{
    private MotionPlayer? player;

    public Motion? m_ShowClip { get; set; }

    public Motion? m_HideClip { get; set; }

    public Motion? m_ShowBackClip { get; set; }

    public Motion? m_HideBackClip { get; set; }

    private MotionPlayer Player => player ??= Node.Add<MotionPlayer>(it => it.IsRealTime = true);

    public override void Reset(AnimType type)
    {
        // It waited out of sight, and its motions don't move it.
        if (SSSceneManager.Instance is { } stack) stack.MoveAnimTransformPosition(this, 0);
        if (ClipOf(type) is { } clip)
            Player.AddMotion(clip).Pose(clip.Name, 0);
    }

    public override float TimeShow() => m_ShowClip?.Length ?? 0;

    public override float TimeHide() => m_HideClip?.Length ?? 0;

    public override float TimeShowBack() => m_ShowBackClip?.Length ?? 0;

    public override float TimeHideBack() => m_HideBackClip?.Length ?? 0;

    public override void PlayShow() => Play(AnimType.SHOW);

    public override void PlayHide() => Play(AnimType.HIDE);

    public override void PlayShowBack() => Play(AnimType.SHOW_BACK);

    public override void PlayHideBack() => Play(AnimType.HIDE_BACK);

    protected override void Started()
    {
        if (SSSceneManager.Instance == null)
            PlayShow();
    }

    private void Play(AnimType type)
    {
        if (ClipOf(type) is { } clip)
            Player.AddMotion(clip).Play(clip.Name);
    }

    private Motion? ClipOf(AnimType type) => type switch
    {
        AnimType.SHOW => m_ShowClip,
        AnimType.SHOW_BACK => m_ShowBackClip,
        AnimType.HIDE => m_HideClip,
        AnimType.HIDE_BACK => m_HideBackClip,
        _ => null,
    };
}

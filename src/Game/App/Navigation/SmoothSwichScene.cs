using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.App;

/// <summary>Covers the screen while one scene gives way to another, in the colour of the pages, so that only what stands on them seems to change.</summary>
public sealed class SmoothSwichScene : MonoSingleton<SmoothSwichScene>
{
    /// <summary>Over everything, pop-ups included.</summary>
    private const int Order = 1000;

    private const float HopSeconds = 2;

    private Image? cover;
    private bool isShown;

    /// <summary>The old screen is leaving, or the new one has not come yet.</summary>
    public static bool IsCovering => IsInstanceValid() && Instance.isShown;

    /// <summary>The old screen is leaving and still to be seen.</summary>
    public static bool IsOldInSight => IsCovering && Instance.cover!.Alpha < 1;

    /// <param name="time">Seconds of the fade.</param>
    public static void Show(bool show, float time)
    {
        if (!show && !IsInstanceValid()) return;
        Instance.Fade(show, time);
    }

    /// <summary>Covers the screen, lets the scenes change behind it, and shows what came.</summary>
    public static void ShowFunc(Action change, float time = 0.2f)
    {
        Show(true, time);
        Tween.Call(time, change).RealTime().OnDone(() => Show(false, time));
    }

    /// <summary>Covers at once.</summary>
    public static void ShowNow(bool killTween = true)
    {
        var cover = Instance.cover!;
        Instance.isShown = true;
        if (killTween) Tween.Stop(cover);
        cover.Node.IsOn = true;
        cover.Alpha = 1;
    }

    /// <summary>Uncovers what has come.</summary>
    public static void Hide(float time, Action? callback = null)
    {
        Show(false, time);
        if (callback != null) Tween.Call(time, callback).RealTime();
    }

    /// <summary>Goes from one game to the next, with nothing left of the old one between them.</summary>
    public static void MoveToGamePlay() => Hop(Scenes.GamePlay, null);

    /// <summary>Makes the main menu anew, after the songs have changed.</summary>
    public static void ResetSongList() => Hop(Scenes.MergeSceneUI_3, nameof(Scenes.MergeSceneUI_3));

    private static void Hop(Scenes target, string? gone)
    {
        Show(true, 0.2f);
        SceneManager.Instance.OpenScene(Scenes.Empty, force: true);
        Tween.Call(1, () =>
        {
            if (gone != null) SSSceneManager.Instance?.DestroyScenesFrom(gone);
        }).RealTime();
        Tween.Call(HopSeconds, () => SceneManager.Instance.OpenScene(target, force: true)).RealTime();
    }

    /// <summary>Stands between two scenes, of which the old one is gone by then.</summary>
    [SceneTemplate(nameof(Scenes.Empty))]
    private static void Build(Node scene) =>
        new Node("Canvas", SSRoot.Build<SSController>(scene)).Add<Canvas>().Node.AddBox("Ground").Fill().With<Image>(static ground => ground.Colour = Palette.NightBlue);

    protected override void Created()
    {
        Node.Add<Canvas>(canvas => canvas.Order = Order);
        cover = Node.AddBox("Cover").Fill().With<Image>(image => image.Colour = Palette.NightBlue.WithAlpha(0));
        cover.Node.IsOn = false;
    }

    private void Fade(bool show, float time)
    {
        Tween.Stop(cover!);
        isShown = show;
        if (show) cover!.Node.IsOn = true;
        else if (!cover!.Node.IsOn) return;
        cover.FadeTo(show ? 1 : 0, time).RealTime().OnDone(() => cover.Node.IsOn = show);
    }
}

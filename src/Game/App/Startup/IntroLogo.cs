using System.Collections;
using Game.Services;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;

namespace Game.App;

/// <summary>Leaves the game's name in sight for a moment, while the main scene loads behind it.</summary>
public sealed class IntroLogo : Component
{
    private const float Seconds = 2.5f;

    /// <summary>Which kind of intro was shown, and for how long; a report may ask for it.</summary>
    private const string KindKey = "splashscreen_type", SecondsKey = "splashscreen_duration";

    protected override void Started() => Run(Show());

    private IEnumerator Show()
    {
        var began = Time.RealNow;
        Preferences.SetText(KindKey, "Image");
        ZelGDK.Init();
        yield return null;
        var main = SceneTree.Load(nameof(Scenes.ScenesManager));
        main.MayOpen = false;
        yield return Wait.Seconds(Seconds);
        Preferences.SetFloat(SecondsKey, (float)(Time.RealNow - began));
        while (main.Progress < 0.9f) yield return null;
        main.MayOpen = true;
        while (!main.IsDone) yield return null;
        SceneTree.Close(Node.Scene!);
    }

    [SceneTemplate(nameof(Scenes.IntroScene))]
    private static void Build(Node scene) => new Node(nameof(IntroLogo), scene).Add<IntroLogo>();
}

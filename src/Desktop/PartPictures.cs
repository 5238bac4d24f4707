using System.Collections;
using Game.App;
using Game.DevTools;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Desktop;

/// <summary>Opens the scene of parts and, where a folder is given, saves a picture of each page, scrolled to its start and to its end.</summary>
internal sealed class PartPictures : Component
{
    public string? Folder { get; set; }

    protected override void Started()
    {
        SceneTree.Load(PartsScene.Name, replaceOthers: true);
        if (SplashSceneUGUI.me is { } splash) splash.Node.IsOn = false;
        if (Folder != null) Run(TakeAll(Folder));
    }

    private static IEnumerator TakeAll(string folder)
    {
        Directory.CreateDirectory(folder);
        while (SceneTree.Find<PartsScene>() == null) yield return null;
        for (var page = 0; page < PartsScene.PageCount; page++)
        {
            SceneTree.Find<PartsScene>()!.Show(page);
            yield return Wait.Seconds(1.5f);
            Shot.Take(folder, $"parts-{page}");
            var scroll = SceneTree.FindAll<ScrollView>().Find(static view => view is { Vertical: true, Horizontal: false });
            if (scroll is not { End.Y: > 0 }) continue;
            scroll.JumpTo(scroll.End);
            yield return Wait.Seconds(0.3f);
            Shot.Take(folder, $"parts-{page}-end");
        }
        Loop.Quit();
    }
}

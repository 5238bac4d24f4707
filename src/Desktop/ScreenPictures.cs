using System.Collections;
using Game.App;
using Game.Core;
using Game.DevTools;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;

namespace Desktop;

/// <summary>Offers every screen in a list or, where a folder is given, saves a picture of each and ends.</summary>
internal sealed class ScreenPictures : Component
{
    public string? Folder { get; set; }

    /// <summary>They are shown in this language; without it in the player's.</summary>
    public string? Language { get; set; }

    protected override void Started()
    {
        if (Language != null) Localization.Language = Language;
        SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
        Run(Folder == null ? Offer() : TakeAll(Folder));
    }

    private static IEnumerator Offer()
    {
        yield return Wait.Seconds(2);
        SV_Root.Instance.LoadPopup(ScreenPicker.Name);
    }

    private static IEnumerator TakeAll(string folder)
    {
        Directory.CreateDirectory(folder);
        yield return Wait.Seconds(4);
        foreach (var name in ScreenSamples.Names)
        {
            ScreenSamples.Close();
            yield return Wait.Seconds(0.5f);
            try
            {
                ScreenSamples.Open(name);
            }
            catch (Exception problem)
            {
                Console.Error.WriteLine($"{name} does not open: {problem.Message}");
                continue;
            }
            yield return Wait.Seconds(1.6f);
            Shot.Take(folder, name);
        }
        Loop.Quit();
    }
}

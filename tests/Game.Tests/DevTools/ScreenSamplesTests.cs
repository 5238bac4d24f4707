using Game.App;
using Game.Core;
using Game.DevTools;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
using Stage;
using Stage.Nodes;

namespace Game.Tests.DevTools;

/// <summary>Everything in the list of screens opens over the menu and leaves it again.</summary>
public sealed class ScreenSamplesTests
{
    [Fact]
    public void Every_screen_opens_and_closes()
    {
        using var rig = new SceneRig();
        List<string> broken = [];
        var opened = "";
        void Hear(LogLine line)
        {
            if (line.Level == LogLevel.Exception) broken.Add($"{opened}: {line.Text}");
        }
        Log.Written += Hear;
        foreach (var name in ScreenSamples.Names)
        {
            opened = name;
            if (SceneTree.Find<UGUI_Home>() == null)
            {
                SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3);
                rig.Until(static () => SceneTree.Find<UGUI_Home>() != null, "home");
            }
            ScreenSamples.Open(name);
            rig.Seconds(0.4);
            ScreenSamples.Close();
            rig.Seconds(0.3);
        }
        Log.Written -= Hear;
        broken.ShouldBeEmpty();
    }
}

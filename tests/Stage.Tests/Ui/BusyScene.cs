using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tests.World;
using Stage.Ui;

namespace Stage.Tests.Ui;

/// <summary>All that the stage can show, at once: lanes, tiles and sparks behind a list of songs, and a dimmed layer with a hole.</summary>
public static class BusyScene
{
    /// <summary>Builds it and returns the node that scrolls the tiles.</summary>
    public static Node Build(Scene scene, Canvas canvas, bool onlyLatin)
    {
        var words = onlyLatin ? "Perfect!" : "Perfect! 완벽해요! शानदार! رائع!";
        var lanes = LanesScene.Build(scene, words + " <color=#ffc04a>+3</color>\n<size=40>with a <b>bold</b> word</size>");
        // Up where nothing covers them.
        SceneTree.FindNode("Sparks")!.LocalPosition = new Vector3(1.35f, 2, 0);
        var panel = canvas.Box.AddBox("Songs").Fill(90, 60, 90, 860);
        panel.With<Mask>(mask => mask.Radius = 60);
        SongsScene.Build(panel.AddBox("Screen").Fill(), 10_000, _ => { }, onlyLatin).JumpTo(1_000, 70);
        panel.Node.FindBelow("Screen")!.Get<Image>()!.Alpha = 0.8f;
        SongsScene.Dim(canvas, panel.Node.FindBelow("Shuffle")!).Colour = Tint.Black.WithAlpha(0.45f);
        return lanes;
    }
}

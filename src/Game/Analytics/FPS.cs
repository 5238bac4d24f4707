using System.Globalization;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Analytics;

/// <summary>Writes the length of a frame over everything, for developers.</summary>
public sealed class FPS : Component
{
    private const int Order = 4000;
    private const float Height = 1920 * 2 / 100;

    private static FPS? m_Instance;

    private Label label = null!;
    private float deltaTime;

    public static void SetVisible(bool visible)
    {
        if (visible && !m_Instance.IsAlive()) m_Instance = SceneTree.KeptScene.Add("FPS").Add<FPS>();
        if (m_Instance.IsAlive()) m_Instance!.Node.IsOn = visible;
    }

    protected override void Created()
    {
        Add<Canvas>().Order = Order;
        label = Node.AddBox("Text").FillTop(Height).With<Label>(static it =>
        {
            (it.Style, it.Colour, it.IsTarget) = (new TextStyle { Size = Height }, Tint.FromRgb(0xFF0000), false);
        });
    }

    protected override void Update()
    {
        deltaTime += (Time.RealDelta - deltaTime) * 0.1f;
        if (deltaTime > 0) label.Text = string.Create(CultureInfo.InvariantCulture, $"{deltaTime * 1000:0.0} ms ({1 / deltaTime:0} fps)");
    }
}

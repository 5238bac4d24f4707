using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

// Draws scenes in the order of their levels, with a dimming shield below each pop-up.
public partial class SSSceneManager
{
    /// <summary>Room for the cameras and canvases of one level.</summary>
    public const int DEPTH_DISTANCE = 10;

    /// <summary>The loading overlay's level. The shield below it and the one that blocks touches lie one and two lower.</summary>
    public const int SHIELD_TOP_INDEX = 9;

    private readonly List<Node> m_ListShield = [];
    private Node? m_ShieldTop;
    private Node? m_ShieldEmpty;
    private int m_ShieldEmptyCount;

    public Tint m_DefaultShieldColor { get; set; } = new(0, 0, 0, 0.25f);

    /// <summary>Whether touches are held off because something opens or closes.</summary>
    public bool IsBlocked => m_ShieldEmptyCount > 0;

    public bool IsShieldActive(int i) => i >= 0 && i < m_ListShield.Count && m_ListShield[i].IsOn;

    public void ShieldOn(int i) => ShieldOn(i, m_DefaultShieldColor);

    public void ShieldOn(int i, Tint colour)
    {
        if (i < 0)
            return;
        while (i >= m_ListShield.Count)
        {
            m_ListShield.Add(MakeShield(m_ListShield.Count));
            m_ListShield[^1].IsOn = false;
        }
        m_ListShield[i].IsOn = true;
        m_ListShield[i].GetBelow<Image>()!.Colour = colour;
    }

    /// <summary>Puts a shield below each scene pop-up that dims what lies behind it.</summary>
    internal void PlaceShields(List<Layer> layers)
    {
        foreach (var shield in m_ListShield)
            shield.IsOn = false;
        foreach (var layer in layers)
        {
            if (layer is { HasShield: true, IsShown: true })
                ShieldOn(layer.Level - 1);
        }
    }

    private void ShowEmptyShield()
    {
        m_ShieldEmpty ??= MakeShield(SHIELD_TOP_INDEX - 2);
        m_ShieldEmpty.GetBelow<Image>()!.Colour = Tint.Clear;
        m_ShieldEmpty.IsOn = true;
        m_ShieldEmptyCount++;
    }

    private void HideEmptyShield()
    {
        if (--m_ShieldEmptyCount == 0)
            m_ShieldEmpty!.IsOn = false;
    }

    private Node MakeShield(int i)
    {
        var shield = Templates.Create("uGUIShield");
        shield.Name = "Shield" + i;
        shield.Get<Canvas>()!.Order = DEPTH_DISTANCE * (i + 1);
        shield.SetParent(m_Shields);
        return shield;
    }

    [Template("uGUIShield")]
    private static void BuildShield(Node node)
    {
        node.Add<Canvas>();
        node.AddBox("Dim").Fill().With<Image>();
    }

    /// <summary>Places a scene at its level and gives its cameras and canvases their turn in the drawing order.</summary>
    private void Arrange(Node root, SSController? controller, float level, float depth, bool forced = false)
    {
        var order = (int)MathF.Round(DEPTH_DISTANCE * depth);
        var isSorted = forced || controller?.shouldChangeCanvasOrder != false;
        if (isSorted && root.Get<SSRoot>() is { } ssRoot)
        {
            var next = order;
            foreach (var camera in ssRoot.cameras.Where(camera => camera.IsAlive()).OrderBy(camera => camera.Depth).ToArray())
            {
                camera.Depth = ++next;
                camera.ClearColour = depth == 0 ? ssRoot.AllCameraClearFlags.GetValueOrDefault(camera) : null;
            }
        }
        if (controller?.OverrideCamDepth is { } fixedDepth)
            fixedDepth.cam.Depth = fixedDepth.depth;

        if (controller != null && controller.DefaultPosition != Vector3.Zero)
            root.LocalPosition = new Vector3(level * m_SceneDistance, controller.DefaultPosition.Y, 0);
        else
            root.LocalPosition = m_UIType == UIType.nGUI ? new Vector3(level * m_SceneDistance, m_SceneDistance, 0) : Vector3.Zero;

        if (isSorted)
            SortCanvases(root, order);
    }

    /// <summary>Numbers the canvases from a node down in their order. Those that stand in the world have their place among its things.</summary>
    internal static void SortCanvases(Node root, int order)
    {
        foreach (var canvas in root.GetAllBelow<Canvas>().Where(canvas => canvas.Place != CanvasPlace.World).OrderBy(canvas => canvas.Order))
            canvas.Order = ++order;
    }
}

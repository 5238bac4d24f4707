using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Fades, disables or opens to presses everything from its node down.</summary>
public sealed class Group : Component
{
    /// <summary>Multiplies the opacity of all that is drawn below.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Off, the controls below show that they are disabled and answer no press.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off, presses fall through everything below to what lies behind.</summary>
    public bool BlocksPresses { get; set; } = true;

    /// <summary>Whether all groups from this node upwards let their controls work.</summary>
    internal static bool Allows(Node? node)
    {
        for (; node != null; node = node.Parent)
        {
            foreach (var component in node.AllComponents)
            {
                if (component is Group { Interactable: false, IsLive: true })
                    return false;
            }
        }
        return true;
    }

    /// <summary>The opacity that all groups above a node leave it.</summary>
    internal static float AlphaAbove(Node? node)
    {
        var alpha = 1f;
        for (; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is Group { IsLive: true } group)
                    alpha *= group.Alpha;
            }
        }
        return alpha;
    }
}

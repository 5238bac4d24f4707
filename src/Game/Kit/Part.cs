using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>
/// A piece that screens are made of. It lays itself out; <c>Show</c> tells it what to show, as often as that changes:
/// <code>page.Content.AddPart&lt;Row&gt;().Show("Settings.Language", icon: "globe", value: "English").OnClick(ChooseLanguage);</code>
/// </summary>
public abstract class Part : Component
{
    private Box? box;

    public Box Box => box is { IsDestroyed: false } && box.Node == Node ? box : box = Node.Box();

    /// <summary>The size it is made for. In a stack it becomes as wide as the stack.</summary>
    protected internal abstract Vector2 NaturalSize { get; }

    /// <summary>Builds what it consists of, before it is first seen.</summary>
    protected internal abstract void Lay();
}

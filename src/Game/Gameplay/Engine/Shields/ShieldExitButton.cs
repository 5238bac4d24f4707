using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Leaves the song, beside the shields.</summary>
public sealed class ShieldExitButton : Component, IPointerDown, IPointerUp, IPointerClick
{
    private const float Pressed = 0.95f, Off = 0.35f;

    private bool isInteractable = true;

    public Action? OnClick;
    public SpriteRenderer disc = null!, icon = null!;

    public bool IsInteractable
    {
        get => isInteractable;
        set
        {
            isInteractable = value;
            disc.Alpha = icon.Alpha = value ? 1 : Off;
        }
    }

    public void PointerDown(in Pointer pointer)
    {
        if (isInteractable) Node.LocalScale = new Vector2(Pressed);
    }

    public void PointerUp(in Pointer pointer) => Node.LocalScale = Vector2.One;

    public void PointerClick(in Pointer pointer)
    {
        if (isInteractable) OnClick?.Invoke();
    }

    internal static ShieldExitButton Build(Node node)
    {
        var button = node.Add<ShieldExitButton>();
        button.disc = Picture("ui/disc", 0.72f, 20);
        button.icon = Picture("icons/close", 0.42f, 21);
        node.Add<BoxCollider>(static it =>
        {
            it.Size = new Vector2(1.2f);
            it.Priority = 100;
        });
        return button;

        SpriteRenderer Picture(string art, float scale, int order) => new Node(art, node) { LocalScale = new Vector2(scale) }.Add<SpriteRenderer>(it =>
        {
            it.Sprite = Art.Sprite(art);
            it.Order = LaneOrder.Veil + order;
        });
    }
}

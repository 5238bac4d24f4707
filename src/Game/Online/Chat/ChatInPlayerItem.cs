using System.Numerics;
using Game.Kit;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>What a player has just said, over their place.</summary>
public sealed class ChatInPlayerItem : Component
{
    private const float maxWidth = 233, addMoreBoder = 34, Above = 16, StaySeconds = 4, FaceSide = 52;

    /// <summary>Three lines. Over the first row of a room there is no place for more; the chat has the whole text.</summary>
    private const float MostHigh = 160;

    private static readonly Vector2 limmitImgSize = new(120, 68);

    private SaidLine lbContent = null!;
    private Group group = null!;

    public static ChatInPlayerItem Build(Box seat) => seat.AddBox("Said").With<ChatInPlayerItem>(bubble =>
    {
        var box = bubble.Box();
        box.AddArt("ui/tooltip-body");
        box.AddBox("Tip").PlaceMiddle(Anchor.Bottom, 0, -12, 48, 32).AddArt("ui/tooltip-tip");
        bubble.lbContent = SaidLine.Build(box.AddBox("Text").Fill(addMoreBoder / 2, 0, addMoreBoder / 2, 0), TypeScale.Small.Centred(), Palette.Panel, FaceSide);
        bubble.group = box.With<Group>(static all => all.BlocksPresses = false);
        bubble.Node.IsOn = false;
    });

    public void InitChatShow(string content)
    {
        lbContent.Say(content);
        Node.IsOn = true;
        SetLayOut();
        Tween.Stop(this);
        Tween.Stop(group);
        this.Box().Enter();
        Tween.Call(StaySeconds, () => this.Box().Leave(), this).RealTime();
    }

    public void Hide()
    {
        Tween.Stop(this);
        Node.IsOn = false;
    }

    /// <summary>As wide as the words, which wrap where there are many. Its foot stays over the player.</summary>
    private void SetLayOut()
    {
        var size = Vector2.Max(lbContent.SizeWithin(maxWidth) + new Vector2(addMoreBoder), limmitImgSize);
        size.Y = Math.Min(size.Y, MostHigh);
        this.Box().PlaceMiddle(Anchor.Top, 0, Above + size.Y / 2, size.X, size.Y);
    }
}

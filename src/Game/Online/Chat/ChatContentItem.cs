using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Online;

/// <summary>A line of the chat: one's own at the right, others' at the left with who said it.</summary>
public sealed class ChatContentItem : Part
{
    private const float maxWidth = 640, Around = 24, AvatarSide = 72, NameHeight = 36, FaceSide = 84;

    private Box bubble = null!;
    private SaidLine content = null!;
    private Label userChatName = null!;
    private Portrait avatar = null!;

    protected internal override Vector2 NaturalSize => new(920, 92);

    protected internal override void Lay()
    {
        avatar = Box.AddPart<Portrait>().Wide(AvatarSide).At(Anchor.TopLeft, AvatarSide / 2, -AvatarSide / 2);
        userChatName = Box.AddBox("Name").FillTop(NameHeight, 0, AvatarSide + 28, 0).AddLine("", TypeScale.Small with { Size = TypeScale.Smallest }, Palette.QuietText);
        bubble = Box.AddBox("Bubble");
        bubble.AddPlain(Tint.White, Palette.Radius);
        content = SaidLine.Build(bubble.AddBox("Text").Fill(Around, 0, Around, 0), TypeScale.Small, Palette.Text, FaceSide);
    }

    public ChatContentItem AddChat(string meSid, ServerPlayerView playerView, string said)
    {
        var isOwn = playerView.sid == meSid;
        (avatar.Node.IsOn, userChatName.Node.IsOn) = (!isOwn, !isOwn);
        avatar.Show(playerView.Picture());
        userChatName.Say(Words.Plain(playerView.ShownName()));
        content.Say(said);
        bubble.Get<Image>()!.Colour = isOwn ? Palette.Violet : Palette.PanelLight;
        SetLayOut(isOwn);
        return this;
    }

    /// <summary>As wide as the words, which wrap where there are many.</summary>
    private void SetLayOut(bool isOwn)
    {
        var size = content.SizeWithin(maxWidth) + new Vector2(2 * Around, Around);
        var down = isOwn ? 0 : NameHeight;
        bubble.PlaceMiddle(isOwn ? Anchor.TopRight : Anchor.TopLeft, isOwn ? -size.X / 2 : AvatarSide + 16 + size.X / 2, -down - size.Y / 2, size.X, size.Y);
        Box.Height = Math.Max(down + size.Y, isOwn ? 0 : AvatarSide);
    }
}

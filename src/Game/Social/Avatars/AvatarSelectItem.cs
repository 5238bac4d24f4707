using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Social;

/// <summary>An avatar to choose: with a tick when it is chosen, and a lock while it is not to be had.</summary>
public sealed class AvatarSelectItem : Part
{
    private Portrait avatar = null!;
    private Image face = null!, check = null!, lockedIcon = null!;

    public event Action<AvatarSelectItem>? OnClick;

    public string AvatarId { get; private set; } = "";

    public bool IsSelected { get; private set; }

    public UnlockType UnlockType { get; private set; }

    protected internal override Vector2 NaturalSize => new(172, 188);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        avatar = Box.AddPart<Portrait>().Wide(136).At(Anchor.Middle, 0, 0);
        lockedIcon = Box.AddBox("Lock").PlaceMiddle(Anchor.Middle, 0, 0, 56, 56).AddArt("icons/lock");
        check = Box.AddBox("Check").PlaceMiddle(Anchor.BottomRight, -28, 28, 48, 48).AddArt("icons/check", Palette.Mint);
        Box.Tappable(() => OnClick?.Invoke(this));
    }

    /// <param name="art">Where the picture is not that of the profile's avatars.</param>
    public void Show(string id, UnlockType unlock, bool isSelected, string? art = null)
    {
        (AvatarId, UnlockType, IsSelected) = (id, unlock, isSelected);
        var isLocked = unlock == UnlockType.RewardedAd;
        face.Sprite = Art.Sprite(isSelected ? "ui/card-selected" : "ui/card");
        avatar.Show(art ?? "avatar/" + id);
        avatar.Box.With<Group>(group => group.Alpha = isLocked ? 0.45f : 1);
        lockedIcon.Node.IsOn = isLocked;
        check.Node.IsOn = isSelected && !isLocked;
    }
}

using System.Numerics;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>The card of one campaign.</summary>
public sealed class IngamePopupItem : Part
{
    public const float Width = 800, Height = 1040;

    private const float PictureHeight = 420;

    private Image picture = null!;
    private Label title = null!, content = null!;
    private ActionButton confirm = null!;
    private Box close = null!;

    /// <summary>The card is done; true when one of its buttons led elsewhere.</summary>
    public Action<bool>? OnPopupClose { get; set; }

    public IngamePopup popupData { get; private set; } = new();

    protected internal override Vector2 NaturalSize => new(Width, Height);

    protected internal override void Lay()
    {
        Box.Card();
        picture = Box.AddBox("Picture").FillTop(PictureHeight, 28, 28, 28).AddCover("playlists/music-wide");
        title = Box.AddBox("Title").FillTop(130, PictureHeight + 56, Space.InPanel, Space.InPanel).AddWords("", TypeScale.Title.Centred());
        content = Box.AddBox("Content").FillTop(200, PictureHeight + 196, Space.InPanel, Space.InPanel).AddWords("", TypeScale.Text.Centred(), Palette.QuietText);
        confirm = Box.AddPart<ActionButton>("Confirm").At(Anchor.Bottom, 0, 112).Wide(Width - 2 * Space.InPanel).OnClick(ButtonConfirm_OnClick);
        close = Box.AddBox("Close").PlaceMiddle(Anchor.TopRight, -76, -76, 88, 88);
        close.AddRoundButton("close", ButtonClose_OnClick);
    }

    public IngamePopupItem Show(IngamePopup campaign)
    {
        popupData = campaign;
        picture.ShowPicture(campaign.backgroundImageUrl, "playlists/music-wide");
        title.Say(campaign.title);
        content.Say(campaign.content);
        confirm.Node.IsOn = campaign.showConfirmButton;
        confirm.Show(campaign.buttonConfirmText.Length > 0 ? campaign.buttonConfirmText : "Party.Go", ButtonLook.Primary);
        // A card without any button could not be left.
        close.Node.IsOn = campaign.showCloseButton || !campaign.showConfirmButton;
        return this;
    }

    public void ButtonConfirm_OnClick() => OnPopupClose?.Invoke(ExecuteAction(popupData.onConfirm, true));

    public void ButtonClose_OnClick()
    {
        CommunicationEventTracking.LogIgPopupClose(popupData.popupId);
        OnPopupClose?.Invoke(ExecuteAction(popupData.onClose, false));
    }

    /// <returns>Whether the document made an action.</returns>
    private bool ExecuteAction(string actionJson, bool isConfirm)
    {
        var (id, action) = (popupData.popupId, ActionSystem.GenerateAction(actionJson, ActionFrom.INGAME_POPUP));
        if (action == null && isConfirm) CommunicationEventTracking.LogIgPopupClick(id, "action_fail");
        if (!isConfirm) action?.Run(null, null);
        else action?.Run(() => CommunicationEventTracking.LogIgPopupClick(id, action.GetDescription()), () => CommunicationEventTracking.LogIgPopupClick(id, "action_fail"));
        return action != null;
    }
}

using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ads;

/// <summary>Says that a video is on its way, and lets the player give it up.</summary>
public sealed class WaitingAdsPopup : SVView
{
    public override void OnKeyBack()
    {
        MessageBus.Annouce(MessageBusType.WaitingAdsCancel);
        OnClose();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.WaitingAdsCallback, OnAnswer);
    }

    /// <summary>The video begins, or will not come.</summary>
    private void OnAnswer(Message message) => OnClose();

    [Template("StateView/Popups/WaitingAdsPopup")]
    private static void Build(Node node) => node.Add<WaitingAdsPopup>(popup =>
    {
        var dialog = Dialog.Build(node, "Clip.Waiting");
        var room = dialog.Content.AddBox("Spinner");
        room.Height = 160;
        room.AddPart<Spinner>().At(Anchor.Middle, 0, 0);
        dialog.Answer("Clip.GiveUp", popup.OnKeyBack);
    });
}

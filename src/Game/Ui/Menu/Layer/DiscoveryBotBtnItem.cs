using Game.Config;
using Game.Core;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>While discovery is in sight, its tab opens the search: it has nowhere else to lead then.</summary>
public sealed class DiscoveryBotBtnItem : Component
{
    public Box SearchBtn { get; private set; } = null!;

    public void OnSearchClick() => MessageBus.Annouce(MessageBusType.OnDiscoverySearch);

    protected override void Created()
    {
        SearchBtn = Node.Box().AddBox("SearchBtn").Fill();
        SearchBtn.With<Image>(static area => area.Colour = Tint.Clear);
        SearchBtn.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, BotBtnItem.IconHeight + BotBtnItem.Rise, 64, 64).AddArt("icons/search", Palette.Text);
        SearchBtn.Tappable(OnSearchClick);
        SearchBtn.Node.IsOn = false;
    }

    protected override void Enabled() => this.Hear(MessageBusType.OnChangeSceneType, OnChangeSceneType);

    private void OnChangeSceneType(Message message)
    {
        SearchBtn.Node.IsOn = message.data is MergeSceneType.DISCOVERY;
        Node.Find("Icon")!.IsOn = !SearchBtn.Node.IsOn;
    }
}

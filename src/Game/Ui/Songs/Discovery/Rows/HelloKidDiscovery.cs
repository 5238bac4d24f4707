using System.Numerics;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>Greets the child by name, above the rows of kid mode.</summary>
public sealed class HelloKidDiscovery : DiscoveryRow
{
    private Label kidName = null!;

    public override bool HasCells => true;

    protected internal override Vector2 NaturalSize => new(1080, 130);

    protected internal override void Lay() => kidName = Box.AddBox("Name").Fill(Space.Page, 0, Space.Page, 0).AddLine("", TypeScale.Headline);

    public override void Refresh() => kidName.Say(Words.Of("Kid.Hello", PlayerDataService.Instance.GetPlayerData().kidProfileName));

    protected override void Created() => MessageBus.Instance.Subscribe(MessageBusType.OnSetKidModeName, ApplyKidName);

    protected override void Destroyed() => MessageBus.Instance.Unsubscribe(MessageBusType.OnSetKidModeName, ApplyKidName);

    private void ApplyKidName(Message message) => Refresh();
}

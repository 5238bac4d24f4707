/*
 * Shows an artist as a card that a tap picks or gives up. Lay builds the parts, Init fills them
 * and takes back any pick, and OnItemClicked turns the state over before it raises OnItemSelected.
 * The pick is kept nowhere but in the state of itemVS, which IsPicked reads.
 */
using System.Numerics;
using Game.Analytics;
using Game.Kit;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>One artist to pick as a favourite, or to give up again.</summary>
public sealed class SingerItem : Part
{
    public const float Wide = 300, High = 360;

    private Image singerImage = null!;
    private Label singerName = null!;
    private VisualState itemVS = null!;
    private SingerItemData? itemData;

    public event Action<SingerItem>? OnItemSelected;

    public bool IsPicked => itemVS.state == 1;

    protected internal override Vector2 NaturalSize => new(Wide, High);

    public void Init(SingerItemData data)
    {
        itemData = data;
        singerImage.ShowCover(data.avatar);
        singerName.Say(Words.Plain(data.name));
        itemVS.SetState(0);
    }

    public void OnItemClicked()
    {
        itemVS.SetState(IsPicked ? 0 : 1);
        // A card that has had no Init still changes its look, but logs and tells nothing.
        if (itemData == null) return;
        // IsPicked is the new state by now, so only picking is logged, while the event is raised
        // for giving up as well.
        if (IsPicked) AnalyticsHelper.Instance.LogNormalAnalytic("Intro04_singerpick", "singername", itemData.name);
        OnItemSelected?.Invoke(this);
    }

    protected internal override void Lay()
    {
        var face = Box.AddArt("ui/card");
        singerImage = Box.AddBox("Picture").PlaceMiddle(Anchor.Top, 0, -136, 220, 220).AddCover(null);
        singerName = Box.AddBox("Name").FillBottom(72, 16, 16, 16).AddLine("", TypeScale.Small.Centred());
        var tick = Box.AddBox("Picked").PlaceMiddle(Anchor.TopRight, -40, -40, 56, 56);
        tick.AddArt("icons/check", Palette.Mint);
        // The order matters, as IsPicked looks for state 1: that one shows the tick and the
        // selected card, and state 0 neither.
        itemVS = Node.Add<VisualState>(look => look.States("DEFAULT", "PICKED").Show(tick.Node, false, true)
            .Set(art => face.Sprite = Stage.Drawing.Art.Sprite(art), "ui/card", "ui/card-selected"));
        Box.Tappable(OnItemClicked);
    }
}

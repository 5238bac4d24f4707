using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;
using Stage.Ui;

namespace Game.Results;

public partial class ContinuePopUpAB_Apr1
{
    /// <summary>The line, and the tile that got away, stay in sight below the card.</summary>
    private const float Rise = 280;

    [SceneTemplate(nameof(Scenes.ContinuePopupABApr1))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<ContinuePopUpAB_Apr1>(scene);
        var popUp = root.Get<ContinuePopUpAB_Apr1>()!;
        popUp.auEffect = new Node("Ticking", root).Add<AudioSource>(static ticking =>
            (ticking.Clip, ticking.IsLooping, ticking.Volume) = (SoundBank.Get("reviveTick"), true, 0.6f));
        var dialog = popUp.dialog = Dialog.Build(root, "Revive.GoOn");
        popUp.panel = dialog.Node;
        dialog.Card.Position = new Vector2(0, Rise);
        dialog.Darkness = 0.35f;
        dialog.Outside(popUp.BackgroundTap);

        var room = dialog.Content.AddBox("Time");
        room.Height = 340;
        var ring = room.AddBox("Ring").PlaceMiddle(Anchor.Middle, 0, 0, 320, 320);
        ring.AddArt("ui/ring", Palette.PanelLight);
        popUp.fillImg = ring.AddBox("Left").Fill().AddArt("ui/ring", Palette.Aqua);
        (popUp.fillImg.Mode, popUp.fillImg.Fill) = (ImageMode.Filled, new(1, FillKind.Radial));
        popUp.AB_flare = ring.AddBox("Turn").Fill().Node;
        popUp.AB_flare.AddBox("Flare").PlaceMiddle(Anchor.Top, 0, -14, 90, 90).AddArt("fx/spark").Blend = Blend.Additive;
        ring.AddBox("Heart").PlaceMiddle(Anchor.Middle, 0, 66, 96, 96).AddArt("icons/heart-full", Palette.Rose);
        ring.AddBox("What").PlaceMiddle(Anchor.Middle, 0, -14, 220, 44).AddWords("Start.Score", TypeScale.Small.Centred(), Palette.QuietText);
        popUp.textScore = ring.AddBox("Score").PlaceMiddle(Anchor.Middle, 0, -66, 220, 70).AddLabel("0", TypeScale.Title.Centred().Number());

        popUp.choices = dialog.Content.AddColumns(ActionButton.Height, 28, "Choices");
        popUp.video = popUp.choices.AddPart<ActionButton>("Video").OnClick(popUp.ShowVideoReward);
        popUp.diamonds = popUp.choices.AddPart<PriceButton>("Continue");
        popUp.free = dialog.Content.AddPart<ActionButton>("Free").Show("366", ButtonLook.Primary).OnClick(popUp.ContinueGameFreeForVip);
        popUp.end = dialog.Content.AddPart<ActionButton>("End").Show("Revive.End").OnClick(popUp.OnClose_Click).Box;
    }
}

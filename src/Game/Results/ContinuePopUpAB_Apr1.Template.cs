using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

public partial class ContinuePopUpAB_Apr1
{
    [SceneTemplate(nameof(Scenes.ContinuePopupABApr1))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<ContinuePopUpAB_Apr1>(scene);
        var popUp = root.Get<ContinuePopUpAB_Apr1>()!;
        var canvas = new Node("Canvas", root).Add<Canvas>();
        popUp.panel = canvas.Node.AddBox("Offer").Fill().Node;
        popUp.panel.AddBox("Dim").Fill().AddArt("ui/dim", Tint.White.WithAlpha(0.6f)).IsTarget = true;

        var panel = popUp.panel.AddBox("Panel").PlaceMiddle(Anchor.Middle, 0, 40, 860, 900).Card();
        panel.Node.Add<SSuGUIScaleAnimation>();
        panel.AddBox("Title").FillTop(90, 56, 60, 60)
            .AddLabel(Localization.Get("Revive.Title"), TypeScale.Headline with { Align = TextAlign.Center, Wrap = false, SmallestSize = 40 });

        var ring = panel.AddBox("Ring").PlaceMiddle(Anchor.Middle, 0, 92, 330, 330);
        ring.AddArt("ui/ring", Palette.PanelLight);
        popUp.fillImg = ring.AddBox("Left").Fill().AddArt("ui/ring", Palette.Aqua);
        (popUp.fillImg.Mode, popUp.fillImg.Fill) = (ImageMode.Filled, new Fill(1, FillKind.Radial));
        ring.AddBox("Heart").PlaceMiddle(Anchor.Middle, 0, 34, 120, 120).AddArt("icons/heart-full", Palette.Rose);
        popUp.textScore = ring.AddBox("Score").PlaceMiddle(Anchor.Middle, 0, -68, 260, 70)
            .AddLabel("0", TypeScale.Title with { Align = TextAlign.Center, EvenDigits = true, Wrap = false, SmallestSize = 24 });

        panel.AddBox("Continue").FillBottom(124, 208, 64, 64).AddDrawnButton("primary", Localization.Get("366"), popUp.ContinueGameFree);
        panel.AddBox("End").FillBottom(112, 64, 64, 64).AddDrawnButton("quiet", Localization.Get("Revive.End"), popUp.FinishGame);
    }
}

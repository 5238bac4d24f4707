using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

public partial class LocalSongPack
{
    public const float Height = 132;

    public static void Build(Node node) => node.Add<LocalSongPack>(pack =>
    {
        var card = node.Box();
        card.AddArt("ui/card").IsTarget = true;
        node.Add<Button>().OnClick(() =>
        {
            if (pack.data is { songDataItems.Count: > 0 }) pack.OnExpandClick();
            else pack.OnImportBtnClicked();
        });
        card.AddBox("Sign").PlaceMiddle(Anchor.Left, 96, 0, 88, 88).AddArt("own-music/song");
        card.AddBox("Title").Fill(192, 0, 370, 0)
            .AddLabel(Localization.Get("OwnMusic.Title"), TypeScale.Text with { Weight = FontWeight.SemiBold, Wrap = false, SmallestSize = TypeScale.Smallest });
        pack.songNumberText = card.AddBox("Number").PlaceMiddle(Anchor.Right, -296, 0, 110, 48)
            .AddLabel("", TypeScale.Small with { Size = 32, Align = TextAlign.Right, Wrap = false, EvenDigits = true, SmallestSize = TypeScale.Smallest }, Palette.QuietText);
        var fold = card.AddBox("Fold").PlaceMiddle(Anchor.Right, -192, 0, 48, 48);
        var arrow = fold.AddArt("icons/down", Palette.QuietText);
        pack.expandVS = fold.Node.Add<VisualState>(look => look.States("Folded", "Unfolded").Set(art => arrow.Sprite = Art.Sprite(art), "icons/down", "icons/up"));
        card.AddBox("Import").PlaceMiddle(Anchor.Right, -84, 0, 92, 92).AddRoundButton("plus", pack.OnImportBtnClicked, "disc-primary");
    });
}

using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

public partial class UIBoost
{
    private const float ToggleWidth = 268, ToggleHeight = 250, Gap = 24, TitleHeight = 236, FullHeight = TitleHeight + ToggleHeight + Side, SmallestName = 34,
        Side = 36, CoverSize = 172, TextLeft = Side + CoverSize + 28, TextWidth = 924 - TextLeft - Side;

    private static readonly TextStyle nameStyle = TypeScale.Title with { Wrap = false, Rich = false };

    private Box panel = null!, row = null!;

    /// <summary>A panel in the upper half, so that the start tiles stay free.</summary>
    public static UIBoost Build(Box place) => place.Node.Add<UIBoost>(boosters =>
    {
        var panel = place.AddBox("Panel").PlaceMiddle(Anchor.Middle, 0, 250, 924, FullHeight);
        panel.AddArt("ui/panel", Tint.White.WithAlpha(0.86f));
        boosters.cover = panel.AddBox("Cover").Place(Anchor.TopLeft, Side, -32, CoverSize, CoverSize).AddCover(null);
        boosters.textSongName = AddRunning(panel.AddBox("Song").Place(Anchor.TopLeft, TextLeft, -32, TextWidth, 64), nameStyle, Tint.White);
        boosters.textArtist = AddRunning(panel.AddBox("Artist").Place(Anchor.TopLeft, TextLeft, -96, TextWidth, 44), TypeScale.Small with { Rich = false }, Palette.QuietText);
        boosters.textHighscore = panel.AddBox("Best").Place(Anchor.TopRight, -Side, -148, TextWidth - 210, 56)
            .AddLabel("", TypeScale.Small.OnTheRight().Bold().Number(), Palette.Gold);

        var marks = panel.AddBox("Marks").Place(Anchor.TopLeft, TextLeft - 4, -148, 186, 56);
        (boosters.grayStars, boosters.stars) = SongMarks.AddRow(marks, "stars/star");
        (boosters.grayCrowns, boosters.crowns) = SongMarks.AddRow(marks, "stars/crown");

        var row = panel.AddBox("Boosters").FillBottom(ToggleHeight, up: Side, left: Side, right: Side);
        (boosters.panel, boosters.row) = (panel, row);
        (boosters.buttonMultiplier, boosters.textMultiplierAmount, boosters.textMultiplier, boosters.mulBlack) =
            AddBooster(row, 0, "Multiplier", "items/multiplier", "x1", boosters.ButtonMultiplier_OnClick);
        NameMultiplier(boosters.textMultiplier);
        (boosters.buttonShield, boosters.textShieldAmount, _, boosters.shieldBlack) =
            AddBooster(row, 1, "Shield", "items/shield", Localization.Get("Start.Shield"), boosters.ButtonShield_OnClick);
        (boosters.buttonCheckpoint, boosters.textCheckpointAmount, _, boosters.checkBlack) =
            AddBooster(row, 2, "Checkpoint", "items/checkpoint", Localization.Get("Checkpoint"), boosters.ButtonCheckpoint_OnClick);
    });

    /// <summary>Only what the player owns comes into sight, side by side in the middle.</summary>
    private void ArrangeRow()
    {
        var owned = new[] { buttonMultiplier, buttonShield, buttonCheckpoint }.Where(static booster => booster.Node.IsOn).ToArray();
        for (var i = 0; i < owned.Length; i++)
            owned[i].Box().PlaceMiddle(Anchor.Middle, (i - (owned.Length - 1) / 2f) * (ToggleWidth + Gap), 0, ToggleWidth, ToggleHeight);
        row.Node.IsOn = owned.Length > 0;
        panel.Height = owned.Length > 0 ? FullHeight : TitleHeight;
    }

    /// <summary>A name that is a little too long is written smaller: a still one reads better than one that runs.</summary>
    private void ShowName(string name)
    {
        var label = textSongName.textA!;
        (label.Style, label.Text) = (nameStyle, name);
        var size = MathF.Floor(0.99f * nameStyle.Size * textSongName.Box().Width / label.PreferredSize.X);
        if (size >= SmallestName && size < nameStyle.Size) label.Style = nameStyle with { Size = size };
    }

    private static MoveTextBox AddRunning(Box box, TextStyle style, Tint colour) => box.Node.Add<MoveTextBox>(text =>
        text.textA = box.AddBox("Text").Fill().AddLabel("", style with { Wrap = false }, colour));

    private static (Toggle Toggle, Label Amount, Label Caption, Node Cover) AddBooster(
        Box row, int place, string name, string art, string caption, Action<bool> touched)
    {
        var box = row.AddBox(name).PlaceMiddle(Anchor.Left, ToggleWidth / 2 + place * (ToggleWidth + Gap), 0, ToggleWidth, ToggleHeight);
        box.AddArt("ui/card").IsTarget = true;
        var mark = box.AddBox("Checkmark").Fill();
        mark.AddArt("ui/card-selected");
        mark.AddBox("Tick").PlaceMiddle(Anchor.TopRight, -34, -34, 52, 52).AddArt("ui/check-on");
        box.AddBox("Image").PlaceMiddle(Anchor.Middle, 0, 26, 150, 150).AddArt(art);
        var text = box.AddBox("Caption").FillBottom(44, up: 18, left: 12, right: 12)
            .AddLabel(caption, TypeScale.Small with { Weight = FontWeight.SemiBold, Align = TextAlign.Center, Wrap = false });

        var count = box.AddBox("Count").PlaceMiddle(Anchor.TopLeft, 46, -36, 68, 48);
        count.AddArt("ui/chip");
        var amount = count.AddBox("Text").Fill(6, 0, 6, 0)
            .AddLabel("0", TypeScale.Small with { Weight = FontWeight.Bold, Align = TextAlign.Center, Wrap = false, EvenDigits = true });

        var toggle = box.Node.Add<Toggle>(it => (it.OnMark, it.FadesWhenDisabled) = (mark.Node, false));
        mark.Node.IsOn = false;
        var cover = box.AddBox("Cover").Fill();
        cover.AddBox("Shade").Fill(1).With<Image>(shade => (shade.Colour, shade.Radius, shade.IsTarget) = (Palette.Panel.WithAlpha(0.35f), Palette.Radius, true));
        cover.With<Button>(button => button.GivesWay = false).OnClick(() => touched(true));
        cover.Node.IsOn = false;
        AddToolTip(box);
        return (toggle, amount, text, cover.Node);
    }

    /// <summary>The number alone would say too little.</summary>
    private static void NameMultiplier(Label number)
    {
        const float middle = 0.58f * ToggleWidth;
        var word = number.Node.Parent!.AddBox("Word").FillBottom(44, up: 18, left: 12, right: ToggleWidth - middle + 4);
        word.AddLabel(Localization.Get("Start.Score"), number.Style with { Align = TextAlign.Right });
        word.Node.SiblingIndex = number.Node.SiblingIndex;
        number.Box.FillBottom(44, up: 18, left: middle + 4, right: 12);
        number.Style = number.Style with { Align = TextAlign.Left, EvenDigits = true };
    }

    private static void AddToolTip(Box box)
    {
        var tip = box.AddBox("ToolTip").Place(Anchor.Top, 0, 0, 380, 130);
        (tip.Pivot, tip.Position) = (Anchor.Bottom, new(0, 18));
        tip.AddArt("ui/tooltip-body");
        tip.AddBox("Tip").Place(Anchor.Bottom, 0, -26, 56, 32).AddArt("ui/tooltip-tip");
        tip.AddBox("Text").Fill(24, 14, 24, 14).AddLabel("", TypeScale.Small with { Align = TextAlign.Center }, Palette.Panel);
        tip.Node.LocalScale = System.Numerics.Vector2.Zero;
    }
}

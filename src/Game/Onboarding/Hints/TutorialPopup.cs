/*
 * Puts a copy of a box on a dimmed ground, with a text and an arrow beside it. OnSet takes the
 * data, replaces an earlier copy and calls SetToolTipPos, which goes by the copy's position to
 * choose the sides. A tap on the copy leads to OnClose, which destroys the copy and runs the
 * callback that came with the data.
 */
using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Shows one thing of the screen below once more on a dimmed ground, with a few words beside it. A tap on it goes on.</summary>
public sealed class TutorialPopup : SVView
{
    private const float widthContent = 360, LowestContent = 100, ArrowHeight = 32, GrowSeconds = 0.5f, TextMargin = 28;

    private Box parent = null!, tooltip = null!, arrow = null!;
    private Label content = null!;
    private Box? rectObj;
    private TutorialPopupData? popupData;

    /// <summary>How high a text is at that width, and never less than the cell.</summary>
    public static float CalculateLineHeight(Label textUI, string textContent, float cellWidth, float minCellHeight)
    {
        // The label itself does the measuring, so its own text is put back afterwards.
        var shown = textUI.Text;
        textUI.Text = textContent;
        var height = textUI.PreferredHeight(cellWidth);
        textUI.Text = shown;
        return Math.Max(minCellHeight, height);
    }

    public override void OnSet(object? data)
    {
        // Other data changes nothing: a copy that is already shown stays.
        if (data is not TutorialPopupData shown) return;
        popupData = shown;
        rectObj?.Node.Destroy();
        // Counted from the parent's lower left corner, where the copy is anchored, so that it
        // covers the same place as the thing it shows.
        var seen = parent.AreaOf(shown.rect).Moved(-parent.Area.Min);
        rectObj = shown.rect.Node.Copy(parent.Node).Box();
        rectObj.PlaceMiddle(Anchor.BottomLeft, seen.Center.X, seen.Center.Y, seen.Width, seen.Height);
        // The copy shows what is meant; it does not do its work here.
        foreach (var control in rectObj.Node.GetAllBelow<Control>()) control.IsOn = false;
        // A clear surface over the whole copy takes the tap in place of the controls just switched
        // off.
        rectObj.AddBox("Tap").Fill().With<TapCatcher>(it => it.Tapped = OnClose).Box().AddPlain(Tint.Clear).IsTarget = true;
        content.Say(Words.Plain(shown.content));
        SetToolTipPos();
    }

    /// <summary>Towards the middle of the screen, above or below the copy.</summary>
    public void SetToolTipPos()
    {
        if (rectObj is not { } target) return;
        // The text is measured at 360 - 56 = 304 wide. One 150 high makes a tooltip of 206, and a
        // shorter text never makes it less than 100 + 56 = 156.
        var size = new Vector2(widthContent, CalculateLineHeight(content, content.Text, widthContent - 2 * TextMargin, LowestContent) + 2 * TextMargin);
        var (isRight, isHigh) = (target.Position.X > parent.Width / 2, target.Position.Y > parent.Height / 2);
        // This is 144. The tooltip's middle moves that far towards the middle of the screen and
        // the arrow as far back, so the arrow stands level with the target's middle.
        var aside = widthContent * 0.5f * 0.8f;
        var y = target.Position.Y + (isHigh ? -1 : 1) * (target.Height / 2 + ArrowHeight + size.Y / 2);
        tooltip.PlaceMiddle(Anchor.BottomLeft, target.Position.X + (isRight ? -aside : aside), y, size.X, size.Y);
        // For a target in the upper half the tooltip hangs below it, so the arrow sits on the
        // tooltip's top edge and is turned over.
        arrow.PlaceMiddle(isHigh ? Anchor.Top : Anchor.Bottom, isRight ? aside : -aside, isHigh ? ArrowHeight / 2 : -ArrowHeight / 2, 48, ArrowHeight);
        arrow.Node.LocalScale = new Vector2(1, isHigh ? -1 : 1);
        // Only the height grows; the width is full from the start.
        tooltip.Node.LocalScale = new Vector2(1, Motions.SmallestScale);
        tooltip.Node.ScaleTo(1, GrowSeconds).Ease(Ease.OutCubic);
    }

    public override void OnClose()
    {
        base.OnClose();
        rectObj?.Node.Destroy();
        rectObj = null;
        // The field is emptied before the callback runs, so closing a second time does not run it
        // again.
        var closing = popupData;
        popupData = null;
        closing?.OnClose?.Invoke();
    }

    [Template(InfoPrefabs.path + nameof(TutorialPopup))]
    private static void Build(Node node) => node.Add<TutorialPopup>(popup =>
    {
        popup.parent = node.Box().Fill();
        node.AddBox("Dim").Fill().AddPlain(Palette.Night.WithAlpha(0.8f)).IsTarget = true;
        popup.tooltip = node.AddBox("Tooltip");
        popup.tooltip.AddArt("ui/tooltip-body");
        popup.content = popup.tooltip.AddBox("Text").Fill(TextMargin).AddWords("", TypeScale.Small.Centred(), Palette.Panel);
        popup.arrow = popup.tooltip.AddBox("Arrow");
        popup.arrow.AddArt("ui/tooltip-tip");
    });
}

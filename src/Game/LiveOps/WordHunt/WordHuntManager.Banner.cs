using System.Numerics;
using System.Text;
using Game.Kit;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.LiveOps;

// The banner that comes down from the top of the screen when a letter was found.
public partial class WordHuntManager
{
    private const float Travel = 0.5f, Stay = 1, Gap = 20;

    /// <summary>Over a song and its results, under pop-ups that ask something.</summary>
    private const int BannerOrder = 70;

    public Box? wordHuntNotificationBox;
    public Label? wordHuntNotificationText;

    /// <summary>The screen's unsafe band above the banner.</summary>
    public float safeAreaOffset;

    /// <summary>The banner waits above the upper edge of the screen.</summary>
    internal void BuildBanner()
    {
        var canvas = new Node("Banner", Node).Add<Canvas>(static it => it.Order = BannerOrder);
        var box = canvas.Node.AddBox("Word");
        box.Pivot = new Vector2(0.5f, 0);
        box.SetAnchors(Anchor.Top, Anchor.Top);
        (box.Size, box.Position) = (new Vector2(640, 128), Vector2.Zero);
        box.AddArt("ui/button-gold").IsTarget = false;
        wordHuntNotificationText = box.AddBox("Text").Fill(30, 8, 30, 0).AddLabel("", TypeScale.Headline.Centred() with { Wrap = false }, Palette.TextOnGold);
        wordHuntNotificationBox = box;
    }

    /// <summary>The word as the banner shows it, its missing letters dimmed.</summary>
    public string GetCollectedText()
    {
        var missing = GetLettersToCollect().positions;
        var text = new StringBuilder();
        for (var i = 0; i < word.Length; i++)
            text.Append(missing.Contains(i) ? $"<color=#00000050>{word[i]}</color>" : word[i].ToString());
        return text.ToString();
    }

    public void RefreshText()
    {
        if (wordHuntNotificationText != null) wordHuntNotificationText.Text = GetCollectedText();
    }

    /// <param name="forceShow">Even when no letter was found since the last time.</param>
    public void ShowNotification(bool forceShow, Action? onFinish)
    {
        if (!(hasUpdate || forceShow) || wordHuntNotificationBox is not { } box)
        {
            onFinish?.Invoke();
            return;
        }
        hasUpdate = false;
        Tween.Stop(box);
        box.Position = Vector2.Zero;
        RefreshText();
        box.MoveTo(new Vector2(0, -Gap - box.Area.Height - safeAreaOffset), Travel).OnDone(() =>
            box.MoveTo(Vector2.Zero, Travel).Delay(Stay).OnDone(() => onFinish?.Invoke()));
    }
}

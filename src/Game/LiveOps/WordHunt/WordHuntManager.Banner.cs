using System.Numerics;
using System.Text;
using Stage.Tweens;
using Stage.Ui;

namespace Game.LiveOps;

// The banner that comes down from the top of the screen when a letter was found.
public partial class WordHuntManager
{
    private const float Travel = 0.5f, Stay = 1, Gap = 20;

    public Box? wordHuntNotificationBox;
    public Label? wordHuntNotificationText;

    /// <summary>The screen's unsafe band above the banner.</summary>
    public float safeAreaOffset;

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

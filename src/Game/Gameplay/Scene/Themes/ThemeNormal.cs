using Stage.Drawing;

namespace Game.Gameplay.Scene;

/// <summary>A theme that follows the run: the song's moods, and fever.</summary>
public class ThemeNormal : ThemeController
{
    protected override void Enabled()
    {
        this.Hear(MessageBusType.FeverModeColor, OnFever);
        this.Hear(MessageBusType.MoodChange, OnMood);
    }

    public virtual void OnChangeActionPhase(int phase) { }

    /// <summary>A trial is over: shows how the place goes on, and then calls back.</summary>
    public virtual void ShowBlurBG(Action? completed) => completed?.Invoke();

    /// <summary>Fever has begun or ended.</summary>
    protected virtual void ShowFever(bool isOn) { }

    private void OnFever(Message message)
    {
        if (message.data is Tint colour) ShowFever(colour != Tint.White);
    }

    private void OnMood(Message message)
    {
        if (message.data is int mood) ChangeBgMainSprite(mood);
    }
}

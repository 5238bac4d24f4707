using Game.App;
using Game.Kit;
using Game.Ui.Menu;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Songs;

// Whoever moves quickly through a list wants to see it: the bar with the player makes room, and comes back on the way up.
public sealed partial class LayoutDiscovery
{
    /// <summary>So much in one frame is quick.</summary>
    private const float QuickStep = 50;

    private const float UpSeconds = 0.4f, DownSeconds = 0.5f, TopWithoutBar = 12;

    private bool isUp;

    /// <summary>Lets the content slide with what scrolls in it.</summary>
    public void FollowScrolling(ScrollView view)
    {
        var last = 0f;
        view.Scrolled += () =>
        {
            var moved = view.Offset.Y - last;
            last = view.Offset.Y;
            if (!view.IsMoving) return;
            if (last <= 0 || moved < -QuickStep) MoveRectDown();
            else if (moved > QuickStep && last < view.End.Y) MoveRectUp();
        };
    }

    public void MoveRectUp()
    {
        if (isUp) return;
        isUp = true;
        SceneManager.Instance.SetMenuState(MainMenuState.HideTopBar);
        Tween.Number(Header.Height, TopWithoutBar, UpSeconds, SetTop, this).Ease(Ease.OutCubic).RealTime();
    }

    public void MoveRectDown()
    {
        if (!isUp) return;
        isUp = false;
        SceneManager.Instance.SetMenuState(MainMenuState.ShowTopBar);
        Tween.Stop(this);
        Tween.Number(TopWithoutBar, Header.Height, DownSeconds, SetTop, this).Ease(Ease.OutCubic).RealTime();
    }

    /// <summary>Something covers the panel, or it goes; whoever comes back finds the bar in its place.</summary>
    private void ResetContentRect()
    {
        if (!isUp) return;
        isUp = false;
        Tween.Stop(this);
        SetTop(Header.Height);
    }

    private void OnCovered(Message message) => ResetContentRect();

    private void SetTop(float top) => Node.Box().Fill(0, MainMenuFoot.Height, 0, top);
}

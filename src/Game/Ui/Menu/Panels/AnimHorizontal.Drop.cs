using Stage.Nodes;
using Stage.Tweens;

namespace Game.Ui.Menu;

// The older menus let a panel fall out of sight and rise again.
public sealed partial class AnimHorizontal
{
    public float distanDown { get; set; } = 1500;

    public float timeAnim { get; set; } = 0.25f;

    /// <summary>What falls and rises.</summary>
    public Node[] baseUpdown { get; set; } = [];

    public void SwitchDown(bool down)
    {
        if (scrollView != null)
        {
            scrollView.Stop();
            scrollView.IsOn = false;
        }
        if (baseUpdown.Length == 0) Land(down);
        for (var i = 0; i < baseUpdown.Length; i++)
        {
            var item = baseUpdown[i];
            if (!down) item.IsOn = true;
            Tween.Stop(item, complete: true);
            var move = item.MoveLocalYTo(item.LocalPosition.Y + (down ? -distanDown : distanDown), timeAnim);
            if (i == baseUpdown.Length - 1) move.OnDone(() => Land(down));
        }
    }

    /// <summary>Puts everything up or down at once.</summary>
    public void SetDefaltPos(bool down)
    {
        foreach (var item in baseUpdown)
            item.LocalPosition = item.LocalPosition with { Y = item.LocalPosition.Y + (down ? -distanDown : distanDown), Z = 0 };
    }

    private void Land(bool down)
    {
        StateSwichAnimControl.Instance?.activeInScene = true;
        if (down)
        {
            if (baseUpdown.Length > 0) baseUpdown[^1].IsOn = false;
            return;
        }
        activeInScene = true;
        scrollView?.IsOn = true;
    }
}

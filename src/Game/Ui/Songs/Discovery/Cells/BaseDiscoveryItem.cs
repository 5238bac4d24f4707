using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Frame;

namespace Game.Ui.Songs;

/// <summary>A cell of a row or a grid. It tells once when the player has had it before their eyes for a while.</summary>
public abstract class BaseDiscoveryItem<T> : Part where T : class
{
    private const float SeenAfter = 2;

    private double since = -1;
    private bool isCounted;

    public T? _data { get; private set; }

    public LayoutDiscovery _layout { get; private set; } = null!;

    /// <summary>The row it belongs to, as reports name it.</summary>
    public DiscoveryCateModel? _model { get; private set; }

    /// <summary>Its place in the row, from 1.</summary>
    public int tempPos { get; private set; }

    public virtual void SetData(T data, LayoutDiscovery l, DiscoveryCateModel? model)
    {
        if (!ReferenceEquals(data, _data)) (since, isCounted) = (-1, false);
        (_data, _layout, _model) = (data, l, model);
    }

    public void SetTempPos(int pos) => tempPos = pos;

    /// <summary>It was seen for two seconds.</summary>
    protected virtual void LogSongImpression() { }

    protected override void Disabled() => (since, isCounted) = (-1, false);

    protected override void Update()
    {
        if (!IsInSight())
        {
            (since, isCounted) = (-1, false);
            return;
        }
        if (since < 0) since = Time.Now;
        if (isCounted || Time.Now - since < SeenAfter || _data == null) return;
        isCounted = true;
        LogSongImpression();
    }

    /// <summary>Its middle is on the screen, not at the very top or bottom, and nothing lies over it.</summary>
    private bool IsInSight()
    {
        if (LayoutDiscovery.IsCovered) return false;
        var middle = Box.OnScreen.Center;
        return middle.X >= 0 && middle.X < Screen.Width && middle.Y >= 0.1f * Screen.Height && middle.Y < 0.9f * Screen.Height;
    }

    /// <summary>Where a song of this cell is started from, for the reports that follow.</summary>
    private protected void TellPlace() => GlobalService.Instance.SetDiscoverySubLoc(_model, "", 0);
}

using System.Numerics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The stars gathered toward the next page of the map, with a mark for each star. Hidden once all pages are open.</summary>
public sealed class ProgressFillWithTrack : Part
{
    private const float GrowSeconds = 0.3f;

    /// <summary>Marks that stand closer than this would be a blur.</summary>
    private const float ClosestMarks = 14;

    private Image fill = null!;
    private Box marks = null!;

    public List<Node> trackList { get; } = [];

    /// <summary>From 0 to 1.</summary>
    public float Reached { get; private set; }

    protected internal override Vector2 NaturalSize => new(600, Progress.High);

    protected internal override void Lay()
    {
        Box.AddArt("ui/progress");
        fill = Box.AddBox("Fill").AddArt("ui/progress-fill");
        marks = Box.AddBox("Marks").Fill();
    }

    public void InitProgress() => ShowAt(PlayerDataService.Instance.GetPlayerData().GetTotalStar());

    /// <summary>As it stands with so many stars.</summary>
    public void ShowAt(int stars)
    {
        if (!Measure(out var before, out var steps)) return;
        Tween.Stop(this);
        Draw((float)(stars - before) / steps);
        InitWithoutFillImage(steps);
    }

    /// <summary>Grows from what an earlier total had reached.</summary>
    public void InitProgressWithAnim(int lastTotalStar, float delayFill, Action? onComplete = null)
    {
        var stars = PlayerDataService.Instance.GetPlayerData().GetTotalStar();
        if (!Measure(out var before, out var steps))
        {
            onComplete?.Invoke();
            return;
        }
        InitWithoutFillImage(steps);
        Tween.Stop(this);
        Draw((float)(lastTotalStar - before) / steps);
        Tween.Number((float)(lastTotalStar - before) / steps, (float)(stars - before) / steps, GrowSeconds, Draw, this)
            .Delay(delayFill).Ease(Ease.OutCubic).RealTime().OnDone(() => onComplete?.Invoke());
    }

    /// <summary>A mark between each two stars.</summary>
    public void InitWithoutFillImage(int numTrack)
    {
        ClearTracks();
        if (numTrack > 0 && Box.Width / numTrack < ClosestMarks) return;
        for (var k = 1; k < numTrack; k++)
        {
            var mark = marks.AddBox("Mark").PlaceMiddle(Anchor.Left, Box.Width / numTrack * k, 0, 3, Box.Height - 8);
            mark.AddPlain(Palette.Night.WithAlpha(0.45f));
            trackList.Add(mark.Node);
        }
    }

    public void ClearTracks()
    {
        foreach (var mark in trackList) mark.Destroy();
        trackList.Clear();
    }

    /// <summary>Where the way to the next page begins and how long it is; false when there is none.</summary>
    private bool Measure(out int before, out int steps)
    {
        var pages = ConfigManager.Instance.configMapData;
        var next = pages?.GetNextMap(PlayerDataService.Instance.GetPlayerData().GetTotalStar());
        before = pages?.GetPrevMap(next)?.amountStarUnlock ?? 0;
        // Two pages that open together leave no way between them.
        steps = Math.Max(1, pages?.GetAmountUnlockMap(next) ?? 1);
        return Node.IsOn = next != null;
    }

    private void Draw(float part)
    {
        Reached = Math.Clamp(part, 0, 1);
        fill.Node.IsOn = Reached > 0;
        fill.Box.FillLeft(Math.Max(Box.Height, Box.Width * Reached));
    }
}

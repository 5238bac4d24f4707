using System.Collections;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>A line that tells how long an event lasts. It is gone when the event is.</summary>
public sealed class EventPopupItem : Component
{
    private DateTime start, end;

    /// <summary>"7 d 23 h", and by the minute on the last day.</summary>
    public static Words TimeLeft(TimeSpan left) =>
        left.Days > 0 ? Words.Of("Event.Days", left.Days, left.Hours) : Words.Of("Event.Hours", Math.Max(0, left.Hours), Math.Max(0, left.Minutes));

    public void Show(DateTime from, DateTime until)
    {
        (start, end) = (from, until);
        Tell();
    }

    protected override void Enabled() => Run(Count());

    private IEnumerator Count()
    {
        while (true)
        {
            Tell();
            yield return Wait.RealSeconds(20);
        }
    }

    private void Tell()
    {
        var now = TimeManager.Instance.GameTime;
        Get<Label>()!.Say(now >= end ? Words.Plain("") : now <= start ? "Event.Soon" : Words.Of("Event.Left", TimeLeft(end - now)));
    }
}

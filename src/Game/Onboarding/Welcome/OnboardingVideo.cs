using Game.Analytics;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;

namespace Game.Onboarding;

/// <summary>For a welcome that plays like a film: after six seconds a tap on anything in it starts the first song.</summary>
public sealed class OnboardingVideo : Component, IPointerDown
{
    private const float SecondsToWatch = 6;

    private readonly FirstSongStart first = new("onboardingVideo");
    private double startedAt;

    private bool isCanPlay => Time.Now - startedAt >= SecondsToWatch;

    public void PlaySong() => first.PlaySong(PlaySongActive);

    public void PlaySongActive()
    {
        if (FirstSongStart.Song is not { } song) return;
        first.Open(song, "DEFAULT");
        first.Report("FN Permission End");
    }

    protected override void Started()
    {
        startedAt = Time.Now;
        AnalyticsHelper.Instance.LogOnBoarding("New Onboarding");
    }

    void IPointerDown.PointerDown(in Pointer pointer)
    {
        if (isCanPlay) PlaySong();
    }
}

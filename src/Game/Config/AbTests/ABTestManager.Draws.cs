namespace Game.Config;

// Draws from the local tuning.
public partial class ABTestManager
{
    /// <summary>Which video the splash screen ends with; drawn anew at every call.</summary>
    public int ABTestingOnboardingVideo() => DrawVideo(ConfigManager.Instance.configs?.listPercenABTestVideoOnboarding ?? [], Random.Shared.NextSingle());

    /// <summary>A weight of 100 wins at once; otherwise the first option that ends above the drawn share of the total.</summary>
    internal static int DrawVideo(List<float> weights, float share)
    {
        var forced = weights.FindIndex(static weight => weight >= 100);
        if (forced >= 0) return forced;

        var drawn = share * weights.Sum();
        var end = 0f;
        return Math.Max(0, weights.FindIndex(weight => (end += weight) > drawn));
    }
}

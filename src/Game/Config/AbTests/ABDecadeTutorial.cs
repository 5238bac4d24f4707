namespace Game.Config;

/// <summary>The tutorial songs by decade: whether they are used, and their list.</summary>
public class ABDecadeTutorial
{
    public bool enabled;
    public string? url;
    public int urlVersion;

    /// <summary>From the player's test, else from remote configuration, else off.</summary>
    public static ABDecadeTutorial GetCurrent()
    {
        if (AbtestController.Instance.GetOptionAb(ABName.AB_TUTORIAL_DECADE) < 0) return ConfigManager.Instance.configsFrb?.decadeTutorial ?? new ABDecadeTutorial();
        var tested = JsonMapper.ReadOr(AbtestController.Instance.GetDataOptionAb(ABName.AB_TUTORIAL_DECADE), static () => new ABDecadeTutorial());
        tested.enabled = true;
        return tested;
    }
}

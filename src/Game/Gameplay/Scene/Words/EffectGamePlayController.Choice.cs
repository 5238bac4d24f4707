using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Gameplay.Scene;

// Which words a run gets.
public sealed partial class EffectGamePlayController
{
    /// <summary>Below 0 the hits have plain words; at 1 the words follow the run of perfect hits.</summary>
    public int cacheABOption = -1;

    private readonly GlobalService global = GlobalService.Instance;
    private bool hasMilestones;

    private void InitABTest()
    {
        var tests = AbtestController.Instance;
        if (ConfigManager.Instance.configsFrb?.globalConfig is { turnOnGoogleFeature: true } && Localization.Language != "English" && effectModelForLocalize.Count > 0)
            effectModel = effectModelForLocalize;

        cacheABOption = tests.GetOptionAb(ABName.AB_IMPROVE_PROGESSIVE);
        if (cacheABOption == 1 && global.IsChallengeMode()) cacheABOption = 0;
        if (cacheABOption < 0) cacheStarLocation = StarLocationControler?.LocalPosition ?? default;
        else
        {
            effectModePerfect = EffectsOf("perfect_mode");
            effectModeCool_Great = EffectsOf("cool_great_mode");
        }

        hasMilestones = tests.GetOptionAb(ABName.AB_PERFECT_PER_MILESTONE) >= 0;
        if (FeverModeController.Variant is { } variant)
            showFeverPerfect = variant != "on" || global.playmode == GAME_PLAY_MODE.NORMAL;
        if (showFeverPerfect && effectFeverPerfect != null && effectModePerfect.Count > 4) effectModePerfect[4] = effectFeverPerfect;
    }

    private List<EffectContent> EffectsOf(string key) => [.. effectModel.Find(model => model.key == key)?.effects ?? []];

    private int PerfectForStreak(int streak) => !hasMilestones ? 0 : streak switch { < 50 => 1, < 100 => 0, < 200 => 2, < 500 => 3, _ => 4 };
}

using Stage.Storage;

namespace Game.Config;

/// <summary>The player's smoothness option, and the volumes it fades through.</summary>
public class ABSmoothnessManager
{
    public static ABSmoothnessManager Instance { get; } = new();

    private static readonly float[] listChangeVolume = [9, 9.25f, 9.5f, 9.75f, 10, 10.25f, 10.5f, 10.75f, 11];

    public SmoothnessOption currOption = SmoothnessOption.NONE;

    public void GMSetSmooth(int option)
    {
        currOption = (SmoothnessOption)option;
        LogV2.Log("Game smooth change ");
    }

    /// <summary>The option in force: chosen, forced by a weight of 100, or drawn once and kept.</summary>
    public SmoothnessOption GetCurrOptionSmoothness()
    {
        if (currOption != SmoothnessOption.NONE) return currOption;

        var weights = ConfigManager.Instance.configs?.listABSmooth ?? [];
        var forced = weights.IndexOf(100);
        if (forced >= 0) return currOption = (SmoothnessOption)forced;
        if (!Preferences.Has(PreferenceKeys.Smoothness)) Preferences.SetInt(PreferenceKeys.Smoothness, WeightedDraw.Index(weights, Random.Shared));
        return currOption = (SmoothnessOption)Preferences.GetInt(PreferenceKeys.Smoothness);
    }

    /// <summary>The volume at a position, blended between the configured steps.</summary>
    public float GetRealVolume(float position)
    {
        var volumes = ConfigManager.Instance.configs?.listVolumeOP2 ?? [1];
        if (position < listChangeVolume[0]) return volumes[0];
        if (position >= listChangeVolume[^1]) return volumes[^1];

        var i = Array.FindLastIndex(listChangeVolume, start => start <= position);
        var volume = volumes[Math.Min(i, volumes.Count - 1)];
        var next = volumes.Where(other => other > volume).DefaultIfEmpty(1).Min();
        var share = (position - listChangeVolume[i + 1]) / (listChangeVolume[i] - listChangeVolume[i + 1]);
        return float.Lerp(volume, next, Math.Clamp(share, 0, 1));
    }
}

using System.Globalization;

namespace Game.Config;

// How hard a song is, in a word.
public partial class ConfigSongDataItem
{
    /// <summary>"Easy", "medium" or "hard" in the player's language; empty when no bounds are set.</summary>
    public string GetDifficultText() => GetDifficultTextByBeginDistance(beginDistanceBySecond);

    public static string GetDifficultTextByBeginDistance(float distance)
    {
        if (ConfigManager.Instance.configs?.cacheBoundDifficulty is not { } bounds) return "";
        if (bounds.Count == 0)
        {
            var parts = AbtestController.Instance.GetDataOptionAb(ABName.AB_SHOW_DIFFICULTY).Split(',');
            if (parts.Length != 2) return "";
            foreach (var part in parts)
            {
                if (float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var bound)) bounds.Add(bound);
            }
        }
        if (bounds.Count != 2)
        {
            bounds.Clear();
            return "";
        }
        return Localization.Get(distance < bounds[0] ? "954" : distance >= bounds[1] ? "956" : "955");
    }
}

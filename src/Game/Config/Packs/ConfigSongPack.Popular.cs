using Stage.Storage;

namespace Game.Config;

// The popular packs take turns: one is the current one for some days, then the next by position.
public partial class ConfigSongPack
{
    private const int Day = 86400;

    /// <summary>The table's last packs never take part.</summary>
    private const int OutsideRotation = 3;

    /// <summary>The packs of the group that are on offer, the current one first.</summary>
    public List<ConfigSongPackItem> GetPacksByGroupActive(string group) => GetPacksByGroupActive(group, DateTimeOffset.UtcNow.ToUnixTimeSeconds());

    internal List<ConfigSongPackItem> GetPacksByGroupActive(string group, long now)
    {
        var current = Preferences.GetInt(PreferenceKeys.CurrentPopularPosition, -1);
        var kept = Preferences.GetInt(PreferenceKeys.KeptPopularPack, -1);
        var since = Preferences.GetInt(PreferenceKeys.PopularSince, (int)now);
        var packs = records.Take(Math.Max(0, count - OutsideRotation)).Where(pack => pack.group_pack == group).ToList();
        var locked = packs.FindAll(static pack => !SongPackBought(pack.id.ToString()));

        var active = locked.Count == 0 ? [] : packs.FindAll(pack =>
            (locked.Contains(pack) || pack.id == kept) && pack.position >= current && !(pack.position == current && IsOver(pack, now - since)));
        if (active.Count == 0)
        {
            Preferences.SetInt(PreferenceKeys.CurrentPopularPosition, -1);
            if (locked.Count > 0) Preferences.SetInt(PreferenceKeys.PopularSince, (int)now);
            active = locked;
        }
        if (active.Count > 0)
        {
            active = [.. active.OrderBy(static pack => pack.position)];
            if (active[0].position != current) MakeCurrent(active[0], now);
        }
        Preferences.Flush();
        return active;
    }

    /// <summary>The pack's days have run out, and the pause after them too.</summary>
    private static bool IsOver(ConfigSongPackItem pack, long elapsed)
    {
        var pause = ConfigManager.Instance.configsFrb?.timeNextSongPopular ?? 12;
        return elapsed >= (int)pack.countDownTime * Day && elapsed >= (long)((pause / 24 + pack.countDownTime) * Day);
    }

    private static void MakeCurrent(ConfigSongPackItem pack, long now)
    {
        Preferences.SetInt(PreferenceKeys.CurrentPopularPosition, pack.position);
        Preferences.SetInt(PreferenceKeys.PopularSince, (int)now);
        Preferences.SetInt(PreferenceKeys.KeptPopularPack, -1);
        Preferences.SetInt(PreferenceKeys.HintUnlockPopular, -1);
        MessageBus.Annouce(new Message(MessageBusType.OnChangePopular));
    }
}

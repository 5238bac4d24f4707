using System.Globalization;
using Game.Config;
using Stage.Storage;

namespace Game.Profile;

// How long the game has been installed, and how often it was started today: by periods of 24 hours, and by the calendar.
public partial class PlayerDataService
{
    public int install_day;
    public int session_in_day;
    public int install_day_0h;
    public int session_in_day_0h;

    /// <summary>The calendar was looked at before in this run, so a new day means that the game ran on through midnight.</summary>
    public bool from_yesterday;

    private static DateTime Now => GlobalService.Instance.GetTimeLocal();

    /// <summary>Counts this start. Only whole days between one start and the next add up.</summary>
    public void CaculateInstallDay()
    {
        var stamp = Preferences.GetText(ProfileKeys.LastStart);
        install_day = stamp.Length == 0 ? 0 : Preferences.GetInt(ProfileKeys.DaysInstalled);
        session_in_day = stamp.Length == 0 ? 1 : Preferences.GetInt(ProfileKeys.SessionsInDay) + 1;
        if (Ticks(stamp) is not 0 and var ticks)
        {
            var elapsed = Now - new DateTime(ticks);
            install_day += Math.Max(0, elapsed.Days);
            if (elapsed < TimeSpan.Zero || elapsed.Days >= 1) session_in_day = 1;
        }

        Preferences.SetInt(ProfileKeys.SessionsInDay, session_in_day);
        Preferences.SetText(ProfileKeys.LastStart, Now.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.SetInt(ProfileKeys.DaysInstalled, install_day);
        Preferences.Flush();
    }

    /// <summary>Looks at the calendar, at start-up and with every song.</summary>
    public void CalculateInstallDay0h(bool nextSession)
    {
        var stamp = Preferences.GetText(ProfileKeys.LastStart0h);
        install_day_0h = stamp.Length == 0 ? 0 : Preferences.GetInt(ProfileKeys.DaysInstalled0h);
        session_in_day_0h = stamp.Length == 0 ? 1 : Preferences.GetInt(ProfileKeys.SessionsInDay0h) + (nextSession ? 1 : 0);
        if (Ticks(stamp) is not 0 and var ticks)
        {
            var last = new DateTime(ticks);
            if (Now < last || install_day_0h < 0)
            {
                session_in_day_0h = 1;
            }
            else if (TimeHelper.IsNextDay(last, Now))
            {
                session_in_day_0h = 1;
                install_day_0h += Math.Max(1, (Now.Date - last.Date).Days);
                if (from_yesterday) ProfileChanges.TellNewDay();
            }
        }

        from_yesterday = true;
        Preferences.SetInt(ProfileKeys.SessionsInDay0h, session_in_day_0h);
        Preferences.SetText(ProfileKeys.LastStart0h, Now.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.SetInt(ProfileKeys.DaysInstalled0h, install_day_0h);
        Preferences.Flush();
    }

    /// <summary>0 for a stamp that is none.</summary>
    private static long Ticks(string stamp) =>
        long.TryParse(stamp, CultureInfo.InvariantCulture, out var ticks) && ticks > 0 && ticks <= DateTime.MaxValue.Ticks ? ticks : 0;
}

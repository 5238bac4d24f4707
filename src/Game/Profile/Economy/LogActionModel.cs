/*
 * Tallies diamonds, coins, songs and adverts in plain fields until they are reported and saved.
 * The diamond methods add each amount to a total and to one counter chosen by an enum, mark the
 * log through NeedSave, then send a usage event if that choice has a name. Marking writes nothing:
 * LogActionService owns the log, and its Save looks at is_need_save.
 */
using Game.Config;

namespace Game.Profile;

/// <summary>
/// Where diamonds and coins came from and went to since the last report. Each public field is a key of the stored form,
/// in this order.
/// </summary>
public partial class LogActionModel
{
    /// <summary>
    /// LogReceiveRuby raises this together with exactly one ruby_from_ counter, so the parts add up
    /// to the total.
    /// </summary>
    public int ruby_receive;
    public int ruby_from_levelup;
    public int ruby_from_login_facebook;
    public int ruby_from_first_time;
    public int ruby_from_daily;
    public int ruby_from_quest;
    public int ruby_from_video_rewarded;
    public int ruby_from_online;
    public int ruby_from_challenge;
    public int ruby_from_other;
    public int coin_receive;
    public int coin_spent;
    public int count_song_purchase;
    /// <summary>
    /// Names are added one at a time without repeats, while list_song_name_purchased is rebuilt
    /// from the profile each time.
    /// </summary>
    public List<string> list_song_name_purchased_today = [];
    public List<string> list_song_name_purchased = [];
    public Dictionary<string, int> song_play = [];
    public Dictionary<string, float> song_download_time = [];
    public int spent;
    public int spent_for_song;
    public int spent_for_continue;
    public int spent_for_life;
    public int spent_for_other;
    public Dictionary<string, int> item_spend_ruby = [];
    public int click_ads;
    public int native_ads;
    public int native_ads_show;
    public int video_ads;
    public int fullScreen_ads;
    public int play_time;
    public int total_star;
    public int count_invite;
    /// <summary>
    /// ForceSave clears this before writing, so the file holds false, and sets it again if the
    /// write fails.
    /// </summary>
    public bool is_need_save;
    public bool is_need_sync;

    private static int Level => PlayerDataService.Instance.GetPlayerData().Level;

    public void NeedSave() => is_need_save = is_need_sync = true;

    /// <summary>
    /// Zero and negative amounts change nothing. For example, 5 with From_Quest adds 5 to
    /// ruby_receive and to ruby_from_quest, then reports 5 as ruby_receive_quest_2.
    /// </summary>
    public void LogReceiveRuby(int rubyAdd, RubyReceiveType type)
    {
        if (rubyAdd <= 0) return;

        ruby_receive += rubyAdd;
        // A reference to the field, not a copy: the cases point it elsewhere with "= ref", and the
        // single += below writes to the chosen counter. Without "ref" in a case, the value would
        // be assigned into ruby_from_other instead.
        ref var source = ref ruby_from_other;
        var reported = "";
        switch (type)
        {
            // Level-ups have their own counter but leave the name empty, so no event is sent.
            case RubyReceiveType.From_LevelUp:
                source = ref ruby_from_levelup;
                break;
            case RubyReceiveType.From_Quest:
                source = ref ruby_from_quest;
                reported = "ruby_receive_quest_2";
                break;
            case RubyReceiveType.From_Online:
                source = ref ruby_from_online;
                reported = "ruby_receive_online_2";
                break;
            case RubyReceiveType.From_Login_Facebook:
                source = ref ruby_from_login_facebook;
                reported = "ruby_receive_login_2";
                break;
            case RubyReceiveType.From_First_Time:
                source = ref ruby_from_first_time;
                reported = "ruby_receive_firsttime_2";
                break;
            case RubyReceiveType.From_Daily_Reward:
                source = ref ruby_from_daily;
                reported = "ruby_receive_firsttime_2"; // both gifts are evaluated under this name
                break;
            case RubyReceiveType.From_Video_Rewarded:
                source = ref ruby_from_video_rewarded;
                reported = "ruby_receive_video_2";
                break;
            case RubyReceiveType.From_Challenge:
                source = ref ruby_from_challenge;
                reported = "ruby_receive_challenge_2";
                break;
        }
        source += rubyAdd;
        NeedSave();
        Report(reported, rubyAdd);
    }

    /// <summary>
    /// Works like LogReceiveRuby: To_Other keeps the default reference, so 3 diamonds raise spent
    /// and spent_for_other by 3 without an event.
    /// </summary>
    public void LogSpentRuby(int rubySub, RubySpendType type)
    {
        if (rubySub < 1) return;

        spent += rubySub;
        ref var use = ref spent_for_other;
        var reported = "";
        switch (type)
        {
            case RubySpendType.To_Purchase_Song:
                use = ref spent_for_song;
                reported = "ruby_spent_purchasesong_2";
                break;
            case RubySpendType.To_Add_Life:
                use = ref spent_for_life;
                reported = "ruby_spent_life_2";
                break;
            case RubySpendType.To_Continue_Game:
                use = ref spent_for_continue;
                reported = "ruby_spent_continue_2";
                break;
        }
        use += rubySub;
        NeedSave();
        Report(reported, rubySub);
    }

    /// <summary>
    /// A negative amount counts as 0, so the total cannot be lowered here.
    /// </summary>
    public void LogReceiveCoin(int coinAdd) => CoinReceive += Math.Max(0, coinAdd);

    public void LogCoinSpent(int coinSpent)
    {
        if (coinSpent < 1) return;
        CoinSpent += coinSpent;
        Report("coin_spent_2", coinSpent);
    }

    public void LogVideoReward() => VideoAds++;

    public void LogUserClickAdsInstead() => ClickAds++;

    public void LogUserShowFullScreenAds() => FullScreen_ads++;

    public void AddPremiumSongPurchased(string songName)
    {
        if (!list_song_name_purchased_today.Contains(songName)) list_song_name_purchased_today.Add(songName);
        NeedSave();
    }

    /// <summary>Lists the names of all songs that the player has unlocked.</summary>
    public void SetPremiumSongPurchased()
    {
        // Emptied first, or a second call would list every song twice.
        list_song_name_purchased.Clear();
        foreach (var key in PlayerDataService.Instance.GetPlayerData().song_buy.Keys)
        {
            // Keys that are not whole numbers and ids without a song are skipped; while
            // configSongData is null, the list stays empty.
            if (int.TryParse(key, out var id) && ConfigManager.Instance.configSongData?.GetSongDataItemById(id) is { } song)
                list_song_name_purchased.Add(song.songName);
        }
        NeedSave();
    }

    public void AddSongPlay(string key)
    {
        // A missing key counts as 0, so the first play stores 1.
        song_play[key] = song_play.GetValueOrDefault(key) + 1;
        NeedSave();
    }

    public void AddSongDownloadTime(string key, float timeDownload)
    {
        // Keeps only the latest time for a key; an earlier one is overwritten, not added.
        song_download_time[key] = timeDownload;
        NeedSave();
    }

    public void AddItemSpendRuby(string key)
    {
        // Counts purchases, not diamonds: each call adds 1 whatever the price.
        item_spend_ruby[key] = item_spend_ruby.GetValueOrDefault(key) + 1;
        NeedSave();
    }

    private static void Report(string name, int amount)
    {
        // An empty name means the source or use has no event. Level is read only here, so the
        // event carries the level at the time of the call.
        if (name.Length > 0) Usage.Report(name, name, amount, "level", Level);
    }
}

using Game.Config;

namespace Game.Profile;

// What is told of the counters before they start again.
public partial class LogActionModel
{
    private readonly Dictionary<string, string> segmentation = [];

    private int[] Counters =>
    [
        ruby_receive, ruby_from_levelup, ruby_from_login_facebook, ruby_from_first_time, ruby_from_daily, ruby_from_quest,
        ruby_from_video_rewarded, ruby_from_online, ruby_from_challenge, ruby_from_other, coin_receive, coin_spent,
        count_song_purchase, spent, spent_for_song, spent_for_continue, spent_for_life, spent_for_other, click_ads, native_ads,
        native_ads_show, video_ads, fullScreen_ads, play_time, total_star, count_invite,
    ];

    public bool HasUpdateData() => Array.Exists(Counters, static count => count > 0) || song_play.Count > 0 || song_download_time.Count > 0 || item_spend_ruby.Count > 0;

    /// <summary>Reports every counter that is above 0, then begins anew.</summary>
    public void LogDataForZelAnalytic()
    {
        if (ruby_receive > 0) Attribute("af_ruby_receive", nameof(ruby_receive), ruby_receive);

        Receipt(nameof(ruby_from_levelup), ruby_from_levelup);
        Receipt(nameof(ruby_from_daily), ruby_from_daily);
        Receipt(nameof(ruby_from_login_facebook), ruby_from_login_facebook);
        Receipt(nameof(ruby_from_first_time), ruby_from_first_time);
        Receipt(nameof(ruby_from_quest), ruby_from_quest);
        Receipt(nameof(ruby_from_challenge), ruby_from_challenge);
        Receipt(nameof(ruby_from_online), ruby_from_online);
        Receipt(nameof(ruby_from_video_rewarded), ruby_from_video_rewarded);
        Receipt(nameof(ruby_from_other), ruby_from_other);

        Spending(nameof(spent_for_song), spent_for_song);
        Spending(nameof(spent_for_continue), spent_for_continue);
        Spending(nameof(spent_for_life), spent_for_life);
        Spending(nameof(spent_for_other), spent_for_other);

        if (coin_spent > 0) Report("coin_spent", coin_spent);
        Reset();
    }

    public void Reset()
    {
        ruby_receive = ruby_from_levelup = ruby_from_login_facebook = ruby_from_first_time = ruby_from_daily = ruby_from_quest = 0;
        ruby_from_video_rewarded = ruby_from_online = ruby_from_challenge = ruby_from_other = coin_receive = coin_spent = 0;
        count_song_purchase = spent = spent_for_song = spent_for_continue = spent_for_life = spent_for_other = 0;
        click_ads = native_ads = native_ads_show = video_ads = fullScreen_ads = play_time = total_star = count_invite = 0;
        list_song_name_purchased_today = [];
        list_song_name_purchased = [];
        song_play = [];
        song_download_time = [];
        item_spend_ruby = [];
        is_need_save = is_need_sync = false;
    }

    /// <summary>By what players are told apart; the same map every time.</summary>
    public Dictionary<string, string> makeSegmentationData()
    {
        segmentation["level"] = Level.ToString();
        segmentation["country"] = GeoLocationManager.CountryCode?.country ?? "";
        return segmentation;
    }

    private static void Receipt(string counter, int amount)
    {
        if (amount <= 0) return;
        Usage.Report(counter + "_new", counter + "_new", amount);
        Attribute("af_ruby_receive", counter, amount);
    }

    private static void Spending(string counter, int amount)
    {
        if (amount <= 0) return;
        Usage.Report(counter + "_new", counter + "_new", amount);
        Attribute("af_ruby_spent", counter, amount);
    }

    private static void Attribute(string name, string content, int quantity) => Usage.Report(name, "af_content_type", content, "af_quantity", quantity);
}

using System.Text.Json.Serialization;

namespace Game.Profile;

// The counters under the names that the server also reads: each is stored a second time, after all fields.
public partial class LogActionModel
{
    [JsonInclude, JsonPropertyOrder(1)] public int RubyReceive { get => ruby_receive; set => Change(ref ruby_receive, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromLevelUp { get => ruby_from_levelup; set => Change(ref ruby_from_levelup, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromLoginFacebook { get => ruby_from_login_facebook; set => Change(ref ruby_from_login_facebook, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromFirstTime { get => ruby_from_first_time; set => Change(ref ruby_from_first_time, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromDaily { get => ruby_from_daily; set => Change(ref ruby_from_daily, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromQuest { get => ruby_from_quest; set => Change(ref ruby_from_quest, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromVideoReward { get => ruby_from_video_rewarded; set => Change(ref ruby_from_video_rewarded, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromOnline { get => ruby_from_online; set => Change(ref ruby_from_online, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromChallenge { get => ruby_from_challenge; set => Change(ref ruby_from_challenge, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int RubyFromOther { get => ruby_from_other; set => Change(ref ruby_from_other, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int CoinReceive { get => coin_receive; set => Change(ref coin_receive, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int CoinSpent { get => coin_spent; set => Change(ref coin_spent, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int CountSongPurchase { get => count_song_purchase; set => Change(ref count_song_purchase, value); }
    [JsonInclude, JsonPropertyOrder(1)] public List<string> List_song_name_purchased_today { get => list_song_name_purchased_today; set => list_song_name_purchased_today = value; }
    [JsonInclude, JsonPropertyOrder(1)] public List<string> List_song_name_purchased { get => list_song_name_purchased; set => list_song_name_purchased = value; }
    [JsonInclude, JsonPropertyOrder(1)] public Dictionary<string, int> SongPlay { get => song_play; set => song_play = value; }
    [JsonInclude, JsonPropertyOrder(1)] public Dictionary<string, float> SongDownloadTime { get => song_download_time; set => song_download_time = value; }
    [JsonInclude, JsonPropertyOrder(1)] public int RubySpent { get => spent; set => Change(ref spent, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int SpendForSong { get => spent_for_song; set => Change(ref spent_for_song, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int SpendForContinue { get => spent_for_continue; set => Change(ref spent_for_continue, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int SpendForLife { get => spent_for_life; set => Change(ref spent_for_life, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int SpendForOther { get => spent_for_other; set => Change(ref spent_for_other, value); }
    [JsonInclude, JsonPropertyOrder(1)] public Dictionary<string, int> ItemSpendRuby { get => item_spend_ruby; set => item_spend_ruby = value; }
    [JsonInclude, JsonPropertyOrder(1)] public int ClickAds { get => click_ads; set => Change(ref click_ads, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int NativeAds { get => native_ads; set => Change(ref native_ads, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int NativeAdsShow { get => native_ads_show; set => Change(ref native_ads_show, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int VideoAds { get => video_ads; set => Change(ref video_ads, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int FullScreen_ads { get => fullScreen_ads; set => Change(ref fullScreen_ads, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int PlayTime { get => play_time; set => Change(ref play_time, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int TotalStar { get => total_star; set => Change(ref total_star, value); }
    [JsonInclude, JsonPropertyOrder(1)] public int CountInvite { get => count_invite; set => Change(ref count_invite, value); }

    private void Change(ref int counter, int value)
    {
        if (counter == value) return;
        counter = value;
        NeedSave();
    }
}

using Game.Config;

namespace Game.Ads;

/// <summary>One video that was asked for: what for, from where, and what the reward concerns.</summary>
public sealed record VideoRequest(TypeReward Type, string PlacementId)
{
    /// <summary>The song to unlock or to play, where the reward is one.</summary>
    public ConfigSongDataItem? Song { get; init; }

    /// <summary>The song's numeric id; some offers know no more.</summary>
    public int SongId { get; init; } = -1;

    /// <summary>The song to try, by whichever id it has.</summary>
    public string TrialSongId { get; init; } = "";

    public string Theme { get; init; } = "";

    /// <summary>Asked for while a look for the song was chosen.</summary>
    public bool IsThemeOffer { get; init; }

    /// <summary>The reward as analytics call it.</summary>
    public string Label { get; } = Type switch
    {
        TypeReward.Life or TypeReward.GachaKey => "item",
        TypeReward.Ruby or TypeReward.SpecialGiftRuby or TypeReward.RubyOnceTime => "currency",
        TypeReward.UnlockSong or TypeReward.UnlockSpecialSong => "song_unlock",
        TypeReward.ContinueGame => "revive",
        TypeReward.DubbleCoin => "currency_x2",
        TypeReward.DoubleExp => "exp_x2",
        TypeReward.DailyReward => "daily_reward",
        TypeReward.AbLevelReward => "level_reward",
        TypeReward.AbTrialSong => "ab_trial_song",
        TypeReward.SongPlayCheckPoint => "play_checkpoint",
        TypeReward.WatchRewardAdsToPlayEndless => "play_endless",
        TypeReward.X2GiftBox => "gift_x2",
        TypeReward.UnlockSelectionThemeV2 => "theme_unlock",
        TypeReward.RoomPasswordDay => "bm_room_password",
        TypeReward.SongChangeDay => "bm_song_search",
        TypeReward.ShopItem_Tile => "tile",
        TypeReward.ShopItem_Background => "background",
        _ => Type.ToString(),
    };

    /// <summary>The player has what was promised: a video pays once, however its end is reported.</summary>
    internal bool IsGranted { get; set; }
}

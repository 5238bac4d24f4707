namespace Game.Config;

// Where videos are offered.
public static partial class GameConsts
{
    /// <summary>The requests for a video that are reported, by their number over all runs.</summary>
    public static readonly IReadOnlyList<int> LOG_VIDEOADS_CLICK_LIST = [12, 14, 18, 21, 27];

    public static class PlacementId
    {
        public const string DIAMOND_SOCIALTAB = "diamond_socialtab";
        public const string DIAMOND_RESULT = "diamond_result";
        public const string DIAMOND_SHOP = "diamond_shop";
        public const string DIAMOND_SONGLIST = "diamond_songlist";
        public const string DIAMOND_CHALLENGE = "diamond_challenge";
        public const string REBORN = "reborn";
        public const string SEASONAL = "seasonal";
        public const string DOUBLE = "double";
        public const string DIAMOND_GIFTPOPUP = "diamond_giftpopup";
        public const string TRIAL_ALBUMTAB = "trial_albumtab";
        public const string TRIAL_SONGLIST = "trial_songlist";
        public const string CHECK_POINT = "checkpoint";
        public const string SPECIAL_SONG = "tab_special_song";
        public const string ROOM_PASSWORD = "onlinepassword";
        public const string ROOM_SONG_CHANGE = "onlinesearch";
        public const string SHOP = "shop";
        public const string THEME_SHOP = "theme_shop";
        public const string EDIT_AVATAR_POPUP = "edit_avatar_popup";
    }
}

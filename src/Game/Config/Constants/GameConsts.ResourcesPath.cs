namespace Game.Config;

public static partial class GameConsts
{
    /// <summary>The templates that stand in the main menu and the older song list. <c>PrefabLoader</c> takes one by the name of its constant.</summary>
    public static class ResourcesPath
    {
        // The panels of the main menu.
        public const string HOME_TAB_PREFAB = "Scene/UGUI/UGUI_Home";
        public const string DISCOVERY_TAB_PREFAB = "Scene/UGUI/UGUI_Discovery";
        public const string QUEST_TAB_PREFAB = "Scene/UGUI/UGUI_Quest";
        public const string BADGE_TAB_PREFAB = "Scene/UGUI/UGUI_Badge";
        public const string PROFILE_TAB_PREFAB = "Scene/UGUI/UGUI_Profile";
        public const string LEADERBOARD_TAB_PREFAB = "Scene/UGUI/UGUI_Leaderboard";
        public const string ONLINE_TAB_PREFAB = "Scene/UGUI/UGUI_ModeOnline";
        public const string BATTLE_MODE_TAB_PREFAB = "Scene/UGUI/UGUI_Battle";
        public const string SHOP_TAB_PREFAB = "Scene/UGUI/UGUI_Shop";
        public const string SEARCH_TAB_PREFAB = "Scene/UGUI/UGUI_Search";
        public const string SOCIAL_TAB_PREFAB = "Prefabs/Social";

        // The lists of the older song list.
        public const string ALBUM_LIST_PREFAB = "Prefabs/ScrollView_Album";
        public const string CHART_LIST_PREFAB = "Prefabs/ScrollView_Chart";
        public const string FAVORITE_LIST_PREFAB = "Prefabs/ScrollView_Favorite";
        public const string SPECIAL_SONG_LIST_PREFAB = "Prefabs/ScrollView_SpecialSongs";
        public const string VIP_PREFAB = "Prefabs/ScrollView_Vip";
        public const string GENRE_PREFAB = "Prefabs/ScrollView_Genre";
        public const string SONGS_CUSTOM_PREFAB = "Prefabs/ScrollView_Songs_Custom";
        public const string ARTIST_PREFAB = "Prefabs/ScrollView_DailyMix";
    }
}

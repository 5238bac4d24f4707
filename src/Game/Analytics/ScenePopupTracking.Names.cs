namespace Game.Analytics;

// What events call each place.
public static partial class ScenePopupTracking
{
    private static readonly Dictionary<string, string> places = new()
    {
        ["introscene"] = "splash",
        ["SplashScreen"] = "loading",
        ["HOME"] = "home",
        ["MergeSceneUI_3"] = "home_scene",
        ["DISCOVERY"] = "discover",
        ["ONLINE"] = "battle",
        ["QUEST"] = "mission",
        ["GamePlay"] = "ap",
        ["ResultUI"] = "result",
        ["Lobby"] = "battle_room_in",
        ["RoomPlayer"] = "battle_room_list",
        ["Onboarding"] = "demographic_survey",
        ["SpecialThankPopup"] = "special_thanks",
        ["FeedbackPopup"] = "feedback",
        ["UserProfilerPopup"] = "user_profile",
        ["OnlineSelectSongPopup"] = "battle_song_in",
        ["QuestInfo"] = "mission_info_first_shown",
        ["MessagePopup"] = "message_popup",
        ["ShopPopup"] = "header_shop",
        ["RewardSongPopup"] = "mission_song_reward",
        ["ChooseLanguagePopUp"] = "language",
        ["LeaderboardPopup"] = "leaderboard",
        ["ProfileOnlinePopup"] = "battle_user_profile",
        ["TournamentRewardPopup"] = "mission_booster_reward",
        ["LoginMessagePopup"] = "facebook_login_request",
        ["BattleRankingSeasonAvatarPopup"] = "avatar_change",
        ["MessageOnlinePopup"] = "batlle_message",
        ["AcceptTermsChatPopUp"] = "batlle_chat_terms",
        ["settings"] = "setting",
        ["search"] = "search",
        ["ingamepopup"] = "ingame_popup",
        ["CreatePlaylistViewController(Clone)"] = "create_playlist",
        ["PlaylistViewController(Clone)"] = "playlist_song",
        ["SharePlaylistViewController(Clone)"] = "playlist_share",
        ["AddToPlaylistViewController(Clone)"] = "add_to_playlist",
        ["SearchSongToAddViewController(Clone)"] = "search_add_playlist",
        ["see_all genres"] = "discover.genre_all",
        ["see_all online"] = "discover.battle_all",
        ["see_all recently play"] = "discover.recently_play_all",
        ["see_all popular song"] = "discover.popular_song_all",
        ["see_all albums"] = "discover.album_all",
        ["see_all My Playlists"] = "discover.playlist_all",
        ["see_all 3crown"] = "discover.3crown_all",
        ["see_all artists"] = "discover.artist_all",
    };

    public static string StandardizeName(string name) => places.GetValueOrDefault(name, name);
}

namespace Game.Analytics;

/// <summary>What a hint explains, as events name it.</summary>
public enum FeatureScreen
{
    discover_tab = 0,
    create_playlist = 1,
    name_playlist = 2,
    add_song_playlist = 3,
    nonstop = 4,
    battle_tab = 5,
    custom_match = 6,
    create_room = 7,
    password_room = 8,
    download = 9,
    play = 10,
    checkpoint = 11,
    quick_match = 12,
    mission_tab = 13,
    home = 14,
    leaderboard = 15,
    profile = 16,
    crown = 17,
    favorite = 18,
    preview = 19,
    see_all = 20,
    search = 21,
    fav_playlist = 22,
}

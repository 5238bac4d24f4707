using System.Text;
using Game.Config;

namespace Game.Profile;

// Taking over what the cloud knows.
public partial class PlayerDataService
{
    /// <summary>The second profile is about to take the place of the first. Whoever has something of this device to keep puts it there.</summary>
    public event Action<PlayerDataModel, PlayerDataModel>? Replacing;

    /// <summary>There is another profile now.</summary>
    public event Action? Replaced;

    /// <summary>
    /// Makes the server's copy the profile. Balances, levels, progress and unlocks come from it; what only this device
    /// knows stays. The caller writes the file.
    /// </summary>
    public void SetDataFromServer(PlayerDataModel newPlayer)
    {
        var local = GetPlayerData();
        if (newPlayer.SyncLocalData.songFirstPlayed is not { Count: > 1 } && local.SyncLocalData.songFirstPlayed is { } first)
            newPlayer.SyncLocalData.songFirstPlayed = [.. first];

        KeepTournament(local, newPlayer);
        if (newPlayer.currentQuests == null) (newPlayer.currentQuests, newPlayer.questCycle) = (local.currentQuests, local.questCycle);
        newPlayer.userFirstPlayDate = local.userFirstPlayDate;
        newPlayer.FirstDateSOTD = local.FirstDateSOTD;
        newPlayer.sotdList = local.sotdList;
        if (ABTestManager.Instance.ABTestWordHunt.enabled) KeepWordHunt(local, newPlayer);
        Replacing?.Invoke(local, newPlayer);
        newPlayer.playlists ??= local.playlists;
        if (newPlayer.kidModeAvatarId == 0) newPlayer.kidModeAvatarId = local.kidModeAvatarId;
        if (string.IsNullOrEmpty(newPlayer.kidProfileName)) newPlayer.kidProfileName = local.kidProfileName;
        newPlayer.SyncLocalData.shopData ??= local.SyncLocalData.shopData;
        // The clock counts on from the time that this device was told last, not from the moment of the upload.
        newPlayer.SyncLocalData.SetCurrentTime(local.SyncLocalData.GetCurrentTime());

        playerData = newPlayer;
        newPlayer.device_sync_name = newPlayer.DeviceSyncName;
        Replaced?.Invoke();
        (newPlayer.countAlbums, newPlayer.countArtist, newPlayer.countGenre) = (local.countAlbums, local.countArtist, local.countGenre);

        MessageBus.Annouce(MessageBusType.UserDataChanged);
        MessageBus.Annouce(MessageBusType.LifeChanged);
    }

    /// <summary>Leaves a copy that gives way in a file of its own beside the profile, as the profile is written.</summary>
    internal void KeepAside(PlayerDataModel copy) =>
        FileUtilities.SaveFile(Encoding.UTF8.GetBytes(FileUtilities.EncodeData(ToJson(copy))), $"{FileName}.kept-{DateTime.Now:yyyyMMdd-HHmmss}");

    /// <summary>Takes the balances and unlocks that a sign-in answered with, and writes them.</summary>
    public void ResetPlayerData(CloudLoginResult res)
    {
        if (res.data is not { } server) return;

        var profile = GetPlayerData();
        profile.DeviceId = server.device_id;
        TakeEconomy(server);
        profile.coin = Math.Max(0, profile.coin);
        profile.gacha_key = server.gacha_key;
        profile.elo_system = server.elo_system;
        profile.favorite = server.favorite;
        profile.favoriteKid = server.favoriteKid;
        profile.online_win = server.online_win;
        profile.online_lose = server.online_lose;
        ForceSaveButNotNeedSync();
    }

    /// <summary>Takes the balances, the level and what was bought as the server has them. The caller writes the file.</summary>
    internal void TakeEconomy(PlayerDataModel server)
    {
        var profile = GetPlayerData();
        profile.index_update = server.index_update;
        profile.level = Math.Max(1, server.level);
        profile.exp_next_level = Math.Max(0, server.exp_next_level);
        profile.ruby = Math.Max(0, server.ruby);
        profile.coin = server.coin;
        profile.song_buy = server.song_buy ?? [];
        profile.songpack_buy = server.songpack_buy ?? [];
    }

    private static void KeepTournament(PlayerDataModel local, PlayerDataModel server)
    {
        if (!string.IsNullOrEmpty(server.appsflyer_id))
        {
            if (server.appsflyer_id != local.appsflyer_id) TournamentState.needCheckTournament = true;
            return;
        }
        server.appsflyer_id = local.appsflyer_id;
        server.tournament_id = local.tournament_id;
        server.crownsTournament = local.crownsTournament;
        server.crownsOldTournament = local.crownsOldTournament;
        server.claimedPersonalReward = local.claimedPersonalReward;
        server.oldClaimedPersonalReward = local.oldClaimedPersonalReward;
        server.first_score = local.first_score;
        TournamentState.needCheckTournament = false;
    }

    private static void KeepWordHunt(PlayerDataModel local, PlayerDataModel server)
    {
        if (string.IsNullOrEmpty(server.wordHuntLastCycleTime))
        {
            server.wordHuntLastCycleTime = local.wordHuntLastCycleTime;
            server.countCycleWordHunt = local.countCycleWordHunt;
            server.claimedWordHunts = local.claimedWordHunts;
            server.huntingWord = local.huntingWord;
            server.huntedLetters = local.huntedLetters;
        }
        else if (server.countCycleWordHunt == -1)
        {
            server.countCycleWordHunt = 0;
        }
    }
}

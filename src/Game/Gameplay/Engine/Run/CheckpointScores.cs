using Game.Charts;
using Game.Config;
using Game.Profile;

namespace Game.Gameplay.Engine;

/// <summary>What a song has given by the time a checkpoint is reached.</summary>
public static class CheckpointScores
{
    private const int MostActiveTiles = 18;
    private const int MostTicks = 99;
    private const int FirstCheckpoint = 3;

    private static readonly int[] endsOfLoops = [3, 3, 5, 6];

    /// <summary>The checkpoint at or below a number of stars: 3, 5 or 6, or -1 for none.</summary>
    public static int ClampToEndLoop(int star) =>
        star < FirstCheckpoint ? -1 : endsOfLoops[Math.Min(star - FirstCheckpoint, endsOfLoops.Length - 1)];

    /// <summary>The score that a chart gives up to a star, when every tile is hit perfectly.</summary>
    public static int GetTotalScoreAtStar(this PlayerDataService player, int star, IReadOnlyList<NoteData> notesData, float scale, float beginSpeed, float tileSizeY)
    {
        var perfect = ConfigManager.Instance.configs?.SCORE_PERFECT ?? 5;
        var total = 0;
        for (var i = 0; i < notesData.Count; i++)
        {
            total += perfect;
            var note = notesData[i];
            if (note.duration <= 0 || note.type is not (NoteDataType.Multi or NoteDataType.Dual_Multi or NoteDataType.Multi_Sfx or NoteDataType.Dual_Multi_Sfx)) continue;

            // A long tile is as long as the lanes scroll fast at the moment when it is made.
            var speed = notesData[i >= MostActiveTiles ? i - MostActiveTiles : i].speedBegin * beginSpeed * scale;
            total += Math.Clamp((int)MathF.Ceiling(speed * (note.durationScaleApplied / scale) / tileSizeY), 0, MostTicks);
        }
        return Math.Min(star, 6) switch { 5 => total * 2, 6 => total * 3, _ => total };
    }

    /// <summary>Gives a checkpoint to a song that was played before there were any.</summary>
    public static void GenerateCheckpointForOldUser(
        this PlayerDataService player, IReadOnlyList<NoteData> notesData, PlayerSongModel? userSongData, ConfigSongDataItem songConfig, float scale, float beginSpeed, float tileSizeY)
    {
        if (userSongData == null || player.GetPlayerData().HasSongCheckpoint(userSongData.GetCorrectId())) return;

        var star = ClampToEndLoop(userSongData.star);
        if (star >= 3) player.GetPlayerData().SaveSongCheckpoint(userSongData.GetCorrectId(), player.GetTotalScoreAtStar(star, notesData, scale, beginSpeed, tileSizeY), star, false);
    }
}

using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

/// <summary>The letters of the word hunt that one song may show, and when the next one comes.</summary>
public sealed class SongLetters
{
    private const int SongsBefore = 2;

    /// <summary>Seconds from one letter to the next, and until one that was not taken is shown again.</summary>
    public const float intervalUntilNextLetter = 30, intervalUntilRespawn = 10;

    /// <summary>How many were seen and taken in this song.</summary>
    public int letterShown, letterCollected;

    /// <summary>When the next one comes.</summary>
    public float timeToSpawnLetter;

    private readonly List<LetterShownInfo> letters = [];

    public static bool isWordHuntGame() => ABTestManager.Instance.ABTestWordHunt.enabled
        && GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL && GlobalService.Instance.GetSongStartTotal(false) > SongsBefore;

    public void SetLettersToCollect(WordHuntManager hunt)
    {
        letterShown = letterCollected = 0;
        letters.Clear();
        var (positions, left) = hunt.GetLettersToCollect();
        for (var i = 0; i < left.Count; i++) letters.Add(new LetterShownInfo { index = positions[i], letter = left[i] });
    }

    public LetterShownInfo? GetLetterShownInfo(string letter) => letters.Find(info => info.letter == letter);

    public void WordHuntManager_OnCollected(WordHuntManager sender, WordHuntEventArgs args)
    {
        letterCollected++;
        timeToSpawnLetter += intervalUntilNextLetter - intervalUntilRespawn;
        if (GetLetterShownInfo(args.LastLetterCollected) is not { } info) return;
        letters.Remove(info);
        WordHuntEventTracking.LogWordHuntLetterCollected(info.index + 1, info.position != TileWord.WordPosEnum.CENTER, info.timeAppear);
    }
}

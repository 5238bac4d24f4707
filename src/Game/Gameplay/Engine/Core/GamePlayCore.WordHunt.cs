using System.Numerics;
using Game.Config;
using Game.LiveOps;
using Game.Profile;
using Stage.World;

namespace Game.Gameplay.Engine;

// The letters of the word hunt that this song may show.
public sealed partial class GamePlayCore
{
    private const int SongsBefore = 2;

    /// <summary>Seconds from one letter to the next, and until one that was not taken is shown again.</summary>
    public float intervalUntilNextLetter = 30, intervalUntilRespawn = 10;

    /// <summary>How many were seen and taken in this song.</summary>
    public int letterShown, letterCollected;

    /// <summary>When the next one comes.</summary>
    public float timeToSpawnLetter;

    /// <summary>Flies where a letter was taken.</summary>
    public Particles? collectWordVFX;

    private readonly List<LetterShownInfo> letters = [];

    public bool isWordHuntGame() => ABTestManager.Instance.ABTestWordHunt.enabled
        && GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL && GlobalService.Instance.GetSongStartTotal(false) > SongsBefore;

    public void SetLettersToCollect()
    {
        letterShown = letterCollected = 0;
        timeToSpawnLetter = 0;
        letters.Clear();
        if (!isWordHuntGame() || WordHuntManager.instance is not { } hunt) return;
        var (positions, left) = hunt.GetLettersToCollect();
        for (var i = 0; i < left.Count; i++) letters.Add(new LetterShownInfo { index = positions[i], letter = left[i] });
    }

    public LetterShownInfo? GetLetterShownInfo(string letter) => letters.Find(info => info.letter == letter);

    public void TileWord_OnHit(TileBase? tile, string letter)
    {
        if (collectWordVFX != null && tile != null)
        {
            collectWordVFX.Node.Position = tile.Node.Position;
            collectWordVFX.Play();
        }
        WordHuntManager.instance?.ShowNotification(false, null);
    }

    public void WordHuntManager_OnCollected(WordHuntManager sender, WordHuntEventArgs args)
    {
        PlayerDataService.Instance.GetPlayerData().huntedLetters = args.huntedLetters;
        letterCollected++;
        timeToSpawnLetter += intervalUntilNextLetter - intervalUntilRespawn;
        if (GetLetterShownInfo(args.LastLetterCollected) is not { } info) return;
        letters.Remove(info);
        WordHuntEventTracking.LogWordHuntLetterCollected(info.index + 1, info.position != TileWord.WordPosEnum.CENTER, info.timeAppear);
    }

    /// <summary>Whether a place is on the screen.</summary>
    internal bool IsSeen(Vector3 place) =>
        top != null && bottom != null && left != null && right != null
        && place.Y <= top.Position.Y && place.Y >= bottom.Position.Y && place.X >= left.Position.X && place.X <= right.Position.X;
}

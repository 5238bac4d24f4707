using System.Numerics;
using Game.Charts;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>What notes that drive the music ask of the scene in which they lie. All lengths are pixels.</summary>
public interface INoteField
{
    float TileWidth { get; }

    Node LineRoot { get; }

    int FixStartHeight { get; }

    float DistanTouchFalse { get; }

    /// <summary>Of the whole field.</summary>
    float Scale { get; }

    /// <summary>How far the field has moved in this frame.</summary>
    float CacheDeltaMove { get; }

    /// <summary>How many times as fast as recorded the current section runs.</summary>
    float SpeedSoundTrack { get; }

    /// <summary>The next tap goes on after a pause.</summary>
    bool CacheForContinue { get; set; }

    /// <summary>The song is only listened to.</summary>
    bool IsListenThisSong { get; }

    bool CanAddAvatarToNextNotes(NoteBase note);

    void CacheTouchForNote(TouchCover touch, NoteBase note);

    void IncreasePressSuccessSync(NoteBase note, Vector3 worldPosition);

    void IncreasePressSuccess(NoteBase note);

    void PlaySound(NoteData note, float fromTime, float timeKeepSong, float speed);

    void PlaySoundStart();

    void UpdateNewPointInProgressShowFriend();

    void TappedNote(int mode);

    void IncreaseAndShowScore(int mode, int score);

    void OnStartGame(bool isOnline);

    // For the theme.
    void NoteTouch(bool touchOn, bool endRoundMidi);

    void NoteTouch(Vector3 position, int tileIndex, bool isLongNote);

    void NoteEnded(int tileIndex);
}

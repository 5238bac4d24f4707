namespace Game.Music;

/// <summary>What of a song is on the device already.</summary>
public enum PreDownloadState
{
    EMPTY = 0,
    DOWNLOADING = 1,
    DOWNLOADED_SONG = 2,
    DOWNLOADED_MIDI = 3,
    DONE = 4,
}

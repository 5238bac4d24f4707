using System.Collections;
using Game.Charts;
using Game.Charts.TapDriven;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Device;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

/// <summary>Loads the current song for the lanes whose notes drive the music: its notes first, then its sound.</summary>
public sealed class LevelLoader : Component
{
    /// <summary>Tells the player what is going on.</summary>
    public Label? lblMessage;

    /// <summary>Fades out once the song is there.</summary>
    public Group? BG;

    /// <summary>Shown while something is fetched.</summary>
    public Node? progressbar;

    public event Action<string>? OnDownloadSongError;

    public event Action<float>? OnDownloadSongProgress;

    /// <summary>The song is ready.</summary>
    public event Action<bool>? OnSongParsed;

    /// <summary>1 while the notes are loaded, 2 while the sound is.</summary>
    public int currentStep { get; private set; }

    public ConfigSongDataItem? currentItemSongPlay { get; private set; }

    private static ChordaraGameplayData Data => ChordaraGameplayData.Instance;

    private bool songpased;

    public bool CheckSongpased() => songpased;

    /// <summary>Loads the song that is chosen, whichever is named.</summary>
    public void DownLoadAndCacheSongData(ConfigSongDataItem song)
    {
        LogV2.Log($"DownLoadAndCacheSongData: {song.songName}");
        var current = currentItemSongPlay = GlobalService.Instance.CurrentSongPlay ?? song;
        songpased = false;

        LevelLoader2.LogFirstRun("load MP3");
        Fetch(1, "141", "142", current.GetNoteDataName(), current.versionNoteData, current.NoteDataUrl, 5, 2, PrepareNoteData);
    }

    /// <summary>Fades out and gives way to the song.</summary>
    public void Hide()
    {
        if (IsLive) Run(FadeOut());
    }

    protected override void Created() => Node.Add<StorageWatch>();

    private void PrepareNoteData(byte[] data)
    {
        var song = currentItemSongPlay!;
        var name = song.GetNoteDataName();
        LevelLoader2.LogFirstRun("FN Tutorial Decypt Data");
        try
        {
            data = CryptoHelper.Open(data, name);
        }
        catch (Exception e)
        {
            Refuse("error while decrypt midi file, " + e.Message);
            return;
        }

        new MidiNoteGenerator().GenerateNotes(data, ChordaraGameplayData.difficult, null, notes =>
        {
            var latency = ConfigManager.Tuning.AudioLatency;
            foreach (var note in notes) note.timeAppear += latency;
            LogV2.Log($"Notes count: {notes.Count}");
            Data.notesData = notes;
            LevelLoader2.LogFirstRun("FN Tutorial Loaded Midi");
            Fetch(2, "144", "145", song.GetAudioFileName(), song.versionAudioFile, song.urlAudioFile, 10, 3, _ => LoadGame());
        }, Refuse);

        // The same bytes would fail for ever: the next load fetches them anew.
        void Refuse(string error)
        {
            FileUtilities.DeleteFile(name);
            Fail($"{Localization.Get("143")} {error}");
        }
    }

    private void LoadGame()
    {
        ChordaraNativeAudio.Instance.OpenAudio(currentItemSongPlay!.GetLocalAudioFilePath());
        Data.backgroundTrack = null;
        songpased = true;
        OnSongParsed?.Invoke(true);
        LevelLoader2.LogFirstRun("FN Tutorial Loaded MP3");
    }

    /// <summary>Takes a file from the cache or the shipped ones, else from its address, and keeps it.</summary>
    private void Fetch(int step, string status, string failure, string name, float version, string url, float patience, int retries, Action<byte[]> arrived)
    {
        currentStep = step;
        OnDownloadSongProgress?.Invoke(0);
        if (lblMessage != null) lblMessage.Text = Localization.Get(status);

        var isLocal = false;
        GlobalService.Instance.CheckCachedData(name, (int)version, ref url, ref isLocal);
        if (isLocal && FileUtilities.LoadFile(name) is { } kept)
        {
            arrived(kept);
            return;
        }
        if (!Reachability.IsOnline && !currentItemSongPlay!.IsLocalFile)
        {
            Fail(Localization.Get("140"));
            return;
        }

        ShowProgress(true);
        DownloadFileUtil.Instance.OnDownloadFile2<byte[]>(url, (request, _) =>
        {
            // The player has left, and may be loading another song by now.
            if (IsDestroyed) return;
            ShowProgress(false);
            if (request?.bytes is not { } bytes)
            {
                Fail(Localization.Get(failure));
            }
            else if (FileUtilities.SaveFile(bytes, name) is null)
            {
                FullStorage.Tell();
                Fail(Localization.Get(failure));
            }
            else
            {
                OnDownloadSongProgress?.Invoke(1);
                arrived(bytes);
            }
        }, progress => OnDownloadSongProgress?.Invoke(progress), patience, retries);
    }

    private void ShowProgress(bool isShown)
    {
        if (progressbar != null) progressbar.IsOn = isShown;
    }

    private void Fail(string error) => OnDownloadSongError?.Invoke(error);

    private IEnumerator FadeOut()
    {
        yield return Wait.EndOfFrame;
        if (BG != null) BG.FadeTo(0, 1).OnDone(() => Node.IsOn = false);
        else Node.IsOn = false;
    }
}

using Game.Config;
using Game.Core;
using Game.Profile;
using Game.Tests.Config;
using Stage.Storage;

namespace Game.Tests.Profile;

/// <summary>A new player on an empty stage, at noon of the first day of 2026.</summary>
public abstract class ProfileTest : ConfigTest
{
    protected const string FileName = "ProfileService";
    protected static readonly DateTime Noon = new(2026, 1, 1, 12, 0, 0);

    protected ProfileTest()
    {
        // Some tests put a folder in the file's place, which is then set aside.
        foreach (var folder in Directory.GetDirectories(AppFolders.Data, FileName + "*")) Directory.Delete(folder, true);
        foreach (var file in Directory.GetFiles(AppFolders.Data, FileName + "*")) File.Delete(file);
        FileUtilities.DeleteFile("ActionService");
        // Other tests may have ended in the middle of a song.
        ScreenInFront.Scene = Scenes.IntroScene;
        Stage = new TestStage { Step = 0.05 };
        Restart();
    }

    protected TestStage Stage { get; private set; }

    internal DeviceTime Device { get; } = new(Noon);

    protected static PlayerDataService Service => PlayerDataService.Instance;

    protected static PlayerDataModel Player => Service.GetPlayerData();

    protected static GlobalService Hub => GlobalService.Instance;

    public override void Dispose()
    {
        Stage.Dispose();
        base.Dispose();
    }

    /// <summary>The next run on the same device; what was not saved is lost.</summary>
    protected void Restart()
    {
        Stage.Dispose();
        Stage = new TestStage { Step = 0.05 };
        LogActionService.Instance.Forget();
        ScreenInFront.Scene = Scenes.IntroScene;
        MessageBus.Instance.Initialize();
        Hub.Device = Device;
    }

    /// <summary>
    /// Runs on until an answer from a server is there. Frames take their time, or the game would give up before it comes; and where
    /// a busy machine holds the answer up, the game's clock goes no faster than the real one.
    /// </summary>
    protected void WaitFor(Func<bool> condition)
    {
        var step = Stage.Step;
        for (var i = 0; i < 4000 && !condition(); i++)
        {
            if (i == 300) Stage.Step = 0.005;
            Thread.Sleep(5);
            Stage.Frames();
        }
        Stage.Step = step;
        condition().ShouldBeTrue();
    }

    /// <summary>Installs a catalogue; songs without a content id get their own.</summary>
    protected static void Catalogue(params ConfigSongDataItem[] songs)
    {
        var table = new ConfigSongData();
        table.ManualParseFromString("header\n");
        foreach (var song in songs)
        {
            if (song.troveID.Length == 0) song.troveID = "trove" + song.id;
            table.AppendAutoContentForTest(song, table.count);
        }
        Config.configSongData = table;
    }

    /// <summary>Collects the payloads of a message from now on.</summary>
    protected static List<T> Hear<T>(MessageBusType type)
    {
        var heard = new List<T>();
        MessageBus.Instance.Subscribe(type, message => heard.Add((T)message.data!));
        return heard;
    }
}

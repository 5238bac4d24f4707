using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;

namespace Game.Tests.Gameplay;

public sealed class NativeAudioTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly RecordedPlayer player;
    private readonly string song = Path.GetTempFileName();

    public NativeAudioTests()
    {
        (var native, player) = RecordedPlayer.Make();
        SP.Reset(native);
    }

    [Fact]
    public void OnlyChangesAreSentAndWithinTheirRange()
    {
        SP.volume = 1.0005f;
        SP.volume = -1;
        SP.playingSpeed = 0.5f;
        SP.playingSpeed = 6;
        SP.playingSpeed = 4.0004f;
        ChordaraNativeAudio.Instance.SetChangePitch(false);
        ChordaraNativeAudio.Instance.SetChangePitch(false);
        player.Calls.ShouldBe(["SetVolume 0", "SetPlayingSpeed 4", "SetPreservePitch True"]);
    }

    [Fact]
    public void AFileIsOpenedOnceAndSeeksStayInside()
    {
        SP.OpenAudio(song + ".missing");
        SP.OpenAudio(song, 6, true);
        SP.OpenAudio(song, 2);
        SP.playingPosition = 12;
        player.Answers["GetDuration"] = 60f;
        SP.playingPosition = 99;
        SP.playingPosition = -3;
        SP.CloseAudio();
        SP.CloseAudio();
        player.Calls.Where(static call => !call.StartsWith("Get")).ShouldBe(
            ["SetPreservePitch True", "SetPlayingSpeed 6", $"OpenFile {song}", "Seek 0", "Seek 60", "Seek 0", "CloseFile"]);
    }

    [Fact]
    public void ThePlaceIsReckonedOnBetweenTwoQuestions()
    {
        player.Answers["GetDuration"] = 60f;
        player.Answers["GetPlayingPosition"] = 33f;
        SP.playingSpeed = 2;
        SP.playingPosition = 10;
        stage.Seconds(0.05);
        SP.smoothPlayingPosition.ShouldBe(10.1f, 0.001f);
        stage.Seconds(0.2);
        SP.smoothPlayingPosition.ShouldBe(33);
    }

    [Fact]
    public void WithNothingOpenTheSongIsAlmostWithoutLength()
    {
        GlobalService.Instance.CurrentSongPlay = new ConfigSongDataItem();
        ChordaraNativeAudio.Instance.GetClipLength().ShouldBe(1e-15f);
        player.Answers["GetDuration"] = 60f;
        ChordaraNativeAudio.Instance.GetClipLength().ShouldBe(60);
    }

    [Fact]
    public void BeatsAndPausesReachTheGameAndThePlayer()
    {
        player.Answers["DetectBeat"] = "a|b|120|d|98";
        SP.GetBeatInfo(song).ShouldBe(new BeatInfo(98, 120, 0));
        player.Answers["DetectBeat"] = "error|no beat";
        SP.GetBeatInfo(song).ShouldBeNull();
        player.Calls.Clear();
        ChordaraNativeAudio.Instance.Init();
        SceneTree.Notify(AppNotice.Paused);
        SceneTree.Notify(AppNotice.Resumed);
        player.Calls.ShouldBe(["OnBackground", "OnForeground"]);
    }

    public void Dispose()
    {
        SP.Reset();
        File.Delete(song);
        stage.Dispose();
    }
}

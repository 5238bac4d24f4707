using Game.App;
using Game.Config;
using Game.Core;
using Game.Music;
using Game.Profile;
using Stage.Frame;
using Stage.Sound;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Music;

/// <summary>Listens to what comes out of a device whose clock is the test's: each song is a steady level of its own.</summary>
public sealed class MenuMusicTests : IDisposable
{
    private const float SongLevel = 0.4f;
    private readonly TestStage stage = new() { Step = 0.05 };
    private readonly ConfigSongDataItem song = new() { id = 1, songName = "One", urlAudioFile = "one.wav" };
    private readonly ConfigSongDataItem other = new() { id = 2, songName = "Two", urlAudioFile = "two.wav" };
    private readonly AudioEffectManager sounds;
    private readonly MenuMusic music;
    private float level;

    public MenuMusicTests()
    {
        SoundDevice.Current = SoundDevice.Offline(() => (long)(Time.RealNow * 1e9), listener: heard => level = heard.Length > 0 ? heard[^1] : level);
        MessageBus.Instance.Initialize();
        Preferences.SetInt("soundbackground", 1);
        FileUtilities.SaveFile(Steady(SongLevel), song.GetAudioFileName());
        FileUtilities.SaveFile(Steady(SongLevel / 2), other.GetAudioFileName());
        SceneManager.Instance.CurrentScene = Scenes.ResultUI;
        GlobalService.Instance.CurrentSongPlay = song;
        sounds = AudioEffectManager.Instance;
        music = MenuMusic.Instance;
    }

    public void Dispose()
    {
        GlobalService.Instance.CurrentSongPlay = null;
        stage.Dispose();
        SoundDevice.Current = SoundDevice.Offline(() => 0);
    }

    [Fact]
    public void The_last_song_asked_for_plays_at_half_volume()
    {
        music.PlayDelayBG(other);
        music.PlayDelayBG(song);
        HearsSoon(SongLevel / 2);
        Listen(1);
        level.ShouldBe(SongLevel / 2, 0.01);
    }

    [Fact]
    public void A_preview_takes_the_place_of_the_music_and_gives_it_back()
    {
        music.PlayBGwithCache(null, 0);
        HearsSoon(SongLevel / 2);

        music.PlayPreviewSong(Clip.Decode("preview", Steady(0.8f)));
        HearsSoon(0.8f);
        music.PlayDelayBG(other);
        Listen(1);
        level.ShouldBe(0.8f, 0.01);

        music.StopPreviewSong();
        Listen(1);
        level.ShouldBe(0, 0.01);
        HearsSoon(SongLevel / 2);
    }

    [Fact]
    public void Music_comes_back_after_a_fade_out_that_was_broken_off()
    {
        music.PlayBGwithCache(null, 0);
        HearsSoon(SongLevel / 2);
        music.StopBG(isStop: true, fade: true);
        Listen(0.3);
        music.FadeVolumeBGMusic(0.5f, 0.1f, forceMute: false, forceV: 0.5f);
        Listen(2);
        music.PlayBGwithCache(null, 0);
        HearsSoon(SongLevel / 2);
    }

    [Fact]
    public void No_music_in_a_game_nor_against_the_players_wish()
    {
        Preferences.SetInt("soundbackground", 0);
        music.PlayBGwithCache(null, 0);
        Listen(1);
        level.ShouldBe(0);

        SceneManager.Instance.CurrentScene = Scenes.GamePlay;
        music.MuteBGSound(false);
        Listen(1);
        level.ShouldBe(0);

        SceneManager.Instance.CurrentScene = Scenes.ResultUI;
        music.PlayBG(null, 0);
        HearsSoon(SongLevel / 2);
    }

    [Fact]
    public void An_effect_cuts_off_the_one_before_it()
    {
        sounds.PlaySound(Clip.Decode("long", Steady(0.5f)), 1);
        HearsSoon(0.5f);
        sounds.PlaySound(Clip.Decode("next", Steady(0.3f)), 1);
        HearsSoon(0.3f);
        sounds.SetVolumeEffect(0.5f, force: true);
        sounds.PlaySound(Clip.Decode("forced", Steady(0.3f)), 1);
        HearsSoon(0.15f);
    }

    [Fact]
    public void A_tap_is_heard_over_the_effect_that_plays()
    {
        sounds.PlaySound(Clip.Decode("effect", Steady(0.5f)), 1);
        HearsSoon(0.5f);
        stage.Scene.Add("Button").Add<Button>().Tap();
        stage.Until(() =>
        {
            SoundDevice.Current.Update();
            return Math.Abs(level - 0.5f) > 0.01;
        }).ShouldBeTrue();
        HearsSoon(0.5f);
    }

    [Fact]
    public void Before_the_first_song_the_menu_has_music_too()
    {
        GlobalService.Instance.CurrentSongPlay = null;
        music.PlayDelayBG(null);
        stage.Until(() =>
        {
            SoundDevice.Current.Update();
            return level != 0;
        }).ShouldBeTrue();
    }

    [Fact]
    public void Every_sound_that_is_called_for_ships()
    {
        string[] tunes = ["bgEffect", "bgBadgeffect", "introSong"];
        AudioEffectManager.effectNames.Concat(tunes).Where(name => SoundBank.Get(name) is null).ShouldBeEmpty();
    }

    private void HearsSoon(float expected) =>
        stage.Until(() =>
        {
            SoundDevice.Current.Update();
            return Math.Abs(level - expected) < 0.01;
        }).ShouldBeTrue($"heard {level}, not {expected}");

    private void Listen(double seconds)
    {
        for (var i = 0; i < seconds / stage.Step; i++)
        {
            stage.Frames();
            SoundDevice.Current.Update();
        }
    }

    private static byte[] Steady(float level) => WaveFile.Make(48000, 10, _ => level);
}

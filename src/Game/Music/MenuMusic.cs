using Game.Config;
using Stage.Sound;
using Stage.Tweens;

namespace Game.Music;

/// <summary>Plays what the menus sound of: the music, and previews of songs over it. Effects are the <see cref="AudioEffectManager"/>'s, a song the engine's.</summary>
public sealed partial class MenuMusic : MonoSingleton<MenuMusic>
{
    private readonly Voice bgAu = new(SoundDevice.Current) { IsLooping = true };
    private readonly Voice previewAu = new(SoundDevice.Current) { IsLooping = true };
    private readonly Voice bgBadge = new(SoundDevice.Current) { IsLooping = true };

    private static bool IsInGamePlay => ScreenInFront.Scene == Scenes.GamePlay;

    private static bool IsSafeMode => ConfigManager.Instance.configsFrb is { safe_mode: true };

    protected override void Created()
    {
        SoundBank.Preload(["introSong"]);
        MessageBus.Instance.Subscribe(MessageBusType.ForceBGFromTut, OnForceMusic);
    }

    protected override void Destroyed()
    {
        if (MessageBus.IsInstanceValid())
            MessageBus.Instance.Unsubscribe(MessageBusType.ForceBGFromTut, OnForceMusic);
        foreach (var voice in (Voice[])[bgAu, previewAu, bgBadge])
        {
            Tween.Stop(voice);
            voice.Dispose();
        }
    }

    private void OnForceMusic(Message message) => Async.Call(() => PlayDelayBG(null), 1, PLAY_BG_SOUND_ID);

    /// <summary>Another clip on the voice stops the one before; the same one plays on.</summary>
    private static void PlayLoop(Voice voice, Clip clip, float volume)
    {
        voice.Volume = volume;
        voice.Clip = clip;
        if (!voice.IsPlaying)
            voice.Play();
    }

    private static Tween Fade(Voice voice, float volume, float seconds) =>
        Tween.To(voice, () => voice.Volume, value => voice.Volume = value, volume, seconds, float.Lerp).RealTime();
}

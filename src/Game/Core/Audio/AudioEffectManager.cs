using Game.App;
using Game.Config;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Core;

/// <summary>
/// Plays all that sounds outside a song: the music of the menus, previews over it, and the effects.
/// The song itself belongs to the gameplay engine.
/// </summary>
public sealed partial class AudioEffectManager : MonoSingleton<AudioEffectManager>
{
    private readonly Voice bgAu = new(SoundDevice.Current) { IsLooping = true };
    private readonly Voice previewAu = new(SoundDevice.Current) { IsLooping = true };
    private readonly Voice bgBadge = new(SoundDevice.Current) { IsLooping = true };
    private readonly Voice effectAu = new(SoundDevice.Current);
    private readonly Voice effectAu2 = new(SoundDevice.Current);
    private readonly Voice tapAu = new(SoundDevice.Current);

    private static bool IsInGamePlay => SceneManager.Instance.CurrentScene == Scenes.GamePlay;

    private static bool IsInAnyGame => SceneManager.Instance.CurrentScene is Scenes.GamePlay or Scenes.GamePlayOnline;

    private static bool IsSafeMode => ConfigManager.Instance.configsFrb is { safe_mode: true };

    protected override void Created()
    {
        SoundBank.Preload([.. effectNames, "introSong"]);
        Tappable.AnyTapped += PlayTap;
        MessageBus.Instance.Subscribe(MessageBusType.ForceBGFromTut, OnForceMusic);
    }

    protected override void Destroyed()
    {
        Tappable.AnyTapped -= PlayTap;
        if (MessageBus.IsInstanceValid())
            MessageBus.Instance.Unsubscribe(MessageBusType.ForceBGFromTut, OnForceMusic);
        foreach (var voice in (Voice[])[bgAu, previewAu, bgBadge, effectAu, effectAu2, tapAu])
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

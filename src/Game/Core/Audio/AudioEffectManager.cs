using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Core;

/// <summary>Plays the effects of the whole game. Each is a method, named after what happens.</summary>
public sealed partial class AudioEffectManager : MonoSingleton<AudioEffectManager>
{
    private readonly Voice effectAu = new(SoundDevice.Current);
    private readonly Voice effectAu2 = new(SoundDevice.Current);
    private readonly Voice tapAu = new(SoundDevice.Current);

    protected override void Created()
    {
        SoundBank.Preload([.. effectNames]);
        Tappable.AnyTapped += PlayTap;
    }

    protected override void Destroyed()
    {
        Tappable.AnyTapped -= PlayTap;
        foreach (var voice in (Voice[])[effectAu, effectAu2, tapAu])
        {
            Tween.Stop(voice);
            voice.Dispose();
        }
    }
}

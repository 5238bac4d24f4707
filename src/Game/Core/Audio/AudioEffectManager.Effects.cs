using Stage.Sound;
using Stage.Ui;

namespace Game.Core;

/// <summary>The effects, each named after what happens. One cuts off the one before it on the same voice.</summary>
public sealed partial class AudioEffectManager
{
    internal static readonly string[] effectNames =
    [
        "missNote", "breakNote", "newBestScore", "effectEndless", "effectLose", "onlineWin", "onlineDeath", "onlineWinResult",
        "effectAddFriend", "playGame", "gameStart", "loadingAp", "changeTab", "rubyEffect", "openBox", "starCrownShow",
        "tutorialTile", "winbdage", "chestTapEffect", "levelPopUp", "demographicClick", "demographicUnClick", "introSplashScreen", "click", "reviveTick", "heartBeat",
    ];

    private bool forceEffect;
    private float forceEffectVolume;

    /// <summary>The run is lost by a missed tile or a wrong tap.</summary>
    public void PlayMissNote() => PlaySound("missNote", 0.4f);

    /// <summary>A red tile was hit.</summary>
    public void PlayBreakNote() => PlaySound("breakNote", 0.4f);

    public void PlayNewBestScore() => PlaySound("newBestScore", 1);

    /// <summary>More than three stars, or a challenge's record moves on.</summary>
    public void PlayEndLess() => PlaySound("effectEndless", 1);

    public void PlayLessThan3Star() => PlaySound("effectLose", 1);

    public void PlayOnlineWin() => PlaySound("onlineWin", 1);

    public void PlayOnlineDeath() => PlaySound2(SoundBank.Get("onlineDeath"), 0.65f);

    /// <summary>A battle begins in so many beats.</summary>
    public void PlayCountDownTick() => PlaySound("heartBeat", 1);

    public void PlayOnlineWinResult() => PlaySound2(SoundBank.Get("onlineWinResult"), 0.5f);

    /// <summary>A friend's mark on the lane was passed.</summary>
    public void PlayEffectAddAvatar() => PlaySound("effectAddFriend", 0.5f);

    /// <summary>Takes the place of the game's own sound with which songs open.</summary>
    public Clip? playGame { get; set; }

    public void PlayGoToGame() => PlaySound(playGame ?? SoundBank.Get("playGame"), 1);

    public void PlayGameStartSfx() => PlaySound("gameStart", 1);

    public void PlayLoadingAP() => PlaySound("loadingAp", 1);

    public void PlayTabChange() => PlaySound("changeTab", 1);

    /// <summary>The count of diamonds or coins changes on the screen.</summary>
    public void PlayRubyEffect() => PlaySound("rubyEffect", 1);

    public void PlayOpenBoxEffect() => PlaySound("openBox", 1);

    public void PlayStarCrownShow() => PlaySound("starCrownShow", 1);

    public void PlayTutorialTile() => PlaySound("tutorialTile", 1);

    public void PlayBadgeWin() => PlaySound("winbdage", 0.25f);

    public void PlayOpenChestEffect() => PlaySound("onlineWinResult", 1);

    public void PlayOpenChestTap() => PlaySound("chestTapEffect", 1);

    public void PlayLevelPopup() => PlaySound("levelPopUp", 1);

    public void PlayDemographicClicked() => PlaySound("demographicClick", 0.35f);

    public void PlayDemographicUnClicked() => PlaySound("demographicUnClick", 0.25f);

    public void PlaySoundIntroSplashScreen() => PlaySound("introSplashScreen", 1);

    public void PlaySound(Clip? clip, float volume) => PlayOnce(effectAu, clip, forceEffect ? forceEffectVolume : volume);

    /// <summary>On the second voice, always at the given volume.</summary>
    public void PlaySound2(Clip? clip, float volume) => PlayOnce(effectAu2, clip, volume);

    /// <summary>What plays on the first voice now; the next effect has a volume of its own.</summary>
    public void SetVolumeEffect(float volume) => effectAu.Volume = volume;

    /// <summary>With <paramref name="force"/>, every effect of the first voice plays at this volume from now on.</summary>
    public void SetVolumeEffect(float volume, bool force)
    {
        effectAu.Volume = volume;
        forceEffectVolume = volume;
        forceEffect = force;
    }

    private void PlaySound(string name, float volume) => PlaySound(SoundBank.Get(name), volume);

    /// <summary>A voice of its own, so that a tap never cuts off the effect it sets going.</summary>
    private void PlayTap(Tappable control)
    {
        if (control.Sound.Length > 0)
            PlayOnce(tapAu, SoundBank.Get(control.Sound), forceEffect ? forceEffectVolume : 1);
    }

    private static void PlayOnce(Voice voice, Clip? clip, float volume)
    {
        if (clip is null)
            return;

        voice.Clip = clip;
        voice.Volume = volume;
        voice.Play();
    }
}

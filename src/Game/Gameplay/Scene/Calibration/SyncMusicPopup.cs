using Game.App;
using Game.Config;
using Game.Music;
using Stage.Device;
using Stage.Nodes;
using Stage.Sound;
using Stage.Storage;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Measures how late the player hears the music, so that the tiles can wait for it.</summary>
/// <remarks>
/// A bell rings as a dot passes the start of the bar. The player taps when the bell is heard, and where the dot was at that
/// moment is the delay. SyncMusicPopup.Measuring.cs runs the dot, SyncMusicPopup.Adjusting.cs has the buttons.
/// </remarks>
public sealed partial class SyncMusicPopup : SVView
{
    private const float TOLERANCE = 0.0001f, HOLD_TIME = 0.5f, WideScreen = 0.6f;

    public AudioSource audioSource = null!;
    public Slider scrollbar = null!;
    // Seconds.
    public float minValue, maxValue = 1, stepValue = 0.01f;
    public float defaultValueNormal, defaultValueHeadset, currentValue;
    public Label syncTimeTxt = null!;
    public Node confirmPopup = null!;
    public Toggle hideToggle = null!;
    public Box resetBtn = null!, doneBtn = null!;

    private bool isMusicQuiet;

    /// <summary>What is saved for what the player listens through now.</summary>
    private static float Saved => Headphones.ArePlugged
        ? Preferences.GetFloat(GameConsts.HEADSET_SYNC, GameConsts.HEADSET_SYNC_VAL)
        : Preferences.GetFloat(GameConsts.NORMAL_SYNC, GameConsts.NORMAL_SYNC_VAL);

    public override void OnSet(object? data)
    {
        confirmPopup.IsOn = false;
        dcrPress = icrPress = false;
        counter = 0;
        MenuMusic.Instance.FadeVolumeBGMusic(0, 1, false, 0.5f);
        isMusicQuiet = true;
        if (Preferences.GetInt(GameConsts.HEADSET_LIMIT) < GameConsts.MAX_SHOWN_HEADSET) Preferences.SetInt(GameConsts.HEADSET_LIMIT, GameConsts.MAX_SHOWN_HEADSET);
        defaultValueNormal = Preferences.GetFloat(GameConsts.NORMAL_SYNC, GameConsts.NORMAL_SYNC_VAL);
        defaultValueHeadset = Preferences.GetFloat(GameConsts.HEADSET_SYNC, GameConsts.HEADSET_SYNC_VAL);
        currentValue = Headphones.ArePlugged ? defaultValueHeadset : defaultValueNormal;
        runningImg.IsOn = !hideToggle.Value;
        yellowLineImg.Alpha = 0;
        MeasureRun();
        UpdateSyncLine();
    }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        isShown = true;
        StartAudioIn(1);
    }

    public override void OnBeforeHide()
    {
        base.OnBeforeHide();
        isShown = false;
        BringMusicBack();
    }

    public override void OnKeyBack()
    {
        if (confirmPopup.IsOn) NoChange();
        else ClosePopup();
    }

    public void ButtonDone_OnClick()
    {
        Preferences.SetFloat(Headphones.ArePlugged ? GameConsts.HEADSET_SYNC : GameConsts.NORMAL_SYNC, currentValue);
        CloseAction();
    }

    /// <summary>Asks first when there is something to lose.</summary>
    public void ClosePopup()
    {
        if (MathF.Abs(currentValue - Saved) <= TOLERANCE)
        {
            CloseAction();
            return;
        }
        confirmPopup.IsOn = true;
        var card = confirmPopup.FindBelow("Card")!;
        Tween.Stop(card);
        card.LocalScale = System.Numerics.Vector2.Zero;
        card.ScaleTo(1, 0.25f).Ease(Ease.OutBack).RealTime();
    }

    public void YesChange() => ButtonDone_OnClick();

    public void NoChange() => CloseAction();

    public void CloseAction()
    {
        BringMusicBack();
        OnClose();
    }

    /// <summary>Once, however the pop-up is closed.</summary>
    private void BringMusicBack()
    {
        StopAudio();
        if (isMusicQuiet) MenuMusic.Instance.FadeVolumeBGMusic(1, 1, false, 0.5f);
        isMusicQuiet = false;
    }
}

using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Device;
using Stage.Drawing;

namespace Game.Gameplay.Engine;

// What a tile shows of the song's state: fever, the grade of its hit, a lost run.
public abstract partial class TileBase
{
    private static int activeHapticOption = -2;
    private static HapticType hapticConfig = HapticType.None;

    /// <summary>The tile keeps its own look while the player is in fever.</summary>
    protected bool ignoreFeverMess;

    /// <summary>The player is in the test that chooses how tiles feel; the first answer holds for the run.</summary>
    public static bool IsActiveHapticTile
    {
        get
        {
            if (activeHapticOption == -2)
            {
                activeHapticOption = AbtestController.Instance.GetOptionAb(ABName.AB_HAPTIC_TILE);
                hapticConfig = Enum.TryParse<HapticType>(AbtestController.Instance.GetDataOptionAb(ABName.AB_HAPTIC_TILE), out var type)
                    ? type : PlayerHaptic;
            }
            return activeHapticOption >= 0;
        }
    }

    private static HapticType PlayerHaptic => GlobalService.Instance.UserHapticSetting;

    public static void Haptic()
    {
        if (GamePlayCore.GetInstance(false) is { isInSpectatorMode: true }) return;
        Haptics.Play(IsActiveHapticTile ? hapticConfig : PlayerHaptic);
    }

    /// <summary>The tile blinks.</summary>
    public abstract void LoseEffect();

    /// <summary>Fever began or ended: the message carries its colour, white for the end.</summary>
    public virtual void OnFeverModeActivate(Message message)
    {
        if (ignoreFeverMess || feverSprite == null) return;
        feverSprite.IsOn = message.data is Tint colour && !IsWhite(colour);
    }

    /// <summary>The press was graded.</summary>
    public virtual void ChangeColorTileEffectByHitStatus(HitPrecision status)
    {
        if (status == HitPrecision.PERFECT) Haptic();
    }

    protected override void Destroyed()
    {
        if (feverSprite != null && MessageBus.IsInstanceValid())
            MessageBus.Instance.Unsubscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
    }

    protected static bool IsWhite(Tint colour) => (colour.ToVector4() - Vector4.One).LengthSquared() < 1e-10f;

    /// <summary>The fever's look stands in place of the tile's own.</summary>
    protected bool IsFeverLookShown => !ignoreFeverMess && feverSprite is { IsOn: true };

    /// <summary>The tile's own picture gives way to the fever's.</summary>
    protected void ShowMainLook()
    {
        if (sprite != null) sprite.IsOn = !IsFeverLookShown;
    }

    private void ListenToFever()
    {
        ignoreFeverMess = FeverModeController.Variant is not (null or "on");
        if (feverSprite != null) MessageBus.Instance.Subscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
    }

    private void ResetFeverLook()
    {
        if (effFeverMode != null) effFeverMode.IsOn = false;
        if (ignoreFeverMess || feverSprite == null) return;
        feverSprite.Alpha = 1;
        feverSprite.IsOn = IsInFever;
    }

    protected void ShowFeverHit()
    {
        if (effFeverMode != null && IsInFever) effFeverMode.IsOn = true;
    }

    protected static bool IsInFever => GamePlayCore.GetInstance(false) is { } engine && engine.IsInFeverMode();
}

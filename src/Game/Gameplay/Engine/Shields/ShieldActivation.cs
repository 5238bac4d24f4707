using System.Globalization;
using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Turns a fault into a short time in which nothing can be lost.</summary>
/// <remarks>The question whether to leave the song is in ShieldActivation.Quit.cs, the shield's looks in ShieldActivation.Template.cs.</remarks>
public sealed partial class ShieldActivation : Component
{
    private const float LongestTime = 9;
    private static readonly Tint spent = Tint.FromRgb(0xFF4F8B);

    // What the template brings.
    /// <summary>The counter: the icon and how many are left.</summary>
    public Node uiShield = null!;
    public Node shieldIcon = null!;
    public WorldText textRemain = null!;
    public ShieldExitButton exitBtn = null!;
    public MotionPlayer animator = null!;
    /// <summary>The seconds that are left.</summary>
    public TapCount numberItem = null!;
    public GamePlayCore core = null!;

    /// <summary>Seconds that coming and going take.</summary>
    public float bufferAnim = 0.65f;
    public float defaultMaxTime = 3;
    public bool isShowQuit = true;

    public int maxShield;
    public int maxTimerShown;
    public float maxTimeInvicible;
    public float invicibleTimer;
    /// <summary>The present shield is the free one after a revive.</summary>
    public bool isOneTime;

    private ABTestShieldData? dataShield;
    private bool isRead;

    public bool IsShieldActive { get; private set; }

    /// <summary>Tiles that a shield takes are not hits, and their order no longer matters.</summary>
    public bool IsNewGameplay { get; set; } = true;

    public int RemainingShields { get; private set; }

    /// <summary>Shields beyond the usual number, from the booster.</summary>
    public int BoostedShields { get; set; }

    /// <summary>Gets the shields of a song ready.</summary>
    public void Setup()
    {
        CheckShieldData();
        isQuitGame = false;
        RemainingShields = maxShield = Math.Max(GetMaxRevive(), 0);
        uiShield.IsOn = shieldIcon.IsOn = RemainingShields > 0;
        if (IsShieldActive) animator.Trigger("Disappear");
        IsShieldActive = isOneTime = false;
        invicibleTimer = 0;
        SetLength(bufferAnim);
        exitBtn.Node.IsOn = isShowQuit;
        SetShieldRemain(RemainingShields);
    }

    /// <summary>Asked before a fault ends the run.</summary>
    /// <returns>Whether a shield takes it.</returns>
    public bool ActivateShield()
    {
        if (invicibleTimer > 0) return true;
        if (RemainingShields <= 0) return false;
        ShowShield();
        return true;
    }

    public void CountDownShield(float deltaTime)
    {
        if (invicibleTimer <= 0) return;
        invicibleTimer -= deltaTime;
        SetTimer(invicibleTimer);
        if (invicibleTimer <= 0) HideShield();
    }

    /// <summary>A revived player begins behind a shield that costs nothing.</summary>
    public void SetupShieldOneTime()
    {
        CheckShieldData();
        invicibleTimer = 0;
        maxShield = ++RemainingShields;
        SetLength(0.5f * bufferAnim);
        isOneTime = true;
        uiShield.IsOn = shieldIcon.IsOn = exitBtn.Node.IsOn = false;
    }

    public void HideShield()
    {
        animator.Trigger("Disappear");
        IsShieldActive = false;
        invicibleTimer = 0;
    }

    public void HideShieldUI() => uiShield.IsOn = false;

    public void DeActiveBtnExit(bool interactable) => exitBtn.IsInteractable = interactable;

    public void SetTimer(float time)
    {
        animator.Set("Timer", time);
        var shown = Math.Min(maxTimerShown, (int)MathF.Ceiling(time));
        if (numberItem.Value != shown) numberItem.Show(shown);
    }

    private static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private void SetLength(float buffer)
    {
        var length = Math.Min(defaultMaxTime, LongestTime);
        maxTimerShown = (int)length;
        maxTimeInvicible = length + buffer;
    }

    private void CheckShieldData()
    {
        if (isRead) return;
        isRead = true;
        var text = AbtestController.Instance.GetDataOptionAb(ABName.AB_GAMEPLAY_SHIELD_V2);
        if (text.Length > 0) dataShield = JsonMapper.Read<ABTestShieldData>(text);
        if (dataShield == null) return;
        (isShowQuit, IsNewGameplay, defaultMaxTime) = (dataShield.isShowQuitBtn, dataShield.newGameplay, dataShield.countdown);
    }

    private int GetMaxRevive()
    {
        var tests = AbtestController.Instance;
        if (tests.GetOptionAb(ABName.AB_REVIVE_NUMBER) >= 0) return Whole(tests.GetDataOptionAb(ABName.AB_REVIVE_NUMBER)) + BoostedShields;
        var config = ConfigManager.Instance.configsFrb;
        if (config?.TutorialFlow is { freeRevive: true } && !PlayerDataService.Instance.isTutorialDone) return 0;
        return (config?.maxContinuePerGame ?? 4) + BoostedShields;
    }

    private void ShowShield()
    {
        Counter.continue_count++;
        IsShieldActive = true;
        invicibleTimer = maxTimeInvicible;
        RemainingShields--;
        SetTimer(invicibleTimer);
        SetShieldRemain(RemainingShields);
        animator.Trigger(isOneTime ? "AppearNoMiss" : "Appear");
    }

    private void SetShieldRemain(int count)
    {
        textRemain.Text = "x" + count;
        Tween.Stop(uiShield);
        uiShield.LocalScale = Vector2.One;
        textRemain.Colour = Tint.White;
        if (count >= maxShield || !uiShield.IsVisible) return;
        Tween.Number(0, 1, 0.65f, Pulse, uiShield).Ease(Ease.Linear).OnDone(() =>
        {
            if (count == 0) shieldIcon.IsOn = exitBtn.Node.IsOn = false;
        });
    }

    /// <summary>Swells and reddens, holds, and calms down.</summary>
    private void Pulse(float part)
    {
        var strength = Ease.InOutSine.At(Math.Min(1, (part < 0.5f ? part : 1 - part) * 0.65f / 0.25f));
        uiShield.LocalScale = new Vector2(1 + 0.15f * strength);
        textRemain.Colour = Tint.Lerp(Tint.White, spent, strength);
    }
}

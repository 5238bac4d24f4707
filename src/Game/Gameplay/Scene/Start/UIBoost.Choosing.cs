using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// A booster is touched.
public partial class UIBoost
{
    private const string Unavailable = "1225";
    private const float GrowSeconds = 0.2f, ReadSeconds = 3;
    private const int CheckpointLane = 1, OtherLane = 3;

    public void ButtonMultiplier_OnClick(bool isOn)
    {
        if (!Choose(buttonMultiplier, mulBlack, isOn, "1146")) return;
        isMultiplierSelected = isOn;
        textMultiplierAmount.Text = Left(Inventory.boostMultiplier, isOn);
        MultiplierSystem.BoostedMultiplier = isOn ? 1 : 0;
        textMultiplier.Text = $"x{MultiplierSystem.TotalMultiplier}";
        UpdateBoostUseEvent();
    }

    public void ButtonShield_OnClick(bool isOn)
    {
        if (!Choose(buttonShield, shieldBlack, isOn, "1144")) return;
        isShieldSelected = isOn;
        textShieldAmount.Text = Left(Inventory.boostShield, isOn);
        if (GamePlayCore.Instance.shield is { } shield)
        {
            shield.BoostedShields = isOn ? ConfigManager.Instance.configsFrb?.maxContinuePerGame ?? 0 : 0;
            shield.Setup();
        }
        UpdateBoostUseEvent();
    }

    public void ButtonCheckpoint_OnClick(bool isOn)
    {
        if (!Choose(buttonCheckpoint, checkBlack, isOn, "1143")) return;
        isCheckpointSelected = isOn;
        textCheckpointAmount.Text = Left(Inventory.boostCheckpoint, isOn);
        if (GamePlaySceneController.tileStartCheckpoint.OrNull() is { } tile)
        {
            tile.freeForBoost = isOn;
            if (isOn) tile.ShowAtLane(IsTaken(CheckpointLane) ? OtherLane : CheckpointLane);
            else tile.Hide();
        }
        UpdateBoostUseEvent();
    }

    /// <summary>Remembers for the reports what this run is played with.</summary>
    public void UpdateBoostUseEvent() => GlobalService.Instance.boosterUsed = string.Join(",",
        new[] { isMultiplierSelected ? "multi_score" : "", isShieldSelected ? "shield" : "", isCheckpointSelected ? "checkpoint" : "" }
            .Where(static name => name.Length > 0));

    /// <summary>Shows a tooltip for a while, in place of the one before.</summary>
    public void ShowToolTip(Node tooltip, string? msg = null)
    {
        if (openingToolTip is { IsDestroyed: false } before && before != tooltip)
        {
            Tween.Stop(before);
            before.ScaleTo(0, GrowSeconds).RealTime();
        }
        openingToolTip = tooltip;
        Tween.Stop(tooltip);
        if (msg != null && tooltip.GetBelow<Label>() is { } text) text.Text = msg;
        tooltip.LocalScale = Vector2.Zero;
        tooltip.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack).RealTime()
            .OnDone(() => tooltip.ScaleTo(0, GrowSeconds).Delay(ReadSeconds).RealTime());
    }

    /// <summary>Says what the booster does, or that there is none.</summary>
    /// <returns>Whether it can be chosen.</returns>
    private bool Choose(Toggle toggle, Node cover, bool isOn, string help)
    {
        if (toggle.Node.Find("ToolTip") is { } tooltip && (isOn || cover.IsOn))
            ShowToolTip(tooltip, Localization.Get(cover.IsOn ? Unavailable : help));
        if (cover.IsOn) return false;
        if (toggle.Node.Find("Checkmark") is { } mark) mark.IsOn = isOn;
        return true;
    }

    private static string Left(int owned, bool isOn) => (owned - (isOn ? 1 : 0)).ToString();

    /// <summary>The tile that starts from the beginning must stay within reach.</summary>
    private static bool IsTaken(int lane) =>
        SceneTree.Find<GamePlaySceneController>()?.startTile.OrNull() is { Node.IsOn: true } start && start.lane == lane;
}

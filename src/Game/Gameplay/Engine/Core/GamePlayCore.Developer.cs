using Stage.Frame;
using Stage.Ui;

namespace Game.Gameplay.Engine;

// What developers try songs with.
public sealed partial class GamePlayCore
{
    private const float Rushing = 5;

    /// <summary>Moves all tiles that are still to come; shown with the debug lines.</summary>
    public Slider? sliderBar;
    public Label? txtSlider;

    private float modSizeY;

    /// <summary>Tiles that are still to come move by up to their height either way.</summary>
    /// <param name="value">From 0 to 1.</param>
    public void OnSliderChange(float value)
    {
        modSizeY = tileSizeY * (2 * value - 1);
        if (txtSlider != null) txtSlider.Text = $"{value}";
    }

    /// <summary>The next round rushes by in silence, playing itself.</summary>
    public void SkipOneLoop()
    {
        currentLoop++;
        firstOrderNode = 0;
        IsSkipping = isAutoplay = true;
        Time.Scale = Rushing;
        OnGameEndRound += EndRush;
        if (!StartGame()) EndRush(currentLoop);
    }

    private void EndRush(int loop)
    {
        OnGameEndRound -= EndRush;
        IsSkipping = isAutoplay = false;
        Time.Scale = 1;
    }

    /// <summary>The rush to a checkpoint by itself.</summary>
    public void PlaySkipEffect()
    {
        if (SkipTileEffect.Instance is not { IsDestroyed: false } effect) return;
        effect.Setup(30, 100, 3, 1500, tileProvider, currentCameraSpeed, CurrentScale);
        effect.Play();
    }

    private void ShowSlider()
    {
        if (sliderBar == null) return;
        sliderBar.Node.IsOn = GMTool.isShowDebugLine;
        sliderBar.Changed -= OnSliderChange;
        sliderBar.Changed += OnSliderChange;
        OnSliderChange(sliderBar.Value);
    }
}

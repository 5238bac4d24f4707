using Stage.Frame;
using Stage.Motions;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>A tab of the menu layer that leads to a screen. While it is the one in use, it plays its motion from time to time.</summary>
public sealed class SceneNavigationButton : Component
{
    private double timeStart;

    public Scenes navigateTo { get; set; } = Scenes.Empty;

    public MotionPlayer? effectClickMenu { get; set; }

    public Toggle? toggleMenu { get; set; }

    /// <summary>Seconds between two times.</summary>
    public float timeShowEffect { get; set; } = 10;

    public void OnClick()
    {
        if (SceneManager.Instance.CurrentScene is Scenes.ResultUI or Scenes.GamePlay or Scenes.GamePlayOnline)
            return;
        AudioEffectManager.Instance.PlayTabChange();
        SceneManager.Instance.OpenScene(navigateTo, playAnm: true);
        timeStart = Time.Now;
    }

    protected override void Update()
    {
        if (toggleMenu is not { Value: true } || Time.Now - timeStart <= timeShowEffect)
            return;
        timeStart = Time.Now;
        if (effectClickMenu?.Current is { } motion)
            effectClickMenu.Play(motion.Name);
    }
}

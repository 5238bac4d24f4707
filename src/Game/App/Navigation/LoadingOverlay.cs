using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Turns the sign that something loads.</summary>
public sealed class LoadingOverlay : Component
{
    public const string SceneName = "LoadingOverlay";

    private const float SecondsPerTurn = 0.9f;
    private const float FadeSeconds = 0.15f;

    private double shownAt;

    public Group Group { get; set; } = null!;

    public Node Spinner { get; set; } = null!;

    protected override void Enabled()
    {
        shownAt = Time.RealNow;
        Group.Alpha = 0;
    }

    protected override void Update()
    {
        Group.Alpha = Math.Clamp((float)(Time.RealNow - shownAt) / FadeSeconds, 0, 1);
        Spinner.LocalAngle = -360 * (float)(Time.RealNow / SecondsPerTurn % 1);
    }

    [SceneTemplate(SceneName)]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<LoadingSceneController>(scene);
        root.Add<Canvas>();
        var lockBG = root.AddBox("Lock").Fill();
        lockBG.With<Image>(image => image.Alpha = 0);

        var blurBG = root.AddBox("Glass").PlaceMiddle(Anchor.Middle, 0, 0, 260, 260);
        var group = blurBG.With<Group>();
        blurBG.AddArt("ui/glass");
        var spinner = blurBG.AddBox("Spinner").PlaceMiddle(Anchor.Middle, 0, 0, 120, 120);
        spinner.AddArt("ui/spinner");
        blurBG.With<LoadingOverlay>(overlay => (overlay.Group, overlay.Spinner) = (group, spinner.Node));
        root.Add<LoadingSceneState>(look => (look.circleLoading, look.blurBG, look.lockBG) = (spinner.Node, blurBG.Node, lockBG.Node));
    }
}

using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A lost run dims the stage, and only the tiles keep their light. It comes back when the run goes on.</summary>
public sealed class LoseShade : Component
{
    private const float Dimmed = 0.62f, In = 0.6f, Out = 0.4f;

    private SpriteRenderer shade = null!;
    private GamePlayCore gamePlay = null!;
    private Glide alpha = new(0);

    /// <param name="view">Travels with the camera.</param>
    public static void Build(Node view)
    {
        var node = new Node("LoseShade", view);
        var sprite = node.Add<SpriteRenderer>(static it =>
        {
            it.Sprite = Art.Sprite("ui/dim");
            it.Order = LaneOrder.Tiles - 1;
            it.Alpha = 0;
        });
        node.Add<LoseShade>().shade = sprite;
    }

    protected override void Enabled()
    {
        gamePlay = GamePlayCore.Of(Node);
        gamePlay.OnLoseGame += Dim;
        gamePlay.OnContinueGame += Light;
        gamePlay.OnGameStart += Start;
        gamePlay.OnAudioResume += Light;
    }

    protected override void Disabled()
    {
        gamePlay.OnLoseGame -= Dim;
        gamePlay.OnContinueGame -= Light;
        gamePlay.OnGameStart -= Start;
        gamePlay.OnAudioResume -= Light;
    }

    protected override void Update() => shade.Alpha = alpha.Now;

    private void Dim() => alpha.To(Dimmed, In);

    private void Light() => alpha.To(0, Out);

    private void Start(int loop) => alpha.Set(0);
}

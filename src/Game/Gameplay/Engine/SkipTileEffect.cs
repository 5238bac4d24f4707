using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Rushes over the part of a song that a checkpoint leaves out.</summary>
public partial class SkipTileEffect : Component
{
    public static SkipTileEffect? Instance { get; private set; }

    public Action? OnCompleted;

    public void Setup(float duration, float speed, int star, int score, ITileProvider? provider, float cameraSpeed, float scale) { }

    public void Play() { }
}

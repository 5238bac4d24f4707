using Game.Services;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ads;

/// <summary>Plays the game's own clips over everything else, with nothing else to be heard.</summary>
public sealed class ClipScreen : IClipScreen
{
    /// <summary>Over notices, the loading overlay and the cover between screens.</summary>
    private const int Order = 3000;

    public void Play(string? placementName, Action<bool> onClosed)
    {
        var node = SceneTree.KeptScene.Add("Clip");
        node.Add<Canvas>(static canvas => canvas.Order = Order);
        node.Add<SongClip>(clip => clip.OnClosed = onClosed);
    }
}

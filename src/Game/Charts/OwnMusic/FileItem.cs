using Stage.Nodes;

namespace Game.Charts.OwnMusic;

/// <summary>Remembers which entry a row of the file list shows now.</summary>
internal sealed class FileItem : Component
{
    public int Index { get; set; }
}

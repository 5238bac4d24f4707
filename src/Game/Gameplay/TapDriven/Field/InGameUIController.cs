using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>The lanes of the oldest engine.</summary>
public sealed class InGameUIController : TapDrivenField
{
    public static InGameUIController? Instance { get; private set; }

    public override void Setup(TapDrivenGame gameplay)
    {
        base.Setup(gameplay);
        startObj.Node.IsOn = GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL;
        if (Song is { } song) GlobalService.Instance.SetSongHeatMap(song.id);
    }

    /// <summary>A fast passage needs more notes at once than the song began with.</summary>
    public override void ProcessUpdate()
    {
        base.ProcessUpdate();
        if (GetLastNoteActive() is { } last && last.Node.LocalPosition.Y < GetTopPositionY()) gameplay.GenerateNextTile2();
    }

    protected override void Created()
    {
        base.Created();
        Instance = this;
    }

    protected override void Destroyed() => Instance = Instance == this ? null : Instance;

    protected override NoteBase Create(bool isLong) => Templates.Create(isLong ? nameof(NoteMulti) : nameof(NoteSimple)).Get<NoteBase>()!;
}

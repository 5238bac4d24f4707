using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>Lanes whose notes come to the height at which the player taps, in the look of the theme.</summary>
/// <remarks>How they follow the hand is in InGameUIControllerSyncOp3.Correction.cs, the boxes of events in .Boxes.cs.</remarks>
public sealed partial class InGameUIControllerSyncOp3 : TapDrivenField
{
    private static readonly HashSet<string> narrowThemes = ["BLUESKY", "WORLDCUP", "SUMMER", "POPULAR_FADED", "VALLEY", "ROCKCONCERT", "INDEPENDENCEDAY"];

    public static InGameUIControllerSyncOp3? Instance { get; private set; }

    public override float TileWidth => narrowThemes.Contains(GlobalService.Instance.actionPhaseThemes) ? 270 : base.TileWidth;

    public override void ResetForNewGame()
    {
        ForgetBoxes();
        base.ResetForNewGame();
        ForgetHand();
    }

    protected override void Created()
    {
        base.Created();
        Instance = this;
        ChooseLimits();
        Data.ActiveBonusBoxEvent += DrawBoxes;
    }

    protected override void Destroyed()
    {
        Data.ActiveBonusBoxEvent -= DrawBoxes;
        if (Instance == this) Instance = null;
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.ChangeTilesThems, OnChangeTilesThems);
    }

    /// <summary>The theme's own notes, when it has some and the player wants them.</summary>
    protected override NoteBase Create(bool isLong)
    {
        if (NoteLook.IsThemed)
        {
            NoteBase? style = isLong ? Data.currentThemes?.GetNoteStyle<NoteMultiSyncOp3>() : Data.currentThemes?.GetNoteStyle<NoteSimpleSyncOp3>();
            if (style != null)
            {
                var note = ExtendedGameObject.Instantiate(style);
                if (note is POPULAR_multi_note held) held.view = noteCamera;
                return note;
            }
            GlobalService.Instance.SetStylesTiles(0);
        }
        return Templates.Create(isLong ? nameof(NoteMulti_SliceSprite) : nameof(NoteSimpleSyncOp3)).Get<NoteBase>()!;
    }

    private void OnChangeTilesThems(Message message)
    {
        RenewNotes();
        gameplay.PrepareNewGame();
    }
}

/*
 * Shows a tile with a play sign and a caption on the lanes, and starts the game and its opening
 * sound at the first press. ResetForNewGame arms it and Press disarms it again, with isClickable
 * as the state between them. While it is enabled, two messages about themes make it choose its
 * sprite anew.
 */
using System.Numerics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Nodes;
using Stage.Ui;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The note that starts the song.</summary>
public class NoteStartSyncOp3 : NoteBase
{
    [Template(nameof(NoteStartSyncOp3))]
    private static void Build(Node node)
    {
        var note = node.Add<NoteStartSyncOp3>();
        var look = NoteLook.Begin(note);
        note.box!.Size = new Vector2(NoteLook.LanePixels, TapHeight);
        // The offset of half the size puts the box's corner, not its middle, at the note's origin.
        note.box.Offset = note.box.Size / 2;
        note.spriteRenderer = look.Picture("Tile", "tiles/short", LaneOrder.Tiles);
        // Refresh falls back on this sprite when no theme is in use or the theme has no start
        // note.
        note.onNoteSimple = note.spriteRenderer.Sprite;
        var canvas = new Node("Words", look).Add<Canvas>(static it =>
        {
            (it.Place, it.Reference, it.Order) = (CanvasPlace.World, new Vector2(234, TapHeight), LaneOrder.Tiles + 1);
            (it.Box.Pivot, it.Box.Extra) = (Anchor.Bottom, it.Reference);
        });
        TileStart.AddSign(canvas.Box, "play", Palette.Azure);
        TileStart.AddCaption(canvas.Box, "Start.Tap");
    }

    public void ResetForNewGame()
    {
        isClickable = true;
        // In an online game the tile stays hidden, though it is armed all the same.
        Node.IsOn = GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE;
    }

    public override void Press(TouchCover? touchCover, int mode, Camera2D? camera)
    {
        if (!isClickable) return;
        // Cleared before the game is started, so a second press ends at the check above.
        isClickable = false;
        Field.OnStartGame(false);
        Field.PlaySoundStart();
        Node.IsOn = false;
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.finishInitThemes, Refresh);
        this.Hear(MessageBusType.ChangeTilesThems, Refresh);
    }

    /// <summary>It looks as the notes do.</summary>
    private void Refresh(Message message) => spriteRenderer.Sprite = (NoteLook.IsThemed ? ChordaraGameplayData.Instance.currentThemes?.noteStart : null) ?? onNoteSimple;
}

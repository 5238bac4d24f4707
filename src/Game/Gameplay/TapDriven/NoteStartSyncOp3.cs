using Game.Profile;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The note that starts the song.</summary>
public class NoteStartSyncOp3 : NoteBase
{
    /// <summary>The theme's look of it.</summary>
    public Sprite? themeSprite;

    public void ResetForNewGame()
    {
        isClickable = true;
        Node.IsOn = GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE;
    }

    public override void Press(TouchCover? touchCover, int mode, Camera2D? camera)
    {
        if (!isClickable) return;
        isClickable = false;
        Field.OnStartGame(false);
        Field.PlaySoundStart();
        Node.IsOn = false;
    }

    protected override void Enabled()
    {
        MessageBus.Instance.Subscribe(MessageBusType.finishInitThemes, Refresh);
        MessageBus.Instance.Subscribe(MessageBusType.ChangeTilesThems, Refresh);
    }

    protected override void Disabled()
    {
        if (!MessageBus.IsInstanceValid()) return;
        MessageBus.Instance.Unsubscribe(MessageBusType.finishInitThemes, Refresh);
        MessageBus.Instance.Unsubscribe(MessageBusType.ChangeTilesThems, Refresh);
    }

    private void Refresh(Message message)
    {
        var player = GlobalService.Instance;
        var isThemed = themeSprite != null && player.actionPhaseThemes != "DEFAULT" && player.GetStylesTiles() != 0;
        spriteRenderer.Sprite = isThemed ? themeSprite : onNoteSimple;
    }
}

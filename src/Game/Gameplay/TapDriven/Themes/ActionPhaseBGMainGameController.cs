using System.Numerics;
using Game.Cosmetics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The stage of a song that changes with its stars and crowns, answers touches and brings its own notes.</summary>
public class ActionPhaseBGMainGameController : Component
{
    public SpriteRenderer? perfectImg;

    /// <summary>Behind the lanes; none until it is drawn.</summary>
    public PaintedStage? place { get; private set; }

    /// <summary>The song that the place moves with.</summary>
    public AudioSource? music;

    /// <summary>Templates of the notes in this theme's look.</summary>
    public List<NoteBase> notes = [];

    /// <summary>The note that starts the song, in that look.</summary>
    public Sprite? noteStart;

    public Node? bgMain;
    public SpriteRenderer? bgBlur;
    public Vector3 size = new(1 / 96f);
    public float fadeOutDuration = 1.5f;

    /// <summary>The first template of a kind.</summary>
    public virtual T? GetNoteStyle<T>() where T : class
    {
        foreach (var note in notes)
            if (note is T style) return style;
        return null;
    }

    public bool isHaveStyleNote() => notes.Count > 1;

    public void OnChangeActionPhase(Message message)
    {
        if (message.data is not int phase) return;
        place?.OnChangeActionPhase(phase);
        ChangePhase(phase);
    }

    /// <summary>The place has been drawn.</summary>
    public virtual void Enter(PaintedStage place)
    {
        this.place = place;
        place.Source = music;
        perfectImg = place.LineLight;
    }

    public virtual void OnChangeCameraSpeed(float speed) { }

    public virtual void NoteTouched(bool touchOn, bool endRoundMidi)
    {
        if (touchOn) place?.Flash();
    }

    public virtual void NoteTouched(Vector3 worldPos, int tileIndex, bool isLongNote) { }

    public virtual void NoteTouched(Node target, int tileIndex, bool isLongNote) { }

    public virtual void NoteEnded(int tileIndex) { }

    /// <summary>Hides the stage behind its blurred picture, if it has one.</summary>
    public virtual void EffectShowBlurBG(Action completed)
    {
        if (bgBlur == null)
        {
            completed();
            return;
        }
        bgBlur.IsOn = true;
        perfectImg?.Node.SetParent(Node, keepPlace: true);
        bgBlur.FadeTo(1, fadeOutDuration).OnDone(() =>
        {
            if (bgMain != null) bgMain.IsOn = false;
            completed();
        });
    }

    /// <summary>1 to 3 are stars, 4 to 6 crowns.</summary>
    protected virtual void ChangePhase(int phase) { }

    protected override void Enabled()
    {
        if (bgBlur != null) bgBlur.IsOn = false;
        this.Hear(MessageBusType.ActionPhaseBG, OnChangeActionPhase);
    }

    protected static void Show(params ReadOnlySpan<Node?> nodes)
    {
        foreach (var node in nodes)
            if (node != null) node.IsOn = true;
    }
}

using System.Collections;
using Game.Charts;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>Teaches the tiles that only some songs have: slides (step 1), companions (2) and big tiles (3).</summary>
/// <remarks>A card explains them before the song; after a miss, MusicalizationTut.Showing.cs shows the right touch on the lanes.</remarks>
public partial class MusicalizationTut : Component
{
    private const float CardSeconds = 3, DemonstrationSeconds = 1, Dim = 0.65f;

    public Image bg = null!;
    public Node[] allTut = [];
    public Node textObj = null!, gotObj = null!;
    public Label instructionTxt = null!;
    /// <summary>What moves on the lanes: the slide's pointer, the two hands with their labels, the big tile's pointer.</summary>
    public Node[] tutActions = [];
    public Sequence? moveSlide;

    private Routine? autoCloseCor;
    private Action? cbAfterClose;
    private bool okToClose;

    /// <summary>A card or a demonstration waits to be closed.</summary>
    public bool IsShown => bg.Node.IsVisible;

    /// <summary>Notes that a step was explained, so that it never comes again.</summary>
    public static void Remember(int step)
    {
        if (step is >= 1 and <= 3) Preferences.SetInt(ChartOptions.TutorialsShownKey, Preferences.GetInt(ChartOptions.TutorialsShownKey) | 1 << (step - 1));
    }

    public void ShowTut(int tut, Action? cb)
    {
        Open(cb, Dim);
        textObj.IsOn = false;
        for (var i = 0; i < allTut.Length; i++)
        {
            allTut[i].IsOn = i + 1 == tut;
            if (i + 1 == tut) allTut[i].Get<Stage.Motions.MotionPlayer>()?.Trigger(LessonCard.Appear);
        }
        Remember(tut);
        autoCloseCor = Run(AllowClosing(CardSeconds, showsIt: true));
    }

    public void OnCloseClick()
    {
        if (!okToClose) return;
        okToClose = false;
        moveSlide?.Stop();
        autoCloseCor?.Stop();
        foreach (var card in allTut) card.IsOn = false;
        foreach (var prop in tutActions) prop.IsOn = false;
        bg.Node.IsOn = textObj.IsOn = gotObj.IsOn = false;
        cbAfterClose?.Invoke();
    }

    private void Open(Action? cb, float dim)
    {
        // The scene switches it off for songs without such tiles.
        Node.IsOn = true;
        cbAfterClose = cb;
        okToClose = false;
        autoCloseCor?.Stop();
        bg.Colour = Tint.Black.WithAlpha(dim);
        bg.Node.IsOn = true;
        gotObj.IsOn = false;
    }

    private IEnumerator AllowClosing(float seconds, bool showsIt)
    {
        yield return Wait.RealSeconds(seconds);
        okToClose = true;
        if (showsIt) LessonCard.ShowGotIt(gotObj);
    }
}

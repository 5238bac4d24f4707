using System.Collections;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Sound;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The mascot explains a screen: all else is dimmed, then it comes, then what it has to say, and last its voice.</summary>
public sealed class MascotTalk : Component
{
    /// <summary>Below the pop-ups, and over everything of the menu.</summary>
    private const int Order = 9;

    private const float Darkness = 0.75f, Delay = 1, FadeSeconds = 0.5f;

    private static MascotTalk? latest;

    private Image dimBG = null!;
    private Group mewIcon = null!, textMewGroup = null!;
    private AudioSource audioTutorial = null!;

    /// <summary>The player has tapped beside everything.</summary>
    public Action? Tapped { get; set; }

    /// <summary>It has, or is about to have, the player's attention.</summary>
    public static bool IsShown => latest.IsAlive();

    public bool IsTalking => audioTutorial.IsPlaying;

    /// <param name="height">Of the mascot's middle above the screen's foot.</param>
    public static MascotTalk Build(string name, Words words, float height)
    {
        var canvas = SceneTree.KeptScene.Add(name).Add<Canvas>(static it => it.Order = Order);
        return latest = canvas.Node.Add<MascotTalk>(talk => talk.Lay(canvas.Node, words, height));
    }

    /// <summary>Dims, then shows the mascot, then its words, half a second each.</summary>
    public IEnumerator Come()
    {
        yield return Wait.Seconds(Delay);
        dimBG.FadeTo(Darkness, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        mewIcon.FadeTo(1, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
        textMewGroup.FadeTo(1, FadeSeconds);
        yield return Wait.Seconds(FadeSeconds);
    }

    public void Speak() => audioTutorial.Play();

    /// <summary>Fades, and is gone.</summary>
    public void Go()
    {
        audioTutorial.Stop();
        Node.Box().Leave().OnDone(Node.Destroy);
    }

    private void Lay(Node top, Words words, float height)
    {
        var ground = top.AddBox("Dim").Fill();
        dimBG = ground.AddPlain(Palette.Night.WithAlpha(0));
        var surface = ground.Tappable(() => Tapped?.Invoke());
        (surface.GivesWay, surface.Sound) = (false, "");

        var mascot = top.AddBox("Mascot").PlaceMiddle(Anchor.BottomLeft, 170, height, 240, 240);
        mascot.AddArt("mascot/happy");
        mewIcon = mascot.With<Group>();
        var bubble = top.AddBox("Words").PlaceMiddle(Anchor.BottomLeft, 680, height, 700, 200);
        bubble.AddArt("ui/tooltip-body");
        bubble.AddBox("Text").Fill(44, 24, 44, 24).AddWords(words, TypeScale.Text.Centred().Bold(), Palette.Panel);
        textMewGroup = bubble.With<Group>();
        mewIcon.Alpha = textMewGroup.Alpha = 0;
        audioTutorial = top.Add<AudioSource>(static voice => voice.Clip = SoundBank.Get("levelPopUp"));
    }
}

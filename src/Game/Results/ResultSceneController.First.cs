using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Sound;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

// After the very first song there is one thing to do: to see the map. It opens by itself in a while.
public partial class ResultSceneController
{
    private const float BeforeTimer = 5, TimerSeconds = 5;

    private Box groupNewUserTutorial = null!;
    private Box timerBackToMap = null!;
    private AudioSource tutorialAudio = null!;

    /// <summary>The player has just finished the first song of all.</summary>
    public bool isInTutorial { get; private set; }

    /// <summary>What to do next, below the result.</summary>
    private Box WaysOn => isInTutorial ? groupNewUserTutorial : answers;

    private static void BuildFirstEnding(Node page, ResultSceneController result)
    {
        var place = result.groupNewUserTutorial = page.AddBox("FirstSong").FillBottom(880);
        var card = place.AddBox("Card").PlaceMiddle(Anchor.Top, 0, -350, 1000, 440);
        card.AddArt("ui/panel");
        card.AddBox("Title").FillTop(64, 52, Space.InPanel, Space.InPanel).AddLine("FirstSong.Title", TypeScale.Title.Centred());
        card.AddBox("Text").FillTop(100, 130, Space.InPanel, Space.InPanel).AddWords("FirstSong.Text", TypeScale.Text.Centred(), Palette.QuietText);
        var row = card.AddColumns(ActionButton.Height).FillBottom(ActionButton.Height, 76, Space.InPanel, Space.InPanel);
        row.AddPart<ActionButton>("Again").Show("Result.Again", sign: "retry").OnClick(result.OnReplayClick);
        row.AddPart<ActionButton>("ToMap").Show("FirstSong.Go", ButtonLook.Primary, "map").OnClick(result.Menu);
        var track = card.AddBox("Timer").FillBottom(Progress.Low, 36, Space.InPanel, Space.InPanel);
        track.AddArt("ui/progress");
        result.timerBackToMap = track.AddBox("Left").Fill();
        result.timerBackToMap.AddArt("ui/progress-fill");
        result.tutorialAudio = place.Node.Add<AudioSource>(static voice => voice.Clip = SoundBank.Get("levelPopUp"));
    }

    private void BeginTimer()
    {
        if (!isInTutorial) return;
        timerBackToMap.Node.Parent!.IsOn = true;
        ShowLeft(1);
        Tween.Call(BeforeTimer, tutorialAudio.Play, timerBackToMap).RealTime();
        Tween.Number(1, 0, TimerSeconds, ShowLeft, timerBackToMap).Delay(BeforeTimer).RealTime().OnDone(() =>
        {
            // Whoever looks at something else goes on when they like.
            if (SV_Root.IsCovering()) timerBackToMap.Node.Parent!.IsOn = false;
            else Menu();
        });
    }

    private void ShowLeft(float part) => timerBackToMap.SetAnchors(Vector2.Zero, new Vector2(part, 1));

    private void StopTimer()
    {
        Tween.Stop(timerBackToMap);
        tutorialAudio.Stop();
    }
}

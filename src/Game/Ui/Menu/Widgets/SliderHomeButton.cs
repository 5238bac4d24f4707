using System.Collections;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Storage;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Offers one of several ways to play, and after a while the next; a bar that drains tells when. Only players in a test see it.</summary>
public sealed class SliderHomeButton : Component
{
    private const int Steps = 30;
    private const float FadeSeconds = 0.35f;

    private readonly List<(Group Button, Progress Bar)> objActive = [];
    private Routine? rotation;

    /// <summary>Seconds that each stays.</summary>
    public float timeWaiting { get; set; } = 8;

    public int currentIndexObj { get; private set; }

    private static bool IsWanted => ConfigManager.Instance.configs is not { enableSwichPlayBtnHome: false } && Preferences.GetInt("CACHE_AB_TEST_BTNPLAYHOME", -1) == 1;

    public static void Build(Box list, params ReadOnlySpan<(string Words, string Icon, Action Open)> ways)
    {
        if (!IsWanted) return;
        var place = list.AddBox("Ways");
        place.Height = ActionButton.MainHeight + 48;
        List<(Group, Progress)> buttons = [];
        foreach (var (words, icon, open) in ways)
        {
            var way = place.AddBox("Way").Fill();
            var button = way.AddPart<ActionButton>().Show(words, ButtonLook.Gold, icon).OnClick(open);
            button.Box.FillTop(ActionButton.MainHeight);
            button.Node.Add<FlashAnimationButton>();
            var bar = way.AddPart<Progress>();
            bar.Box.FillBottom(12, 8, 200, 200);
            buttons.Add((way.With<Group>(), bar));
        }
        place.With<SliderHomeButton>(slider => slider.objActive.AddRange(buttons));
    }

    protected override void Enabled()
    {
        rotation?.Stop();
        currentIndexObj = Random.Shared.Next(objActive.Count);
        for (var i = 0; i < objActive.Count; i++)
        {
            objActive[i].Button.Alpha = 1;
            objActive[i].Button.Node.IsOn = i == currentIndexObj;
        }
        rotation = Run(Rotate());
    }

    private IEnumerator Rotate()
    {
        while (true)
        {
            for (var n = Steps; n >= 0; n--)
            {
                objActive[currentIndexObj].Bar.ShowPart((float)n / Steps, isSmall: true);
                yield return Wait.Seconds(timeWaiting / Steps);
            }
            var old = objActive[currentIndexObj].Button;
            currentIndexObj = (currentIndexObj + 1) % objActive.Count;
            var next = objActive[currentIndexObj].Button;
            if (next == old) continue;
            next.Node.IsOn = true;
            next.Alpha = 0;
            next.FadeTo(1, FadeSeconds);
            old.FadeTo(0, FadeSeconds).OnDone(() => old.Node.IsOn = false);
        }
    }
}

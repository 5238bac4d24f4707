using System.Collections;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Online;

/// <summary>Whether the room starts by itself. A change shows once the server has agreed to it.</summary>
public sealed class AutoStartModeController : Component
{
    private const float TimeToAgree = 10;

    private Row row = null!;
    private Switch checkboxObj = null!;
    private Spinner loadingSwitchMode = null!;
    private Routine? wait;

    /// <summary>As the server last said.</summary>
    private bool m_auto = true;

    /// <summary>A change is on its way.</summary>
    public bool IsProgressing { get; private set; }

    public static AutoStartModeController Build(Box page, Action tapped)
    {
        var row = page.AddPart<Row>("AutoStart").OnClick(tapped, hasArrow: false);
        return row.Node.Add<AutoStartModeController>(mode =>
        {
            mode.row = row;
            mode.checkboxObj = row.Box.AddPart<Switch>().At(Anchor.Right, -88, 0);
            // The whole row is the button.
            mode.checkboxObj.Box.With<Group>(static group => group.BlocksPresses = false);
            mode.loadingSwitchMode = row.Box.AddPart<Spinner>().At(Anchor.Right, -88, 0);
            mode.Say("Battle.Auto.Help");
        });
    }

    public void InitMode(bool auto)
    {
        wait?.Stop();
        (IsProgressing, m_auto) = (false, auto);
        (checkboxObj.Node.IsOn, loadingSwitchMode.Node.IsOn) = (true, false);
        checkboxObj.Show(auto);
    }

    public void LoadingWhenSwitchMode()
    {
        IsProgressing = true;
        (checkboxObj.Node.IsOn, loadingSwitchMode.Node.IsOn) = (false, true);
        wait?.Stop();
        wait = Run(GiveUp());
    }

    /// <summary>The second line: what it does, or when it will.</summary>
    public void Say(Words second) => row.Show("Battle.Auto", "clock", second: second);

    private IEnumerator GiveUp()
    {
        yield return Wait.Seconds(TimeToAgree);
        InitMode(m_auto);
    }
}

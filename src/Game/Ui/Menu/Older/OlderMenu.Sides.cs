/*
 * Keeps the side screens on a stack over the open tab. OpenSide runs Rise, which drops what is in
 * front, creates and pushes the new screen and lifts it; SideBack runs Fall, which pops the
 * screen, lifts what lay beneath and destroys the popped one. waitAnim is set for the whole of
 * either routine, so a second request meanwhile is ignored. How a panel is prepared and moved is
 * left to the concrete menu through Prepare and Drop.
 */
using System.Collections;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Ui.Menu;

// Settings, rankings, challenges and battles rise over the open tab, which falls out of sight. Each can lead to the next.
public abstract partial class OlderMenu
{
    /// <summary>The templates of the side screens; the other ones are those of the present menu.</summary>
    public const string Settings = "Scene/UGUI/UGUI_Setting", SongRanking = "Scene/UGUI/UGUI_SongLeaderBoard", Challenges = "Scene/UGUI/UGUI_Challenge";

    /// <summary>
    /// Fixed waits, not tied to the movers' own durations: together they block further side
    /// requests for 0.7 seconds.
    /// </summary>
    private const float BeforeRise = 0.3f, RiseSeconds = 0.4f;

    private readonly Stack<ObjecSceneType> sides = [];
    private Box root = null!;
    private Node btnTop = null!;
    private MenuAnimItem foot = null!;
    private bool waitAnim;

    public bool IsSideOpen => sides.Count > 0;

    private ObjecSceneType Front => sides.TryPeek(out var side) ? side : GetTabByType(OpenPanel)!;

    /// <summary>Closes the side screen in front, from its own button.</summary>
    public static void GoBack() => (Current as OlderMenu)?.SideBack();

    /// <param name="data">For the ranking of a song, the song.</param>
    public void OpenSide(MergeSceneType kind, object? data = null)
    {
        // A kind may be on the stack only once, at whatever depth: with settings beneath a
        // ranking, asking for settings again does nothing.
        if (TemplateOf(kind) is { } template && !waitAnim && !waitChange && !sides.Any(side => side.type == kind)) Run(Rise(kind, template, data));
    }

    public void SideBack()
    {
        if (IsSideOpen && !waitAnim) Run(Fall());
    }

    private static string? TemplateOf(MergeSceneType kind)
    {
        var name = kind switch
        {
            MergeSceneType.SETTING => Settings,
            MergeSceneType.LEADERBOARD => GameConsts.ResourcesPath.LEADERBOARD_TAB_PREFAB,
            MergeSceneType.LVRANKING => SongRanking,
            MergeSceneType.CHALLENGE => Challenges,
            MergeSceneType.ONLINE => GameConsts.ResourcesPath.ONLINE_TAB_PREFAB,
            _ => "",
        };
        return Templates.Has(name) ? name : null;
    }

    private IEnumerator Rise(MergeSceneType kind, string template, object? data)
    {
        waitAnim = true;
        state.activeInScene = false;
        SceneManager.Instance.SetMenuState(MainMenuState.HideAll);
        foot.SetActive(false);
        btnTop.IsOn = false;
        // Has to come before the push, after which Front would be the new screen.
        Drop(Front, isDown: true);
        var side = Create(kind, template);
        sides.Push(side);
        state.currenSceneSwichAvtive = kind;
        side.Node.GetBelow<IPanel>()?.OnPanelShown();
        side.Node.GetAllBelow<ObjecSceneType>().ForEach(part => part.OnSet(data));
        yield return Wait.Seconds(BeforeRise);
        Drop(side, isDown: false);
        yield return Wait.Seconds(RiseSeconds);
        state.activeInScene = true;
        waitAnim = false;
    }

    private IEnumerator Fall()
    {
        waitAnim = true;
        state.activeInScene = false;
        // Popped first, so that Front and IsSideOpen already describe what remains. With two
        // screens open, the lower one rises and the menu's foot stays hidden.
        var side = sides.Pop();
        Drop(side, isDown: true);
        yield return Wait.Seconds(BeforeRise);
        state.currenSceneSwichAvtive = Front.type;
        if (!IsSideOpen)
        {
            SceneManager.Instance.SetMenuState(MainMenuState.ShowAll);
            foot.SetActive(true);
        }
        Drop(Front, isDown: false);
        yield return Wait.Seconds(RiseSeconds);
        side.Node.GetBelow<IPanel>()?.OnPanelHidden();
        // Destroyed only after both waits, so that it can be seen falling.
        side.Node.Destroy();
        btnTop.IsOn = !IsSideOpen;
        state.activeInScene = true;
        waitAnim = false;
    }

    /// <summary>Panels of the present menu have no way back of their own.</summary>
    private ObjecSceneType Create(MergeSceneType kind, string template)
    {
        var frame = root.AddBox("Side" + kind).Fill();
        var side = frame.With<ObjecSceneType>(it => it.type = kind);
        var content = Templates.Create(template, frame.Node);
        if (content.Get<Page>() is not { HasHeader: true }) frame.AddBox("Back").PlaceMiddle(Anchor.TopLeft, 88, -88, 96, 96).AddRoundButton("back", SideBack);
        // Comes after the content is created, because a mover may record the panel's children at
        // this point and would miss later ones.
        Prepare(side);
        return side;
    }
}

/*
 * Adds a win and a plain result to the shared match. FinishGame shows the winner's sign with its
 * sound and, three seconds later, pauses the song and opens the final result, while a loss opens
 * the result at once. Build needs the layer that BuildMatch returns, and hands this controller to
 * the result so that it can end the subscriptions on the way out.
 */
using System.Collections;
using Game.Gameplay.TapDriven;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Online;

/// <summary>A match on the lanes of the oldest engine, with a plain result.</summary>
public sealed class OnlMainGameController : EarlierBattle
{
    public const string Name = "OnlMainGame";

    private const float WinSeconds = 3;

    private ResultOnlineController result = null!;
    private Node winner = null!;

    /// <summary>This player has won: they hear it, then the result comes.</summary>
    public void FinishGame()
    {
        if (onFinishRom) return;
        // Set before the routine runs: it stops a second FinishGame, and a loss told during the
        // three seconds is ignored.
        onFinishRom = true;
        Run(ShowWin());
    }

    public void LeaveRoom() => Unsubscribe();

    protected override void HideResult() => result.Node.IsOn = winner.IsOn = false;

    protected override void OnMeDieOnline() => result.Setup();

    protected override void BuildOver(Box places) => winner = GamePlayOnlineCtrl.BuildWin(places);

    private IEnumerator ShowWin()
    {
        winner.IsOn = true;
        AudioEffectManager.Instance.PlayOnlineWin();
        yield return Wait.Seconds(WinSeconds);
        gamelogic.PauseGame();
        result.OnFinish();
    }

    [SceneTemplate(Name)]
    private static void Build(Node scene)
    {
        var controller = EarlierScenes.BuildOldest<OnlMainGameController>(scene);
        controller.result = ResultOnlineController.Build(controller.BuildMatch(), controller);
    }
}

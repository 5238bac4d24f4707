/*
 * Steers songs and the choice of gameplay for testers. Some commands set shared state such as
 * GameConsts and Counter, some hand a number to a manager, others keep it as a preference. Auto
 * and PauseGame return their answer, which ExecuteCommand passes on; the void ones answer through
 * WebConsole or not at all.
 */
using System.ComponentModel;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.TapDriven;
using Stage.Storage;

namespace Game.DevTools;

// Songs.
public sealed partial class GMCommand
{
    public string Auto(int auto)
    {
        GameConsts.isPlayAuto = auto > 0;
        // The flag in GameConsts doesn't reach into a running game here, so that one, if there is
        // any, gets its own switch.
        if (GamePlayCore.GetInstance(false) is { } running) running.isAutoplay = auto > 0;
        return "Is AutoPlay:" + auto;
    }

    public string Auto() => Auto(1);

    public string NotAuto() => Auto(0);

    /// <summary>
    /// Below 1 continues and all else pauses, so 0 and -1 do the same.
    /// </summary>
    public string PauseGame(int pause)
    {
        if (pause < 1) IvoryrunGamePlay.GMContinueGame();
        else IvoryrunGamePlay.GMPauseGame();
        return pause < 1 ? "Continuing game" : "Pausing game";
    }

    /// <summary>
    /// Only 0 chooses the backup; without configs nothing is set.
    /// </summary>
    [Description("changeGamePlay")]
    public void Game(int num) => ConfigManager.Instance.configs?.useBackupGamePlay = num == 0;

    [Description("action phase BG")]
    public void Bg(int themes) => Preferences.SetInt(MainGameSceneControllerSyncOp3.ThemeChoice, themes);

    [Description("sm")]
    public void Sm(int op)
    {
        ABSmoothnessManager.Instance.GMSetSmooth(op);
        WebConsole.Write("ok change smooth");
    }

    [Description("themes")]
    public void Themes(int op)
    {
        ABTestManager.Instance.GMsetThemes(op);
        WebConsole.Write("ok change themes");
    }

    [Description("ab")]
    public void Ab(int index)
    {
        Store(PreferenceKeys.GamePlaySmooth, index);
        WebConsole.Write("ab test gameplay " + index);
    }

    [Description("abt")]
    public void Abt(int index)
    {
        Preferences.SetInt("CACHE_NEW_TUTORIAL_JUN3", -1);
        Preferences.SetInt("CACHE_AB_TEST_TUTORIAL", index);
        Store("tutorial2", 1);
        WebConsole.Write("ab test gameplay " + index);
    }

    [Description("eventbox")]
    public void EventBox(int num)
    {
        // Set before the screen opens, so the number is there when it starts.
        Counter.bonusTileHit = num;
        Open(Scenes.BoxEventCollecting);
    }
}

/*
 * Holds the operations that a browser can call by typing their names. WebConsole finds the public
 * methods marked with WebCommand by reflection, matches the first two words of a line and passes
 * the rest on. Answers are not returned but written with WebConsole.Write, which gathers them for
 * the reply. A new command therefore needs a name of two words, and either no parameter or one
 * string array.
 */
using System.Globalization;
using Game.Ads;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.TapDriven;

namespace Game.DevTools;

/// <summary>The commands of the console in the browser. Each gets the words behind its name, and answers in lines.</summary>
public sealed class GMCommands
{
    /// <summary>
    /// "set gamespeed 1.5" arrives here as the single word "1.5".
    /// </summary>
    [WebCommand("set gamespeed", "Set tiles running speed, received only 1 float argument ")]
    public void SetGameSpeed(string[] arg)
    {
        // The count of words is checked first, then the number; the game is touched only when both
        // fit. Zero is accepted, negative speeds are not.
        if (arg is not [var word]) WebConsole.Write("Wrong command format, ONE float argument is expected in this command");
        else if (!float.TryParse(word, CultureInfo.InvariantCulture, out var speed) || speed < 0) WebConsole.Write("Wrong float format, some example: 0.01, 0.005, 1.5, 2.8");
        else
        {
            WebConsole.Write("Setting game speed to " + word);
            IvoryrunGamePlay.GMSetGameSpeed(speed);
            WebConsole.Write("Current game speed changed into: " + speed);
        }
    }

    [WebCommand("set gameautoplay", "Let songs play themselves: 0 for no, any other whole number for yes")]
    public void SetGameAutoPlay(string[] arg)
    {
        // The pattern matches exactly one word, so none or two lead to the message about the
        // format.
        if (arg is not [var word]) WebConsole.Write("Wrong command format, ONE integer argument is expected in this command");
        else if (!int.TryParse(word, out var isOn)) WebConsole.Write("Wrong argument format, use 0 for false, any other value for true");
        else
        {
            WebConsole.Write("Setting game auto play to " + word);
            IvoryrunGamePlay.GMSetAutoPlay(isOn != 0);
            // Reports the game's own flag, read after the change, rather than repeating the
            // argument.
            WebConsole.Write("Game auto play changed into " + GameConsts.isPlayAuto);
        }
    }

    [WebCommand("load ads", "Preload ads")]
    public void LoadAds() => AskForAds("Load ads called");

    [WebCommand("show ads", "Show loaded ads")]
    public void ShowAds() => AskForAds("Show ads called");

    [WebCommand("show fps", "Display current FPS")]
    public void ShowFPS() => SetFps(true, "FPS is shown");

    [WebCommand("hide fps", "Hide current FPS")]
    public void HideFPS() => SetFps(false, "FPS is hidden");

    [WebCommand("increase achievementproperty", "Increase achievement property")]
    public void IncreaseAchievementProperty(string[] args)
    {
        if (args is not [_, var value]) WebConsole.Write("Wrong command format, need 1 id and 1 value as integer");
        else if (int.TryParse(value, out _)) WebConsole.Write("Increasing achievement property by " + value);
        else WebConsole.Write("Wrong value, it must be a whole number");
    }

    private static void AskForAds(string answer)
    {
        AdHelper.Instance.StartRoutine_ShowFullAds(null, "");
        WebConsole.Write(answer);
    }

    /// <summary>
    /// Switches the display first and then answers, for both the showing and the hiding command.
    /// </summary>
    private static void SetFps(bool isShown, string answer)
    {
        FPS.SetVisible(isShown);
        WebConsole.Write(answer);
    }
}

/*
 * Holds the entry point of the testers' commands and the helpers they share. Register hands one
 * instance to ConsoleCommands, which finds its public methods by reflection, so a new public
 * method is a new command without further work. Its parameters decide which words it takes, its
 * attributes fill the help, and what it returns becomes the answer. Helpers must stay private, or
 * they would be commands too.
 */
using System.ComponentModel;
using Game.Analytics;
using Game.Onboarding;
using Stage.Drawing;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>The commands of testers: each public operation is one, under its name in lower case.</summary>
/// <remarks>Help and the device stand here, the rest in a file for each subject.</remarks>
public sealed partial class GMCommand
{
    public const string GM_USE_SUPERPOWERED = "gm_use_superpowered";

    /// <summary>
    /// Set once Register has run. A second registration would add each overload again, and the help
    /// would list it twice.
    /// </summary>
    private static GMCommand? cmdInstance;

    /// <summary>Makes the commands known, once a run.</summary>
    internal static void Register()
    {
        if (cmdInstance == null) ConsoleCommands.AddCommandProvider(cmdInstance = new GMCommand());
    }

    [Description("Display all available command")]
    public string Help() => Echo(ConsoleCommands.GetAllCommandHelps());

    /// <summary>
    /// The number of words chooses the overload: "help" takes the one above, "help quality" this
    /// one.
    /// </summary>
    [Description("Display a specific command")]
    public string Help(string command) => Echo(ConsoleCommands.GetCommandHelp(command));

    [Description("Change current quality settings.")]
    [CmdDetail("Params> 0: Fastest, 1: Fast, 2: Simple, 3: Good, 4: Beautiful, 5: Fantastic.")]
    public string Quality(int value)
    {
        PictureQuality.Level = value;
        // Reads the level back instead of repeating the value, as PictureQuality limits it: 9
        // answers "Fantastic (5)".
        return "Quality now set to: " + CheckQuality();
    }

    [Description("Get current quality settings.")]
    public string CheckQuality() => $"{PictureQuality.Name} ({PictureQuality.Level})";

    [Description("ts")]
    public void Ts(float time)
    {
        Time.Scale = time;
        WebConsole.Write("timescale " + time);
    }

    public void Sd() => Resize(480, 854, "sd ne");

    public void Hd() => Resize(640, 1136, "hd ne");

    public void AllowNotif() => Debug("AllowNotif: " + NotificationsSettingHandler.Instance.IsNotificationOn());

    public void SetAudioLatency(float value)
    {
        Config.GameConsts.HEADSET_SYNC_VAL = value;
        DebugError("Setaudiolatency: " + value);
    }

    [Description("usesp")]
    public void UseSP(int num)
    {
        Debug("use superpowered: " + num);
        Store(GM_USE_SUPERPOWERED, num);
    }

    [Description("logevent")]
    public void LogEvent(string name)
    {
        // An empty name can be typed as two quotes; it sends no event.
        if (name.Length == 0) return;
        Debug("LogEvent: " + name);
        AnalyticsHelper.Instance.LogNormalAnalytic(name);
    }

    /// <summary>
    /// Does nothing if there is no such node.
    /// </summary>
    [Description("offGM")]
    public void OffGM() => Stage.Nodes.SceneTree.FindNode("GMCommand")?.IsOn = false;

    [Description("jav")]
    public void Jav()
    {
        Stage.Nodes.SceneTree.Find<Gameplay.Engine.ChordaraNativeAudio>()?.OnAVRestart();
        DebugError("restart av ios");
    }

    private static void Resize(int width, int height, string note)
    {
        Screen.AskForSize(width, height);
        Debug(note);
    }

    /// <summary>
    /// Returns the help as well as logging it, so it is also the answer of the command.
    /// </summary>
    private static string Echo(string help)
    {
        DebugError(help);
        return help;
    }

    /// <summary>
    /// The flush comes after the write, so it can include the new value.
    /// </summary>
    private static void Store(string key, int value)
    {
        Preferences.SetInt(key, value);
        Preferences.FlushAside();
    }

    private static void Debug(string text) => Stage.Log.Info("", text);

    private static void DebugError(string text) => Stage.Log.Error("", text);
}

using Game.Kit;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>The console: it slides down over the game, runs commands, and shows messages in named groups and watched values.</summary>
/// <remarks>What it keeps is in ConsoleWindow.Messages.cs, what it draws in ConsoleWindow.Drawing.cs.</remarks>
public sealed partial class ConsoleWindow : MonoSingleton<ConsoleWindow>
{
    /// <summary>The preference that shows the log over the game from the start.</summary>
    public const string ShowOnStartKey = "gm_show_on_start";

    private const int Order = 890;
    private const float Speed = 1500, LineHeight = 136;

    private Node root = null!;
    private Box window = null!;
    private Group group = null!;
    private Gui gui = null!;
    private float height = Screen.Height / 2, hangs;
    private bool isSliding, isReporting;

    public ShowMode showMode { get; private set; }

    /// <summary>Opens it or, when it is open in this form, closes it.</summary>
    public void ToogleShow(bool compactMode)
    {
        var wanted = compactMode ? ShowMode.Compact : ShowMode.Full;
        Show(showMode == wanted ? ShowMode.Hide : wanted);
    }

    public void Show(ShowMode mode)
    {
        if (mode == showMode || isSliding) return;
        if (showMode == ShowMode.Hide) hangs = 0;
        if (mode != ShowMode.Hide)
        {
            showMode = mode;
            height = mode == ShowMode.Full ? Screen.Height / 2 : LineHeight;
        }
        root.IsOn = isSliding = true;
        if (mode != ShowMode.Hide) gui.Focus();
        var (from, to) = (hangs, mode == ShowMode.Hide ? 0 : height);
        Tween.Number(from, to, Math.Max(0.01f, Math.Abs(to - from) / Speed), SetWindowSize, this).Ease(Ease.OutQuart).RealTime().OnDone(() =>
        {
            isSliding = false;
            if (mode == ShowMode.Hide) OnHideComplete();
        });
    }

    /// <summary>Shows what the game logs from now on, over the game.</summary>
    public void ShowReporter()
    {
        if (!isReporting) Stage.Log.Written += Report;
        isReporting = true;
        Choose(Reports);
        Show(ShowMode.Full);
    }

    /// <summary>Pulls its lower edge down or up.</summary>
    public void Resize(float by)
    {
        if (isSliding || showMode == ShowMode.Hide) return;
        height = Math.Clamp(height + by, LineHeight, Screen.Height);
        SetWindowSize(height);
    }

    protected override void Created()
    {
        GMCommand.Register();
        root = new Node("Console", Node) { IsOn = false };
        root.Add<Canvas>(static canvas => canvas.Order = Order);
        window = root.AddBox("Window").FillTop(0);
        group = window.With<Group>();
        window.AddPlain(Palette.NightBlue).IsTarget = true;
        window.AddBox("Grip").FillBottom(ConsoleGrip.Height).With<ConsoleGrip>();
        gui = window.AddBox("Tools").Fill(Space.InCard, ConsoleGrip.Height, Space.InCard, 12).With<Gui>(it => it.Panel = Draw);
        LogMessage("Welcome to Debug Console.", DEFAULT, ConsoleMessageType.System);
        Keyboard.Add(TakeKey);
    }

    protected override void Destroyed()
    {
        Stage.Log.Written -= Report;
        Keyboard.Remove(TakeKey);
    }

    /// <summary>It covers what Escape would otherwise ask.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (showMode == ShowMode.Hide || GMPanel.IsShown || happened.Key != Key.Escape) return false;
        if (happened.Phase == KeyPhase.Down) Show(ShowMode.Hide);
        return true;
    }

    private void SetWindowSize(float hanging)
    {
        hangs = hanging;
        window.FillTop(height, hanging - height);
    }

    private void OnHideComplete()
    {
        showMode = ShowMode.Hide;
        root.IsOn = false;
    }

    private void Report(Stage.LogLine line) => MainQueue.Post(() => LogMessage(line.PlainText(), Reports, line.Level switch
    {
        Stage.LogLevel.Log => ConsoleMessageType.Normal,
        Stage.LogLevel.Warning => ConsoleMessageType.Warning,
        _ => ConsoleMessageType.Error,
    }));
}

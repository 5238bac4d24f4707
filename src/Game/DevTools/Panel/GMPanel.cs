using Game.Kit;
using Game.LiveOps;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>The window of the developer tools: it lies over everything, and shows one panel at a time. <see cref="GMOpenFlow"/> leads here.</summary>
public sealed class GMPanel : MonoSingleton<GMPanel>
{
    private const int Order = 900;
    private const double LongestBetween = 0.5;

    /// <summary>Where nothing else is to be pressed.</summary>
    private static readonly Rect top = new(Screen.Width / 2 - 150, Screen.Height - 80, 300, 80);

    private static readonly ToolPanel[] all =
    [
        new GMHome(), new GMSongListFilter(), new LogPanel(), new QueryEvent(),
        new GM_ABTest(), new NewGameplayPanel(), new GMLocalization(), new TestContentPanel(), new GM_UrlConfig(), new GMProduct(),
        new GM_PartyTool(), new TestIngamePopup(), new TestLocalNotification(), new GM_ActionLogs(), new DevicePanel(), new ZelSDKExample(),
        new NativeAudioSamples(), new EffectSamples(), new LoggerPanel(), new RoomMessagePanel(), new AdNetworkPanel(), new ServiceKeysPanel(), new ChatPanel(),
        new GMApprovalProcess(), new LogTagsPanel(),
    ];

    private readonly Stack<ToolPanel> opened = [];
    private Node root = null!;
    private Page page = null!;
    private Gui gui = null!;
    private double lastTimePress = double.NegativeInfinity;
    private int timePress;

    /// <summary>What the first panel leads to.</summary>
    public static IEnumerable<ToolPanel> Others => all.Skip(1);

    /// <summary>Whether somebody looks at it. Asking makes none.</summary>
    public static bool IsShown => IsInstanceValid() && Instance.isShow;

    public bool isShow => root is { IsOn: true };

    /// <summary>Whoever is here has the code for all panels; those who approve songs only have one for theirs.</summary>
    public bool isUseGM { get; set; }

    /// <summary>The panel in front.</summary>
    public ToolPanel? Front => opened.TryPeek(out var panel) ? panel : null;

    /// <summary>Goes, as it would cover what comes.</summary>
    public static void MakeRoom()
    {
        if (IsShown) Instance.ShowGM(false);
    }

    public void ShowGM(bool isShow)
    {
        if (isShow && opened.Count == 0) Open(all[0]);
        else if (isShow != this.isShow) Switch(isShow);
    }

    public void Open<T>() where T : ToolPanel => Open(all.OfType<T>().First());

    public void Open(ToolPanel panel)
    {
        if (isShow) Front?.Hidden();
        if (Front != panel) opened.Push(panel);
        Switch(true);
    }

    /// <summary>Three quick presses on the top of the screen bring back the panel that was opened in this run.</summary>
    public void ProcessGM()
    {
        timePress = Time.RealNow - lastTimePress < LongestBetween ? timePress + 1 : 0;
        lastTimePress = Time.RealNow;
        if (timePress < 2) return;
        lastTimePress = double.NegativeInfinity;
        ShowGM(true);
    }

    /// <summary>To the panel before or, from the first one, out.</summary>
    public void Back()
    {
        Front?.Hidden();
        opened.TryPop(out _);
        Switch(opened.Count > 0);
    }

    protected override void Created()
    {
        GMCommand.Register();
        LogPanel.Listen();
        root = new Node("Panel", Node) { IsOn = false };
        root.Add<Canvas>(static canvas => canvas.Order = Order);
        page = Page.Build(root, Words.Plain("GM"), Back).Calm();
        page.Header.Action("close", () => ShowGM(false), "Close");
        gui = page.Room.AddBox("Tools").Fill(Space.Page, 24, Space.Page, 0).With<Gui>();
        PointerHub.Pressing += TakePress;
    }

    protected override void Destroyed()
    {
        Keyboard.Remove(TakeKey);
        PointerHub.Pressing -= TakePress;
    }

    private void TakePress(Pointer pointer)
    {
        if (isUseGM && !isShow && top.Contains(pointer.Screen) && !NotificationDeepLink.IsInMiddleOfGame()) ProcessGM();
    }

    private void Switch(bool isOn)
    {
        Keyboard.Remove(TakeKey);
        if (!isOn)
        {
            root.IsOn = false;
            Front?.Hidden();
            return;
        }
        root.IsOn = true;
        Keyboard.Add(TakeKey);
        page.Header.Show(Words.Plain(Front!.Title));
        Front.Shown();
        gui.Panel = Front.Draw;
    }

    /// <summary>What lies under the panel hears no key, but that one is let go which it heard before.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (happened is { Key: Key.Escape, Phase: KeyPhase.Down }) Back();
        return happened.Phase != KeyPhase.Up;
    }
}

/*
 * Draws a row of places for the menu's tabs and marks one of them, together with a dialog that can
 * be agreed to or closed. OnSet takes a MsgTransformPos, closes again if the hint was seen before,
 * and reads four figures from the message's text, from which InitPos places the row. Either answer
 * closes the popup first, then runs the message's callback and logs what was chosen.
 */
using System.Globalization;
using Game.Analytics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>An earlier hint, shown once, that marks one tab of the menu. The list of screens opens it.</summary>
public sealed class PopupTutorialMainMenu : SVView
{
    private const string SeenKey = "PREF_PASS_TUTORIAL_DAILYMIX_MAINMENU";
    private const float Height = 168;

    private readonly List<Box> ListPos = [];
    private Box tabs = null!, PosTab = null!;
    private MsgTransformPos? messageData;
    /// <summary>
    /// TryRead writes these one by one and may stop halfway, so they hold together only after it
    /// has returned true.
    /// </summary>
    private int NoTab, Pos;
    private float TabWidth, DeltaPos;
    private bool isInit;

    public override void OnSet(object? data)
    {
        LogV2.Log("Current PASS = " + Preferences.GetInt(SeenKey));
        // Read before the 1 is written, or the first showing would count as seen as well.
        var isSeen = Preferences.GetInt(SeenKey) == 1;
        Preferences.SetInt(SeenKey, 1);
        Preferences.FlushAside();
        if (isSeen) OnClose();
        // A layout that worked is kept, along with its message. After a text that could not be
        // read isInit is still false, so the next call tries again.
        if (isInit) return;
        messageData = data as MsgTransformPos;
        if (!TryRead(messageData?.ValueString)) return;
        InitPos();
        isInit = true;
    }

    public void OnOkClicked()
    {
        OnClose();
        messageData?.CallbackYes?.Invoke();
        // Only agreeing announces the tab's click on the bus; closing does not.
        MessageBus.Annouce(MessageBusType.OnClickDailyMixTab);
        AnalyticsHelper.Instance.LogNormalAnalytic("dailymix_tutorial_show", "action", "click");
    }

    public void OnCloseClicked()
    {
        OnClose();
        messageData?.CallbackNo?.Invoke();
        AnalyticsHelper.Instance.LogNormalAnalytic("dailymix_tutorial_show", "action", "close");
    }

    public override void OnKeyBack() => OnCloseClicked();

    /// <summary>As many places as the menu has tabs, and the mark on one of them.</summary>
    public void InitPos()
    {
        tabs.PlaceMiddle(Anchor.Bottom, 0, Height / 2, TabWidth * NoTab, Height);
        while (ListPos.Count < NoTab) ListPos.Add(tabs.AddBox("Tab"));
        // The half puts each place's middle in its own share of the row: at a width of 120 they
        // stand 60, 180 and 300 from the left.
        for (var i = 0; i < ListPos.Count; i++) ListPos[i].PlaceMiddle(Anchor.Left, (i + 0.5f) * TabWidth, 0, TabWidth, Height);
        // Pos counts from 0, so 1 marks the second tab, and a figure beyond either end goes to the
        // nearest tab. TryRead insists on at least one tab, which keeps the upper bound from being
        // -1.
        PosTab.Node.SetParent(ListPos[Math.Clamp(Pos, 0, ListPos.Count - 1)].Node);
        PosTab.PlaceMiddle(Anchor.Middle, DeltaPos, 0, TabWidth, Height);
    }

    /// <summary>How many tabs, which of them, how wide each is, and how far the mark stands off: "3|1|120|10".</summary>
    private bool TryRead(string? text) => text?.Split('|') is [var tabsText, var posText, var widthText, var deltaText]
        && int.TryParse(tabsText, CultureInfo.InvariantCulture, out NoTab) && NoTab > 0
        && int.TryParse(posText, CultureInfo.InvariantCulture, out Pos)
        && float.TryParse(widthText, CultureInfo.InvariantCulture, out TabWidth)
        && float.TryParse(deltaText, CultureInfo.InvariantCulture, out DeltaPos);

    [Template(InfoPrefabs.path + nameof(PopupTutorialMainMenu))]
    private static void Build(Node node) => node.Add<PopupTutorialMainMenu>(popup =>
    {
        var dialog = Dialog.Build(node, "trynow.playlist.addsong", popup.OnCloseClicked);
        dialog.Answer("Lesson.GotIt", popup.OnOkClicked, ButtonLook.Primary);
        popup.tabs = node.AddBox("Tabs");
        popup.PosTab = popup.tabs.AddBox("Mark");
        popup.PosTab.AddArt("ui/card-selected", Tint.White.WithAlpha(0.4f));
    });
}

/*
 * Lists the asset loads recorded in R2_Log. Build sets up the card and a recycling list; Update
 * copies the records into shown twice a second, and the list fills its rows from there through
 * ShowRow. A row's index is thus an index into shown, which Copy also relies on when a row is
 * pressed.
 */
using Game.App;
using Game.Kit;
using Stage.Device;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Shows developers what was loaded last, from where and how it ended. Open it with <c>SV_Root.Instance.LoadPopup("R2_LogView")</c>.</summary>
public sealed class R2_LogView : SVView
{
    private const double RefreshSeconds = 0.5;

    private readonly List<R2_Log> shown = [];
    /// <summary>
    /// Set in Build; Update uses it without a null check.
    /// </summary>
    private RecyclingList list = null!;
    /// <summary>
    /// Negative infinity makes the first Update fill the list without waiting.
    /// </summary>
    private double refreshedAt = double.NegativeInfinity;

    protected override void Update()
    {
        if (Time.RealNow - refreshedAt < RefreshSeconds)
            return;
        refreshedAt = Time.RealNow;
        shown.Clear();
        // Reversed, so the record at the end of the log stands at the top.
        shown.AddRange(R2_Log.logs.Reverse());
        list.Count = shown.Count;
    }

    [Template("StateView/Popups/R2_LogView")]
    private static void Build(Node node) => node.Add<R2_LogView>(view =>
    {
        var card = view.Box.Fill(32, 120, 32, 120).Card();
        card.AddBox("Title").FillTop(80, 36, 130, 130).AddLabel("Assets", TypeScale.Title with { Align = TextAlign.Center });
        card.AddBox("Close").PlaceMiddle(Anchor.TopRight, -74, -74, 84, 84).AddRoundButton("close", view.OnClose);
        view.list = card.AddBox("Requests").Fill(28, 32, 28, 148).With<RecyclingList>(list =>
        {
            list.Spacing = new(8);
            list.Kind = new RowKind(92, view.BuildRow, view.ShowRow);
        });
    });

    /// <summary>
    /// Makes the fixed parts of a row. ShowRow finds them by the names given here, so a name must
    /// be changed in both places.
    /// </summary>
    private void BuildRow(Node row)
    {
        var box = row.Box();
        box.With<Image>(image => image.Radius = Palette.Radius / 2);
        box.AddBox("Place").PlaceMiddle(Anchor.Left, 44, 0, 44, 44).AddArt("icons/globe");
        box.AddBox("Id").Fill(88, 0, 260, 0).AddLabel("", TypeScale.Small with { Wrap = false, Rich = false }).Overflow = TextOverflow.Shorten;
        box.AddBox("Type").FillRight(160, 84).AddLabel("", TypeScale.Small with { Wrap = false, SmallestSize = 18 }, Palette.QuietText);
        box.AddBox("End").PlaceMiddle(Anchor.Right, -44, 0, 44, 44).AddArt("icons/check");
        row.Add<Button>().OnClick(() => Copy(row));
    }

    /// <summary>
    /// A row may have shown another record before, so everything that depends on the record is set
    /// again, including whether the end icon is on.
    /// </summary>
    private void ShowRow(Node row, int index)
    {
        var log = shown[index];
        row.Get<Image>()!.Colour = (log.status switch
        {
            R2_LogStatus.START => Palette.Mint,
            R2_LogStatus.COMPLETE => Palette.Azure,
            R2_LogStatus.ERROR => Palette.Rose,
            _ => Palette.Ice,
        }).WithAlpha(0.14f);
        // The switch binds tighter than the plus, so it picks only the icon's name: Web gives
        // "icons/globe".
        row.Find("Place")!.Get<Image>()!.Sprite = Art.Sprite("icons/" + log.location switch
        {
            R2_AssetLocation.Web => "globe",
            R2_AssetLocation.Local => "folder",
            R2_AssetLocation.AssetBundle => "download",
            R2_AssetLocation.Unknown => "clock",
            _ => "tile",
        });
        row.Find("Id")!.Get<Label>()!.Text = log.id;
        row.Find("Type")!.Get<Label>()!.Text = log.typeT;
        var end = row.Find("End")!;
        // A load that is still under way has no end to show, so the icon is off until it completes
        // or fails.
        end.IsOn = log.status is R2_LogStatus.COMPLETE or R2_LogStatus.ERROR;
        end.Get<Image>()!.Sprite = Art.Sprite(log.status == R2_LogStatus.ERROR ? "icons/close" : "icons/check");
    }

    /// <summary>The whole record goes to the log, and its address to the clipboard.</summary>
    private void Copy(Node row)
    {
        // The row cannot remember its index, as it is reused, so the list is asked which index it
        // shows now. First throws if none matches.
        var index = Enumerable.Range(0, shown.Count).First(i => list.NodeOf(i) == row);
        Clipboard.Text = shown[index].url;
        LogV2.Log(shown[index].ToString());
    }
}

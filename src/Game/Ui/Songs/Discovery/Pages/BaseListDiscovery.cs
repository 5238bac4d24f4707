using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A page that slides in over the discovery screen: a way back, a title with a line below it, and a list.</summary>
public abstract class BaseListDiscovery : Component
{
    private const float ANIM_TIME = 0.25f, HeadHeight = 136, DiscSize = 96, DiscX = 88;

    private Label titleTxt = null!, playedTxt = null!;

    public RecyclingList loopList { get; private set; } = null!;

    public ListKeys Keys { get; private set; } = null!;

    public int _played { get; private set; }

    public int _total { get; private set; }

    protected LayoutDiscovery _layout { get; private set; } = null!;

    protected EmptyState noItemObj { get; private set; } = null!;

    private protected string Title => titleTxt.Text;

    /// <summary>The line below the title; empty when it is hidden.</summary>
    private protected string SecondLine => playedTxt.Node.IsOn ? playedTxt.Text : "";

    private Box listRect => Node.Box();

    internal void Lay(LayoutDiscovery layout, Action back)
    {
        _layout = layout;
        var view = Node.AddBox("List").Fill(0, 0, 0, HeadHeight);
        loopList = view.With<RecyclingList>(static list =>
            (list.Spacing, list.Padding) = (new System.Numerics.Vector2(Space.BetweenRows), new Border(Space.Page, 60, Space.Page, 12)));
        Keys = view.With<ListKeys>(keys => keys.IsHeard = () => !layout.isShowSearch && !LayoutDiscovery.IsCovered);
        view.AddSoftTop();
        ScrollHandle.AddTo(loopList.Scroll);
        Node.AddBox("Back").PlaceMiddle(Anchor.TopLeft, DiscX, -HeadHeight / 2, DiscSize, DiscSize).AddRoundButton("back", back);
        titleTxt = Node.AddBox("Title").AddLine("", TypeScale.Title.Centred());
        playedTxt = Node.AddBox("Played").FillTop(44, 76, 170, 170).AddLine("", TypeScale.Small.Centred(), Palette.QuietText);
        noItemObj = Node.AddPart<EmptyState>().InMiddleOf();
        noItemObj.Hide();
    }

    /// <param name="showPlayed">Off, the line is "3/10" without words.</param>
    public void SetTitle(string title, int played, int total, bool showPlayed)
    {
        (_played, _total) = (played, total);
        ShowTitle(title, !showPlayed ? Words.Plain($"{played}/{total}") : total != 0 ? Words.Of("1054", played, total) : default);
    }

    public void SetTitleAndDescription(string title, string description) => ShowTitle(title, Words.Plain(description));

    public void MoveIn(bool skipAnim)
    {
        Tween.Stop(listRect);
        Node.IsOn = true;
        PutAt(skipAnim ? 0 : listRect.Width);
        if (!skipAnim) listRect.MoveXTo(0, ANIM_TIME).Ease(Ease.OutQuad).RealTime();
    }

    public void MoveOut()
    {
        Center();
        listRect.MoveXTo(listRect.Width, ANIM_TIME).Ease(Ease.InQuad).RealTime().OnDone(() => Node.IsOn = false);
    }

    public void Center()
    {
        Tween.Stop(listRect);
        PutAt(0);
    }

    private void PutAt(float x) => listRect.Position = listRect.Position with { X = x };

    private void ShowTitle(string title, Words below)
    {
        titleTxt.Say(Words.Plain(title));
        titleTxt.Box.FillTop(60, below.IsEmpty ? 38 : 16, 170, 170);
        playedTxt.Node.IsOn = !below.IsEmpty;
        playedTxt.Say(below);
    }
}

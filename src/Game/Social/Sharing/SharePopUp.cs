using Game.App;
using Game.Kit;
using Stage.Device;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Social;

/// <summary>Shows the picture that a player shares, and keeps it among their own.</summary>
public sealed class SharePopUp : SVView
{
    private Page page = null!;
    private ShareCard card = null!;
    private string link = "";

    /// <param name="data">What is to be on the picture, or one that a service has made.</param>
    public override void OnSet(object? data)
    {
        link = "";
        if (data is ShareDataRepones own) card.Show(own);
        else if (data is IResultShareRequest made)
        {
            card.Show(made);
            link = made.link;
        }
    }

    private void Save()
    {
        using var whole = Screen.Capture();
        if (whole == null || Screen.Display is not { } display) return;
        var seen = card.Box.OnScreen;
        var (corner, end) = (System.Numerics.Vector2.Transform(new(seen.Min.X, seen.Max.Y), display.Letterbox.ToWindow), System.Numerics.Vector2.Transform(new(seen.Max.X, seen.Min.Y), display.Letterbox.ToWindow));
        using var cut = whole.Cut(new PixelArea((int)corner.X, (int)corner.Y, (int)(end.X - corner.X), (int)(end.Y - corner.Y)));
        var path = SocialPost.Instance.Save(cut);
        if (link.Length > 0) Clipboard.Text = link;
        Toast.Show(path == null ? "405" : Words.Of("Share.Saved", Path.GetFileName(path)), "share");
        if (path != null) OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.ShowImageShare))]
    private static void Build(Node node) => node.Add<SharePopUp>(view =>
    {
        view.page = Page.Build(node, "Share.Title", view.OnKeyBack).Calm();
        view.card = view.page.Room.AddPart<ShareCard>().At(Anchor.Middle, 0, 40);
        view.page.AddAnswer("Share.Save", view.Save);
    });
}

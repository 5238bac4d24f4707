/*
 * Asks the content service for a song, sorts the answer's contents by slot, and fills one
 * drop-down with the versions of the music and one with those of the level. OnSet starts the
 * request, and Show or Fail ends the wait when the answer comes. The play button turns both
 * choices back into content ids and hands them to the callback in the request.
 */
using Game.App;
using Game.Content;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Lets whoever approves a song choose which versions of its music and level are played.</summary>
public sealed class ApprovalProcessPopup : SVView
{
    /// <summary>
    /// By slot id. Each list keeps the order of the answer, which is also the order of the names in
    /// the drop-down, so a chosen index fits both.
    /// </summary>
    private readonly Dictionary<string, List<Content.Content>> allContents = [];
    private ApprovalProcessData request = new();
    private Row song = null!;
    private Waiting waiting = null!;
    private Label error = null!;
    private DropDown music = null!, level = null!;

    public override void OnSet(object? data)
    {
        // Data of another type, or none, keeps the earlier request.
        request = data as ApprovalProcessData ?? request;
        // Show appends to these lists, so versions left from an earlier song would mix with the
        // new ones.
        allContents.Clear();
        music.Options = level.Options = [];
        error.Text = "";
        waiting.Node.IsOn = true;
        if (request.songId.Length == 0) return;
        // The callbacks hold on to this request, because the field may point to another one by the
        // time they run.
        var asked = request;
        TroveSDK.Instance.GetSong(request.songId, text => Fail(asked, text), answer => Show(asked, answer));
    }

    public void OnBtnPlayClicked()
    {
        // Both ids are read before the view closes, so the callback does not depend on what
        // closing does to the drop-downs.
        var (chosenMusic, chosenLevel) = (GetContentId(request.mp3SlotId, music.Value), GetContentId(request.levelDesignSlotId, level.Value));
        OnClose();
        request.onBtnPlayClicked?.Invoke(chosenMusic, chosenLevel);
    }

    /// <summary>
    /// With two versions in a slot, index 1 gives the id of the second; index 2, or a slot without
    /// contents, gives an empty string.
    /// </summary>
    internal string GetContentId(string slotId, int index) => allContents.GetValueOrDefault(slotId)?.ElementAtOrDefault(index)?.id ?? "";

    internal void Show(ApprovalProcessData asked, SingleSongResponse answer)
    {
        // An answer that comes late belongs to a song that nobody looks at any more.
        if (asked != request) return;
        song.Show(Words.Plain(answer.name), "music", second: Words.Plain($"{string.Join(", ", answer.artists.Select(static it => it.name))} · {asked.songId}"));
        foreach (var content in answer.contents)
        {
            // The first content of a slot creates its list, and later ones join it.
            if (!allContents.TryGetValue(content.slot_id, out var slot)) allContents[content.slot_id] = slot = [];
            slot.Add(content);
        }
        music.Options = NamesOf(asked.mp3SlotId);
        level.Options = NamesOf(asked.levelDesignSlotId);
        music.SetQuietly(0);
        level.SetQuietly(0);
        waiting.Node.IsOn = false;
    }

    private void Fail(ApprovalProcessData asked, string text)
    {
        // As in Show, the failure of an earlier request must not end the wait for the current one.
        if (asked != request) return;
        TroveDebug.Warning(text);
        error.Text = text;
        waiting.Node.IsOn = false;
    }

    private List<string> NamesOf(string slotId) => allContents.GetValueOrDefault(slotId)?.ConvertAll(static it => it.name) ?? [];

    [Template(InfoPrefabs.path + nameof(ApprovalProcessPopup))]
    private static void Build(Node node) => node.Add<ApprovalProcessPopup>(view =>
    {
        var page = Page.Build(node, Words.Plain("Approval"), view.OnClose);
        view.song = page.Content.AddPart<Row>();
        view.music = AddChoice(page, "Music");
        view.level = AddChoice(page, "Level design");
        view.waiting = page.Content.AddPart<Waiting>().Rows(Row.Height, 1);
        var said = page.Content.AddBox("Error");
        said.With<FitToContent>();
        view.error = said.AddLabel("", TypeScale.Small, Palette.RoseText);
        page.AddAnswer(Words.Plain("Play"), view.OnBtnPlayClicked);
    });

    private static DropDown AddChoice(Page page, string name)
    {
        page.Content.AddPart<Section>().Show(Words.Plain(name));
        var field = page.Content.AddBox(name);
        field.Height = Row.Height;
        field.AddArt("ui/field").IsTarget = true;
        var caption = field.AddBox("Chosen").Fill(40, 0, 100, 0).AddLine(default, TypeScale.Text);
        field.AddBox("Arrow").PlaceMiddle(Anchor.Right, -56, 0, 44, 44).AddArt("icons/down", Palette.QuietText);
        return field.With<DropDown>(list => (list.Caption, list.Style, list.ListColour) = (caption, TypeScale.Text with { Wrap = false }, Palette.PanelLight));
    }
}

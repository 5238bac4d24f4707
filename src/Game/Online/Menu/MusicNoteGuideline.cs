/*
 * Shows a dialog about the notes and tells its opener when it closes. OnSet takes the opener's
 * callback, and both the dialog's own close and its button end in OnClose.
 */
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Explains the notes that quick matches bring.</summary>
public sealed class MusicNoteGuideline : SVView
{
    private Dialog card = null!;
    private Action? closed;

    public override void OnSet(object? data)
    {
        // Anything but an Action becomes null, and closing then calls nobody.
        closed = data as Action;
        card.Say(Words.Of("Battle.Notes.Help", ABTestManager.Instance.ABTestNextEvolution.unlockShard));
    }

    public override void OnClose()
    {
        base.OnClose();
        closed?.Invoke();
        // Dropped after use, so a second close does not call the opener again.
        closed = null;
    }

    [Template(InfoPrefabs.path + nameof(MusicNoteGuideline))]
    private static void Build(Node node) => node.Add<MusicNoteGuideline>(view =>
    {
        view.card = Dialog.Build(node, "1128", view.OnClose);
        view.card.Answer("Battle.Notes.Close", view.OnClose, ButtonLook.Primary);
    });
}

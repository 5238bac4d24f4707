/*
 * Passes what was typed to the callback in PasswordPopupData and does not judge it. OnSet must
 * bring that data before the buttons have any effect; submitting leaves the popup open, while
 * cancelling closes it.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>Asks for a code. It stays open until whoever asked closes it.</summary>
public sealed class PasswordPopup : SVView
{
    private const int LongestCode = 64;

    private PasswordPopupData? passwordData;
    private Dialog dialog = null!;
    private EntryField input = null!;

    public override void OnSet(object? data)
    {
        // Without fitting data the earlier request stays, but the field is emptied either way.
        passwordData = data as PasswordPopupData ?? passwordData;
        dialog.Say(default, Words.Plain(passwordData?.title));
        input.Text = "";
    }

    public override void OnAfterShow()
    {
        base.OnAfterShow();
        input.Focus();
    }

    /// <summary>
    /// Serves both the button and the entry field's own submit. HiddenAccess, for one, closes the
    /// popup in its callback before it compares the code.
    /// </summary>
    public void OnYesBtnClicked() => passwordData?.OnSubmit?.Invoke(input.Typed);

    public void OnNoBtnClicked()
    {
        if (passwordData == null) return;
        passwordData.OnCancel?.Invoke();
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(PasswordPopup))]
    private static void Build(Node node) => node.Add<PasswordPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, Words.Plain("PASSWORD"));
        popup.input = popup.dialog.Content.AddPart<EntryField>().Show(Words.Plain("Code"), LongestCode, isSecret: true).OnSubmit(popup.OnYesBtnClicked);
        popup.dialog.Answer(Words.Plain("Cancel"), popup.OnNoBtnClicked);
        popup.dialog.Answer(Words.Plain("Open"), popup.OnYesBtnClicked, ButtonLook.Primary);
    });
}

using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Asks who plays: one of this machine's accounts, or one from another machine, by name and passphrase.</summary>
public sealed class AccountChooser : SVView
{
    public const string Name = "AccountChooser";

    private EntryField name = null!, passphrase = null!;
    private ActionButton enter = null!;
    private Dialog dialog = null!;
    private bool isAnswered;

    public override bool InstantNewWhenGet => true;

    public override void OnSet(object? data)
    {
        var here = FacebookManager.Instance.Accounts.Known();
        for (var i = Math.Min(here.Count, 4) - 1; i >= 0; i--)
        {
            var account = here[i];
            if (account.id == FacebookManager.Instance.UserID) continue;
            var row = dialog.Content.AddPart<Row>().Show(Words.Plain(account.name), "user").OnClick(() => Use(account));
            row.Node.SiblingIndex = 0;
        }
    }

    public override void OnKeyBack() => GiveUp();

    /// <summary>The server may have let the player in already: until it has answered, nothing else can be chosen.</summary>
    private bool IsBusy => !enter.Button.Interactable;

    private void Use(LocalAccount account)
    {
        if (IsBusy) return;
        FacebookManager.Instance.SignedIn(account);
        End(new CallbackFromFacebook(CallbackFromFacebook.SignedIn, account.id));
    }

    private void Enter()
    {
        enter.Wait(true);
        FacebookManager.Instance.Enter(name.Text, passphrase.Text, error =>
        {
            if (IsDestroyed) return;
            enter.Wait(false);
            if (error == null) End(new CallbackFromFacebook(CallbackFromFacebook.SignedIn, FacebookManager.Instance.UserID));
            else dialog.Say(Words.Plain(error));
        });
    }

    private void GiveUp()
    {
        if (!IsBusy) End(new CallbackFromFacebook(CallbackFromFacebook.Cancelled));
    }

    private void End(CallbackFromFacebook answer)
    {
        if (isAnswered) return;
        isAnswered = true;
        OnClose();
        FacebookManager.Instance.Answer(answer);
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<AccountChooser>(view =>
    {
        view.dialog = Dialog.Build(node, "Account.Title", view.GiveUp);
        view.dialog.Say("Account.Text");
        view.name = view.dialog.Content.AddPart<EntryField>("Name").Show("Account.Name", 16);
        view.passphrase = view.dialog.Content.AddPart<EntryField>("Passphrase").Show("Account.Passphrase", 200, isSecret: true);
        view.enter = view.dialog.Answer("Account.Enter", view.Enter, ButtonLook.Primary);
    });
}

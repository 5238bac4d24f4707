using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Gives the player's account a passphrase, with which it opens on other devices.</summary>
public sealed class ShareAccountPopup : SVView
{
    private const string Name = "ShareAccountPopup";
    private const int Shortest = 8;

    private EntryField passphrase = null!;
    private ActionButton take = null!;
    private Dialog dialog = null!;

    public override bool InstantNewWhenGet => true;

    public static void Open() => PlayerSignIn.Meet(static isMet =>
    {
        if (isMet) SV_Root.Instance.LoadPopup(Name);
        else Toast.Show("142", "globe");
    });

    private void Save()
    {
        if (passphrase.Text.Length < Shortest)
        {
            dialog.Say(Words.Of("Account.Short", Shortest));
            return;
        }
        take.Wait(true);
        FacebookManager.Instance.Share(passphrase.Text, error =>
        {
            if (IsDestroyed) return;
            take.Wait(false);
            if (error == null)
            {
                OnClose();
                MessageBus.Annouce(MessageBusType.SetUsername);
                Toast.Show("Account.Shared", "check");
            }
            else dialog.Say(Words.Plain(error));
        });
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<ShareAccountPopup>(view =>
    {
        view.dialog = Dialog.Build(node, "Account.Share", view.OnClose);
        view.dialog.Say(Words.Of("Account.Share.Text", FacebookManager.Instance.Current?.name ?? ""));
        view.passphrase = view.dialog.Content.AddPart<EntryField>().Show("Account.Passphrase", 200, isSecret: true);
        view.take = view.dialog.Answer("Account.Share.Take", view.Save, ButtonLook.Primary);
    });
}

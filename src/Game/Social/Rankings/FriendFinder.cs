using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Makes a friend of another player of this server, by name.</summary>
public sealed class FriendFinder : SVView
{
    private const string Name = "FriendFinder";

    private EntryField friend = null!;
    private Dialog dialog = null!;

    public override bool InstantNewWhenGet => true;

    public static void Open() => SV_Root.Instance.LoadPopup(Name);

    private void Add() => PlayerSignIn.Meet(isMet =>
    {
        if (!isMet)
        {
            if (!IsDestroyed) dialog.Say("142");
            return;
        }
        FacebookManager.Instance.AddFriend(friend.Text, error =>
        {
            if (error != null)
            {
                if (!IsDestroyed) dialog.Say(Words.Plain(error));
                return;
            }
            LevelRankingService.Instance.SyncNewFromServer();
            if (!IsDestroyed) OnClose();
        });
    });

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<FriendFinder>(view =>
    {
        view.dialog = Dialog.Build(node, "Friends.Add", view.OnClose);
        view.dialog.Say(Words.Of("Friends.Add.Text", FacebookManager.Instance.Current?.name ?? "…"));
        view.friend = view.dialog.Content.AddPart<EntryField>().Show("Account.Name", 16).OnSubmit(view.Add);
        view.dialog.Answer("Friends.Add", view.Add, ButtonLook.Primary);
    });
}

using System.Text.RegularExpressions;
using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Lets the player choose how they are called.</summary>
public sealed partial class EditUserProfilePopUp : SVView
{
    private const int Longest = 16;

    private EntryField username = null!;
    private ActionButton take = null!;
    private Dialog dialog = null!;

    public static bool IsValidUsername(string name) => name.Length <= Longest && Form().IsMatch(name);

    public override void OnSet(object? data)
    {
        dialog.Say(default);
        username.Text = PlayerDataService.Instance.GetPlayerData().Username;
    }

    private void Save()
    {
        var name = username.Text;
        if (!IsValidUsername(name))
        {
            dialog.Say(name.Length == 0 ? "Profile.Name.None" : "Profile.Name.Wrong");
            return;
        }
        take.Wait(true);
        PlayerIdentity.Rename(name, error =>
        {
            if (IsDestroyed) return;
            take.Wait(false);
            if (error == null) OnClose();
            else dialog.Say(error.Contains("duplicate key") ? "Profile.Name.Taken" : Words.Plain(error));
        });
    }

    [GeneratedRegex(@"^[a-zA-Z0-9._-]+\z")]
    private static partial Regex Form();

    [Template(InfoPrefabs.path + nameof(Scenes.EditUserProfilePopUp))]
    private static void Build(Node node) => node.Add<EditUserProfilePopUp>(view =>
    {
        view.dialog = Dialog.Build(node, "Profile.Name", view.OnClose);
        view.username = view.dialog.Content.AddPart<EntryField>().Show("Account.Name", 40).OnSubmit(view.Save);
        view.take = view.dialog.Answer("Profile.Name.Take", view.Save, ButtonLook.Primary);
    });
}

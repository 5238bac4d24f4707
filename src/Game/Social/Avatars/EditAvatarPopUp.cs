using Game.Ads;
using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Social;

/// <summary>Lets the player choose how they look to others.</summary>
public sealed class EditAvatarPopUp : SVView
{
    private AvatarSelectGroup avatarSelectGroup = null!;
    private ActionButton btnUnlock = null!, save = null!;
    private Dialog dialog = null!;

    public override void OnSet(object? data)
    {
        dialog.Say(default);
        avatarSelectGroup.Fill();
    }

    protected override void Enabled()
    {
        base.Enabled();
        this.Hear(MessageBusType.UnlockAvatar, OnUnlocked);
    }

    private void OnUnlocked(Message message) => avatarSelectGroup.Unlock();

    private void OnSelected(AvatarSelectItem item)
    {
        btnUnlock.Node.IsOn = item.UnlockType == UnlockType.RewardedAd;
        save.Node.IsOn = !btnUnlock.Node.IsOn;
    }

    private void Save()
    {
        if (avatarSelectGroup.SelectedItem is not { UnlockType: UnlockType.Free } item) return;
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (item.AvatarId != profile.AvatarId)
        {
            profile.AvatarId = item.AvatarId;
            PlayerDataService.Instance.ForceSave(true);
            PlayerIdentity.Tell();
            MessageBus.Annouce(MessageBusType.SetUserAvatar);
            MessageBus.Annouce(MessageBusType.UserDataChanged);
        }
        OnClose();
    }

    [Template(InfoPrefabs.path + nameof(Scenes.EditAvatarPopUp))]
    private static void Build(Node node) => node.Add<EditAvatarPopUp>(view =>
    {
        view.dialog = Dialog.Build(node, "Profile.Avatar", view.OnClose);
        view.avatarSelectGroup = view.dialog.Content.AddPart<AvatarSelectGroup>();
        view.avatarSelectGroup.OnItemSelected += view.OnSelected;
        view.btnUnlock = view.dialog.Answer("Profile.Avatar.Unlock", static () => AdHelper.Instance.ShowRewardedVideoAds(TypeReward.avatar_unlock, nameof(EditAvatarPopUp), "edit_avatar_popup"), ButtonLook.Gold);
        view.save = view.dialog.Answer("Profile.Avatar.Take", view.Save, ButtonLook.Primary);
    });
}

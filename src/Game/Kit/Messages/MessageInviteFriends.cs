using Game.App;
using Stage.Nodes;

namespace Game.Kit;

/// <summary>Tells the player something in the opener's own words, with one answer. What the opener does on it also closes the box.</summary>
public sealed class MessageInviteFriends : SSController
{
    private MessageBoxDataModel? messageData;
    private Dialog card = null!;

    public override void OnSet(object? data)
    {
        messageData = data as MessageBoxDataModel;
        card.Say(Words.Ready(messageData?.message), Words.Ready(messageData?.title));
    }

    public void Close() => messageData?.OnYesButtonClicked?.Invoke();

    public override void OnKeyBack()
    {
        if (SSSceneManager.Instance is { M_IsBusy: false } stack && !stack.GetIsLoadingShield()) Close();
    }

    [SceneTemplate(nameof(Scenes.MessageInviteFriends))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<MessageInviteFriends>(scene);
        var box = root.Get<MessageInviteFriends>()!;
        box.card = Dialog.Build(root);
        box.card.Answer("254", box.Close, ButtonLook.Primary, "Yes");
    }
}

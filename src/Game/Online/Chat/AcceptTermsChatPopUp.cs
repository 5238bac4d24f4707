using Game.App;
using Game.Kit;
using Stage.Device;
using Stage.Nodes;
using Stage.Storage;
using Stage.Tweens;

namespace Game.Online;

/// <summary>Asks once whether the player agrees to what is asked of everybody who chats.</summary>
public sealed class AcceptTermsChatPopUp : SVView
{
    private Dialog card = null!;
    private Row toggle = null!;
    private ActionButton btnAccept = null!;
    private AcceptTermsChatPopupData? messageData;
    private bool isAccepted;

    public sealed class AcceptTermsChatPopupData
    {
        /// <summary>Keys of texts.</summary>
        public string title = "", content = "";

        public bool showClose = true;
        public Action? OnConfirm;
    }

    public override void OnSet(object? data)
    {
        messageData = data as AcceptTermsChatPopupData;
        if (messageData == null) LogV2.LogWarning("Data is null!");
        messageData ??= new AcceptTermsChatPopupData();
        card.Say(messageData.content, messageData.title);
        card.Close.IsOn = messageData.showClose;
        isAccepted = false;
        toggle.Switch(false, OnToggle);
        CheckButtonConfirmStatus();
    }

    public void OnConfirmClicked()
    {
        if (messageData is not { } asked) return;
        if (!isAccepted)
        {
            // That is what is missing.
            toggle.Node.Shake(0.4f, 14);
            return;
        }
        OnClose();
        asked.OnConfirm?.Invoke();
    }

    /// <summary>All of the terms, where they stand.</summary>
    public void TermsAndConditions() => Browser.Open(Settings.Get("ChatTermsUrl", ""));

    public override void OnClose()
    {
        base.OnClose();
        messageData = null;
    }

    private void OnToggle(bool isOn)
    {
        isAccepted = isOn;
        CheckButtonConfirmStatus();
    }

    private void CheckButtonConfirmStatus() => btnAccept.Show("Battle.Terms.Accept", isAccepted ? ButtonLook.Primary : ButtonLook.Quiet);

    [Template(InfoPrefabs.path + nameof(AcceptTermsChatPopUp))]
    private static void Build(Node node) => node.Add<AcceptTermsChatPopUp>(view =>
    {
        view.card = Dialog.Build(node, "1076", view.OnClose);
        view.toggle = view.card.Content.AddPart<Row>().Show("Battle.Terms.Agree");
        if (!string.IsNullOrEmpty(Settings.Get("ChatTermsUrl")))
            view.card.Content.AddPart<Row>("Terms").Show("Battle.Terms.Read", "info").OnClick(view.TermsAndConditions);
        view.btnAccept = view.card.Answer("Battle.Terms.Accept", view.OnConfirmClicked);
    });
}

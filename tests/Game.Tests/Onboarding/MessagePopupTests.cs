using Game.App;
using Game.Core;
using Game.Kit;
using Stage.Nodes;

namespace Game.Tests.Onboarding;

public sealed class MessagePopupTests : IDisposable
{
    private readonly TouchStage stage = new(0.25f);
    private readonly List<string> heard = [];

    public MessagePopupTests() => Templates.Discover(typeof(SceneManager).Assembly);

    private static MessagePopup Popup => SceneTree.Find<MessagePopup>()!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_message_over_a_message_takes_its_place()
    {
        Open(Message("A"));
        Open(Message("B"));
        Popup.OnClose();
        Popup.OnClose();
        (SV_Root.Instance.HavePopup(), string.Join(" ", heard)).ShouldBe((false, "B closed"));
    }

    [Theory]
    [InlineData(true, "A confirmed")]
    [InlineData(false, "A confirmed A closed")]
    public void A_confirmed_message_may_leave_out_what_follows_others(bool clears, string expected)
    {
        var message = Message("A");
        (message.type, message.clearCloseCallback) = (MessagePopupType.Confirm, clears);
        Open(message);
        Popup.OnConfirmClicked();
        string.Join(" ", heard).ShouldBe(expected);
    }

    [Fact]
    public void A_message_that_follows_another_can_be_answered_and_closed()
    {
        var first = Message("A");
        first.OnClose = () => SceneManager.Instance.OpenPopup(Scenes.MessagePopup, Message("B"));
        Open(first);
        Popup.OnYesBtnClicked();
        stage.Seconds(1);
        SV_Root.Instance.HavePopup().ShouldBeTrue();
        Popup.OnYesBtnClicked();
        stage.Seconds(1);
        (SV_Root.Instance.HavePopup(), string.Join(" ", heard)).ShouldBe((false, "A yes B yes B closed"));
    }

    private void Open(MessagePopupData message)
    {
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup, message);
        stage.Seconds(1);
    }

    private MessagePopupData Message(string name) => new()
    {
        title = name,
        OnYes = () => heard.Add(name + " yes"),
        OnConfirm = () => heard.Add(name + " confirmed"),
        OnClose = () => heard.Add(name + " closed"),
    };
}

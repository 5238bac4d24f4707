using Game.App;
using Game.Online;
using Game.Tests.Profile;
using Stage.Storage;
using Stage.Ui;

namespace Game.Tests.Online;

/// <summary>The chat of a room, written in as a player would.</summary>
public sealed class RoomChatTests : ProfileTest
{
    private readonly List<string> sent = [];
    private readonly ChatCharController chat;
    private readonly TextField field;

    public RoomChatTests()
    {
        GameServices.Start();
        Service.CurrentBattleUser = new ServerPlayerView();
        Preferences.SetInt(ChatCharController.TermsKey, 0);
        chat = ChatCharController.Build(Stage.Scene.Add("Canvas").Add<Canvas>().Node.AddBox("Page").Fill(), sent.Add);
        field = chat.Node.GetAllBelow<TextField>().Single();
        Stage.Frames();
    }

    [Fact]
    public void The_terms_come_first_then_a_line_a_second_without_bad_words()
    {
        chat.CheckShowChat();
        Stage.Seconds(1);
        chat.onShowChatBox.ShouldBeFalse();
        var terms = (AcceptTermsChatPopUp)SV_Root.currentPopupView!;
        terms.OnConfirmClicked();
        Preferences.GetInt(ChatCharController.TermsKey).ShouldBe(0);
        terms.Node.GetAllBelow<Toggle>().Single().Tap();
        terms.OnConfirmClicked();
        Stage.Seconds(1);
        chat.onShowChatBox.ShouldBeTrue();

        Say("Well shit, played", after: 0);
        Say("too fast", after: 0.5);
        Say("again", after: 1.2);
        sent.ShouldBe(["Well ****, played", "again"]);
    }

    [Fact]
    public void Whoever_was_reported_sees_how_long_they_have_to_wait()
    {
        Preferences.SetInt(ChatCharController.TermsKey, 1);
        (Service.CurrentBattleUser!.banTime, Service.timeSinceLoginBM) = (3661, (float)Stage_Now);
        chat.CheckShowChat();
        chat.onShowChatBox.ShouldBeFalse();
        SV_Root.currentPopupView.ShouldBeOfType<WarningChatFeaturePopup>().Node.GetAllBelow<Label>().ShouldContain(static label => label.Text == "01:01:01");
        WarningChatFeaturePopup.TextOf(360_000).ShouldBe("100:00:00");
    }

    [Fact]
    public void Up_to_four_faces_go_out_instead_of_words()
    {
        Preferences.SetInt(ChatCharController.TermsKey, 1);
        chat.CheckShowChat();
        var faces = chat.Node.GetAllBelow<ChatControllerZel>().Single();
        foreach (var face in new[] { 3, 7, 2, 1, 5 }) faces.ToChat(face);
        faces.RemoveChat(2);
        chat.SubmitChat();
        sent.ShouldBe(["e3;e7;e1;"]);
        faces.HasChosen.ShouldBeFalse();

        ChatFaces.Read(sent[0]).ShouldBe([3, 7, 1]);
        foreach (var text in new[] { "", ";", "hello;", "e9;", "e1", "e1;e1;e1;e1;e1;", "e01;" }) ChatFaces.Read(text).ShouldBeEmpty(text);
    }

    [Fact]
    public void Whoever_mutes_a_player_of_the_same_device_is_still_heard_by_themselves()
    {
        SocketIOManager.Instance.sid = "own";
        BattlePlayers.Muted.AddUserMute("shared");
        new ServerPlayerView { sid = "sister", user_id = "1", device_id = "shared" }.IsMuted().ShouldBeTrue();
        new ServerPlayerView { sid = "own", user_id = "2", device_id = "shared" }.IsMuted().ShouldBeFalse();
    }

    private static double Stage_Now => global::Stage.Frame.Time.RealNow;

    private void Say(string text, double after)
    {
        Stage.Seconds(after);
        field.Text = text;
        chat.SubmitChat();
    }
}

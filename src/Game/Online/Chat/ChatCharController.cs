using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Frame;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Online;

/// <summary>The chat of a room: what was said, and a line to write in. Whoever was reported too often has to wait.</summary>
public sealed class ChatCharController : Component
{
    public const string TermsKey = "Accept_Terms_Chat";

    private const int limmitHistoryChat = 100, LongestLine = 200;
    private const double BetweenLines = 1;

    private readonly Queue<ChatContentItem> cacheChatBox = new();
    private Action<string> send = null!;
    private ScrollView scroll = null!;
    private TextField inputText = null!;
    private ChatControllerZel faces = null!;
    private Box blogForChatShow = null!, shade = null!;

    /// <summary>When the player last tried to send something; 0 since the box has opened.</summary>
    private double timeChat;

    public bool onShowChatBox { get; private set; }

    /// <summary>Seconds for which the player may not chat.</summary>
    private static int BanTime
    {
        get
        {
            if (PlayerDataService.Instance is not { CurrentBattleUser: { } own } service) return 0;
            var passed = Math.Max(0, (int)(Time.RealNow - service.timeSinceLoginBM));
            if (passed > 0) (own.banTime, service.timeSinceLoginBM) = (own.banTime - passed, (float)Time.RealNow);
            return own.banTime;
        }
    }

    /// <summary>Opens the chat, after the player has agreed to its terms, or closes it.</summary>
    public void CheckShowChat()
    {
        if (Preferences.GetInt(TermsKey) != 0)
        {
            OnShowChat();
            return;
        }
        SV_Root.Instance.LoadPopup(nameof(AcceptTermsChatPopUp), new AcceptTermsChatPopUp.AcceptTermsChatPopupData
        {
            title = "1076", content = "1077", OnConfirm = () =>
            {
                Preferences.SetInt(TermsKey, 1);
                Preferences.Flush();
                OnShowChat();
            },
        });
    }

    public void OnShowChat()
    {
        if (onShowChatBox)
        {
            HideChatHistory();
            return;
        }
        if (BanTime is >= 1 and var left)
        {
            SV_Root.Instance.LoadPopup(nameof(WarningChatFeaturePopup), left);
            return;
        }
        timeChat = 0;
        onShowChatBox = true;
        blogForChatShow.Node.IsOn = shade.Node.IsOn = true;
        blogForChatShow.Enter();
        ResetScroll();
    }

    public void HideChatHistory()
    {
        onShowChatBox = false;
        inputText.Leave();
        faces.Clear();
        shade.Node.IsOn = false;
        if (blogForChatShow.Node.IsOn) blogForChatShow.Leave();
    }

    public void SubmitChat()
    {
        var (before, now) = (timeChat, Time.RealNow);
        timeChat = now;
        if (before > 0.1 && now - before < BetweenLines)
        {
            SceneManager.Instance.Tell("1080", "1081");
            return;
        }
        if (faces.HasChosen)
        {
            send(faces.Take());
            return;
        }
        var said = inputText.Text.Trim();
        if (said.Length == 0) return;
        inputText.SetQuietly("");
        // It shows once it comes back from the server, as it does for all others.
        send(BadWordFilterService.CensorBadWords(said, BadWordFilterService.GetBadWords(said)));
    }

    public void AddChatItemToBox(string meSid, ServerPlayerView playerView, string content)
    {
        if (cacheChatBox.Count >= limmitHistoryChat) cacheChatBox.Dequeue().Node.Destroy();
        cacheChatBox.Enqueue(scroll.Content.AddPart<ChatContentItem>().AddChat(meSid, playerView, content));
        ResetScroll();
    }

    public void ClearChat()
    {
        foreach (var line in cacheChatBox) line.Node.Destroy();
        cacheChatBox.Clear();
    }

    /// <summary>The newest line is the one to read.</summary>
    public void ResetScroll() => Async.Call(() =>
    {
        if (scroll.IsAlive()) scroll.Offset = scroll.End;
    }, 0.05f);

    protected override void Enabled() => ClearChat();

    protected override void Disabled() => HideChatHistory();

    /// <param name="page">It lies over the lower part of it.</param>
    public static ChatCharController Build(Box page, Action<string> send) => page.AddBox("Chat").Fill().With<ChatCharController>(chat =>
    {
        chat.send = send;
        chat.shade = chat.Box().AddBox("Outside").Fill();
        chat.shade.AddPlain(Palette.Night.WithAlpha(0.6f));
        var outside = chat.shade.Tappable(chat.HideChatHistory);
        (outside.GivesWay, outside.Sound) = (false, "");

        var box = chat.blogForChatShow = chat.Box().AddBox("Box").FillBottom(1060, 40, 40, 40);
        box.Card();
        box.AddBox("Title").FillTop(64, 40, 64, 160).AddLine("Battle.Chat", TypeScale.Title);
        box.AddBox("Close").PlaceMiddle(Anchor.TopRight, -66, -66, 88, 88).AddRoundButton("close", chat.HideChatHistory);
        chat.scroll = box.AddBox("History").Fill(40, 272, 40, 140).With<ScrollView>();
        chat.scroll.Content.BecomeStack(16).Get<VerticalLayout>()!.Padding = new Stage.Drawing.Border(0, 16, 0, 16);
        var field = box.AddBox("Field").FillBottom(104, 40, 40, 168);
        field.AddArt("ui/field").IsTarget = true;
        chat.inputText = field.With<TextField>(static text => (text.Style, text.Colour, text.PlaceholderColour, text.Padding, text.MaxLength) =
            (TypeScale.Text with { Wrap = false, Rich = false }, Palette.Text, Palette.QuietText, new Stage.Drawing.Border(40, 12, 40, 12), LongestLine));
        chat.inputText.Invite("Battle.Chat.Write");
        chat.inputText.Submitted += _ => chat.SubmitChat();
        chat.faces = ChatControllerZel.Build(box.AddBox("Faces").FillBottom(96, 160, 40, 40), field);
        box.AddBox("Send").PlaceMiddle(Anchor.BottomRight, -96, 92, 104, 104).AddRoundButton("next", chat.SubmitChat, "disc-primary");
        chat.blogForChatShow.Node.IsOn = chat.shade.Node.IsOn = false;
    });
}

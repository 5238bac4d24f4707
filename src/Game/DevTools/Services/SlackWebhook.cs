using System.Collections;
using System.Text;
using Stage.Drawing;
using Stage.Storage;
using Stage.Web;

namespace Game.DevTools;

/// <summary>Posts messages to the chat whose address the setting "ChatWebhookUrl" names. The address lets anybody write there, and never shows in the log.</summary>
public static class SlackWebhook
{
    public static bool IsKnown => hooksUrl is { Length: > 0 };

    private static string? hooksUrl => Settings.Secret("ChatWebhookUrl");

    public static IEnumerator IPost(string text, string attachmentTitle, string attachmentText, Tint attachmentColor) =>
        IPost(new SlackMessage(text, new SlackAttachment(attachmentTitle, attachmentText, attachmentColor)));

    public static IEnumerator IPost(SlackMessage msg)
    {
        yield return null;
        if (!IsKnown) yield break;
        using var request = WebRequest.Post(hooksUrl!, Encoding.UTF8.GetBytes(JsonMapper.Write(msg)), "application/json").Send();
        yield return request;
        if (request.IsNetworkError) LogV2.LogWarning(request.Error);
    }
}

namespace Game.DevTools;

/// <summary>A message for a chat, as its service reads it.</summary>
public sealed class SlackMessage(string text, params SlackAttachment[] attachments)
{
    public string text = text;
    public SlackAttachment[] attachments = attachments;
}

/*
 * Composes a message, with an optional titled text beside a coloured line, and posts it through
 * SlackWebhook. Draw edits the fields in place, and Send reads and then empties them. Sending is
 * possible only with a known chat and a message that is not empty; a title alone is not enough.
 */
namespace Game.DevTools;

/// <summary>Writes to the team's chat.</summary>
public sealed class ChatPanel : ToolPanel
{
    private static readonly (string Name, Stage.Drawing.Tint Colour)[] colours = [("Done", Palette.Mint), ("Note", Palette.Azure), ("Warning", Palette.Gold), ("Fault", Palette.Rose)];

    private string text = "", title = "", more = "";
    private int colour;

    public override string Title => "Chat";

    public override void Draw(Gui gui)
    {
        if (!SlackWebhook.IsKnown) gui.Text("The setting ChatWebhookUrl names no chat.", Palette.Gold);
        gui.Field("Message", ref text, 4);
        gui.Heading("Beside a coloured line");
        gui.Field("Title", ref title);
        gui.Field("Text", ref more, 4);
        gui.Columns(colours.Length);
        for (var i = 0; i < colours.Length; i++)
            if (gui.Button(colours[i].Name, i == colour)) colour = i;
        gui.Foot();
        using (Layout.GUIEnabled(gui, SlackWebhook.IsKnown && text.Length > 0))
            if (gui.Button("Send")) Send();
    }

    private void Send()
    {
        // Either a title or a text is enough for the coloured line: a title of 5 letters and no
        // text gives 5, which is above 0.
        Async.Api.Run(title.Length + more.Length > 0 ? SlackWebhook.IPost(text, title, more, colours[colour].Colour) : SlackWebhook.IPost(new SlackMessage(text)));
        // The post already holds its strings, so the fields can be emptied at once. The colour
        // stays chosen.
        text = title = more = "";
    }
}

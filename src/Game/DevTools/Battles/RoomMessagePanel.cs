/*
 * Converts one chosen message type between protobuf JSON and hex bytes. The types come from the
 * descriptor of the generated protocol code, so the list follows the protocol without changes
 * here. Draw keeps both forms in fields that can be edited, and each button overwrites one from
 * the other through Try, which shows bad input as an error.
 */
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Stage.Device;
using Zelmorin.server.protobuf.KQ.Dataclass;

namespace Game.DevTools;

/// <summary>Turns messages of the room protocol into bytes and back, for whoever builds or watches a server that speaks it.</summary>
public sealed class RoomMessagePanel : ToolPanel
{
    private static readonly JsonFormatter readable = new(JsonFormatter.Settings.Default.WithIndentation());

    private readonly IList<MessageDescriptor> messages = ZelKqTransferReflection.Descriptor.MessageTypes;
    private string text = "{ }", bytes = "", error = "";
    private int chosen;

    public override string Title => "Room messages";

    private MessageDescriptor Message => messages[chosen];

    public override void Draw(Gui gui)
    {
        // Another type has other fields, so text, bytes and error of the former one are dropped.
        if (gui.Choice("Message", ref chosen, [.. messages.Select(static it => it.Name)])) (text, bytes, error) = ("{ }", "", "");
        gui.Field("As text", ref text, 10);
        gui.Field("In bytes, such as 4A 00", ref bytes, 5);
        gui.Columns(3);
        if (gui.Button("To bytes")) Try(() => bytes = ToBytes(Message, text));
        if (gui.Button("To text")) Try(() => text = ToText(Message, bytes));
        if (gui.Button("Copy bytes")) Clipboard.Text = bytes;
        gui.Columns(1);
        if (error.Length > 0) gui.Text(error, Palette.Gold);
        gui.Heading("Its fields");
        gui.Text(string.Join('\n', Message.Fields.InDeclarationOrder().Select(Describe)), Palette.QuietText);
    }

    /// <summary>
    /// BitConverter joins the bytes with dashes, as in 08-96-01, which becomes 08 96 01. That is
    /// what an int32 field with number 1 and value 150 gives.
    /// </summary>
    internal static string ToBytes(MessageDescriptor message, string text) => BitConverter.ToString(JsonParser.Default.Parse(text, message).ToByteArray()).Replace('-', ' ');

    /// <summary>
    /// Spaces and line breaks may stand anywhere, but an odd count of hex digits throws a
    /// FormatException, which Try reports.
    /// </summary>
    internal static string ToText(MessageDescriptor message, string bytes) =>
        readable.Format(message.Parser.ParseFrom(Convert.FromHexString(string.Concat(bytes.Where(static letter => !char.IsWhiteSpace(letter))))));

    /// <summary>
    /// A repeated string field with number 3 and JSON name userIds reads "3 userIds: many string".
    /// </summary>
    private static string Describe(FieldDescriptor field)
    {
        var type = field.FieldType switch
        {
            FieldType.Message => field.MessageType.Name,
            FieldType.Enum => field.EnumType.Name,
            var plain => plain.ToString().ToLowerInvariant(),
        };
        return $"{field.FieldNumber} {field.JsonName}: {(field.IsRepeated ? "many " : "")}{type}";
    }

    /// <summary>
    /// The turn assigns its result only after the conversion succeeds, so a failure leaves the
    /// former text or bytes standing beside the error. Exceptions of other kinds pass through.
    /// </summary>
    private void Try(Action turn)
    {
        try
        {
            error = "";
            turn();
        }
        catch (Exception e) when (e is InvalidJsonException or InvalidProtocolBufferException or FormatException)
        {
            error = e.Message;
        }
    }
}

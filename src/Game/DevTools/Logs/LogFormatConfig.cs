/*
 * Folds three switches into the flags that GMLogger reads: sender and type without datetime give 1
 * | 4 = 5.
 */
namespace Game.DevTools;

/// <summary>How <see cref="GMLogger"/> begins its lines.</summary>
public sealed record LogFormatConfig
{
    public string dateTimeFormat = "dd/MM/yy hh:mm";
    public bool sender = true, datetime, type;

    public LogFormat format => (sender ? LogFormat.Sender : 0) | (datetime ? LogFormat.DateTime : 0) | (type ? LogFormat.Type : 0);
}

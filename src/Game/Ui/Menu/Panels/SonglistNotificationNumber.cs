using Game.Config;

namespace Game.Ui.Menu;

/// <summary>How many new things a tab of the song list has; goes with <see cref="MessageBusType.ChangeNumberNotification"/>.</summary>
public class SonglistNotificationNumber
{
    public SongListTabType songlistType;
    public int numberNotification;
}

namespace Game.Core;

/// <summary>Keys of texts that code cuts up.</summary>
public static class LocalizationConstant
{
    /// <summary>The names offered for battle rooms, separated by "|".</summary>
    public const string CUSTOM_MATCH_ROOM_NAME = "1078";
}

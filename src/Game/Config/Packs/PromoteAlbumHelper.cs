namespace Game.Config;

/// <summary>Which albums are being promoted, and with which settings.</summary>
public static partial class PromoteAlbumHelper
{
    public const string DESPACITO = "46";
    public const string QUELLBROOK = "45";

    public static bool IsActiveDespacitoAlbum => IsActive(DESPACITO, ABName.NONE);

    public static bool IsActiveQuellbrookAlbum => IsActive(QUELLBROOK, ABName.AB_ALBUM_QBK);

    /// <summary>The settings of the player's test, else those of remote configuration.</summary>
    public static PromoteAlbumConfig? GetAlbumConfig(string albumId) =>
        (albumId == QUELLBROOK ? Tested(ABName.AB_ALBUM_QBK) : null) ?? Remote(albumId);

    private static bool IsActive(string albumId, ABName test) => AbtestController.Instance.GetOptionAb(test) >= 0 || Remote(albumId) != null;

    private static PromoteAlbumConfig? Tested(ABName test) =>
        JsonMapper.ReadOr<PromoteAlbumConfig?>(AbtestController.Instance.GetDataOptionAb(test), static () => null);

    private static PromoteAlbumConfig? Remote(string albumId) =>
        ConfigManager.Instance.configsFrb?.defaultConfig.promoteAlbumConfigList?.Find(album => album.enable && album.albumId == albumId);
}

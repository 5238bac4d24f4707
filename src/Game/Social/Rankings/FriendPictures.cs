using Game.App;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Storage;

namespace Game.Social;

/// <summary>The pictures of friends who are raced in a song.</summary>
public static class FriendPictures
{
    /// <summary>Stands for a friend until the picture has come.</summary>
    public static Sprite MakeUsual() => PreparedPicture.Round(Art.Sprite("avatar/avatar_default"));

    /// <summary>Without a host for them, and for friends without a picture, none arrives.</summary>
    public static void Fetch(string id, Action<Sprite> arrived)
    {
        if (id.Length == 0 || Settings.Get("SocialPictureHost") is not { Length: > 0 } host) return;
        ResourceLoaderManager.Instance.DownloadSprite($"{host}/{Uri.EscapeDataString(id)}/picture?type=normal", picture => arrived(PreparedPicture.Round(picture)));
    }
}

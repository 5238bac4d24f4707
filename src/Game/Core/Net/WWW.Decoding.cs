using Game.App;
using Stage.Drawing;
using Stage.Sound;
using Stage.Web;

namespace Game.Core;

/// <summary>Pictures, sounds and bundles are decoded before the request counts as done, so that no frame has to.</summary>
public sealed partial class WWW
{
    private Picture? picture;
    private Clip? clip;
    private AssetBundle? bundle;
    private string? decodingError;

    public Picture? texture => Is("texture", WWWType.Texture) && Given("texture") is not null ? picture : null;

    /// <summary>The sound; a request of another kind decodes it now, which takes a moment.</summary>
    public Clip? GetAudioClip()
    {
        if (Given("audio") is { Error: null, Bytes: { } sound } && clip is null && type != WWWType.AudioClip)
            Decode(() => clip = Clip.Decode(url, sound));

        return clip;
    }

    public static WWWType GetRequestType(Type type) =>
        type == typeof(Clip) ? WWWType.AudioClip :
        type == typeof(AssetBundle) ? WWWType.Assetbundle :
        type == typeof(Picture) ? WWWType.Texture :
        type == typeof(byte[]) ? WWWType.Bytes :
        WWWType.Normal;

    private async Task Finish(WebRequest sent)
    {
        await sent.Finished.ConfigureAwait(false);
        if (sent.Error is not null || sent.Bytes is not { } body)
            return;

        if (type == WWWType.AudioClip)
            Decode(() => clip = Clip.Open(sent.Url, body));
        else if (type == WWWType.Texture)
            Decode(() => picture = Picture.Decode(body));
        else if (type == WWWType.Assetbundle)
            Decode(() => bundle = AssetBundle.Open(body));

        if (cacheFile is not null && bundle is not null)
            BundleCache.Keep(cacheFile, body);
    }

    private void Decode(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            // Damaged files fail in many ways, and whoever waits must hear of each.
            decodingError = e.Message;
        }
    }
}

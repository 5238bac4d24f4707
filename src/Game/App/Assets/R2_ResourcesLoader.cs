/*
 * Looks among templates, drawings or plain resources, depending on the requested type, and sets
 * Error when nothing fits.
 */
using System.Collections;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;

namespace Game.App;

/// <summary>Gets what ships with the game: files, drawings and templates.</summary>
internal sealed class R2_ResourcesLoader(R2_Asset asset, R2_AssetLocation location) : R2_Loader(asset, "")
{
    public override IEnumerator Load()
    {
        // Resources are looked up without their extension, so "ui/logo.png" becomes "ui/logo".
        var name = Path.ChangeExtension(asset.assetId, null);
        Begin("Resources", location, name);
        // Nodes are created right here, not on the worker thread. A sprite without a drawing falls
        // through to the resource files, a node does not.
        if (asset.typeT == typeof(Node) && Templates.Has(name))
            Data = Templates.Create(name);
        else if (asset.typeT == typeof(Sprite) && Art.Has(name))
            yield return Decode(() => Art.Sprite(name));
        else if (asset.typeT != typeof(Node) && Resources.Exists(name))
            yield return Decode(() => R2_Content.Decode(asset.typeT, name, Resources.Bytes(name)!));
        else
            Error = $"Resource <{name}> does not exist or not of requested type <{asset.typeT.Name}>";
    }
}

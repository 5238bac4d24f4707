using Game.Core;
using System.IO.Compression;
using Game.App;
using Stage.Drawing;
using Stage.Frame;
using Stage.Storage;

namespace Game.Tests.App;

public sealed class BundleTests : IDisposable
{
    private static readonly byte[] picture = Picture.FromPixels(2, 1, [255, 0, 0, 255, 0, 255, 0, 255]).EncodePng();

    private readonly TestStage stage = new();
    private readonly SlowServer server = new();
    private readonly Dictionary<string, byte[]> served = [];
    private readonly AssetBundleManifest manifest = new();

    public BundleTests()
    {
        server.Content = path => served.GetValueOrDefault(path);
        Resources2.Api.Config = new R2_Config { manifestTimeOut = 10_000, urlConfig = new R2_URLConfig { assetBundlePath = server.Address } };
    }

    public void Dispose()
    {
        server.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void An_asset_comes_out_of_its_bundle_which_is_fetched_once_for_good()
    {
        Publish("theme/night", ("images/sky.png", picture), ("hint.txt", "stars"u8.ToArray()));
        Publish("theme/shared", ("notes.txt", "shared"u8.ToArray()));
        manifest.bundles["theme/night"].dependencies = ["theme/shared"];
        PublishManifest();

        Ask<Picture>("theme/night|sky").ShouldBe("Picture");
        Ask<string>("theme/night").ShouldBe("stars");
        Ask<Picture>("theme/night|moon").ShouldStartWith("Error loading asset <moon>");
        Ask<Picture>("theme/day|sky").ShouldBe("Bundle does not exist: theme/day|sky");
        server.Asked.ShouldBe(["/unc/Android/Android.z", "/unc/Android/theme/night.z", "/unc/Android/theme/shared.z"]);

        NewRun();
        Ask<string>("theme/night").ShouldBe("stars");
        server.Asked.Count(path => path.EndsWith("night.z", StringComparison.Ordinal)).ShouldBe(1);
    }

    [Fact]
    public void What_fails_answers_once_and_is_fetched_anew_for_the_next_request()
    {
        Ask<string>("tiles/late").ShouldStartWith("Load Manifest error <");

        Publish("tiles/late", ("late.txt", "here"u8.ToArray()));
        PublishManifest();
        var right = served["/unc/Android/tiles/late.z"];
        served["/unc/Android/tiles/late.z"] = [1, 2, 3];
        Ask<string>("tiles/late").ShouldStartWith("Load Bundle error <Can not decompress");

        served["/unc/Android/tiles/late.z"] = Pack("tiles/late", Archive(("late.txt", "something else"u8.ToArray())));
        Ask<string>("tiles/late").ShouldContain("does not fit its hash");

        served["/unc/Android/tiles/late.z"] = right;
        Ask<string>("tiles/late").ShouldBe("here");
    }

    /// <summary>The text or the type's name; or the error. Fails when there is more than one answer.</summary>
    private string Ask<T>(string id) where T : class
    {
        var answers = new List<string>();
        Resources2.Load_AssetBundle<T>(id, found => answers.Add(found as string ?? typeof(T).Name), answers.Add);
        stage.Until(() => answers.Count > 0).ShouldBeTrue(id);
        stage.Frames(5);
        return answers.ShouldHaveSingleItem();
    }

    private void NewRun()
    {
        var config = Resources2.Api.Config;
        Resources2.Api.Node.Destroy();
        stage.Frames();
        Resources2.Api.Config = config;
    }

    private void Publish(string name, params (string Name, byte[] Content)[] files)
    {
        var archive = Archive(files);
        manifest.bundles[name] = new AssetBundleManifest.Entry { hash = Resources2.HashOf(archive) };
        served[$"/unc/Android/{name}.z"] = Pack(name, archive);
    }

    private void PublishManifest() => served["/unc/Android/Android.z"] =
        Pack("Android", Archive((AssetBundleManifest.FileName, System.Text.Encoding.UTF8.GetBytes(GenericSaveLoad.GetStringFromObject(manifest)))));

    private static byte[] Pack(string name, byte[] archive)
    {
        var (plain, packed) = (Path.Combine(AppFolders.Data, "plain"), Path.Combine(AppFolders.Data, "packed"));
        Resources2.Crypt(archive, name);
        File.WriteAllBytes(plain, archive);
        Resources2.Compress(plain, packed);
        return File.ReadAllBytes(packed);
    }

    private static byte[] Archive(params (string Name, byte[] Content)[] files)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            foreach (var (name, content) in files)
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(content);
            }
        }
        return bytes.ToArray();
    }
}

using Game.App;
using Stage.Drawing;
using Stage.Storage;

namespace Game.Tests.App;

public sealed class BundleTests : IDisposable
{
    private static readonly byte[] picture = Picture.FromPixels(2, 1, [255, 0, 0, 255, 0, 255, 0, 255]).EncodePng();

    private readonly TestStage stage = new();
    private readonly SlowServer server = new();
    private readonly string folder = Path.Combine(AppFolders.Data, "server-" + Guid.NewGuid());

    public BundleTests()
    {
        foreach (var file in Directory.GetFiles(AppFolders.Data, "*.c"))
            File.Delete(file);
        server.Content = path => File.Exists(folder + path) ? File.ReadAllBytes(folder + path) : null;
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
        var packer = new BundlePacker(folder, null);
        packer.Add("theme/night", new Dictionary<string, byte[]> { ["images/sky.png"] = picture, ["hint.txt"] = "stars"u8.ToArray() }, "theme/shared");
        packer.Add("theme/shared", new Dictionary<string, byte[]> { ["notes.txt"] = "shared"u8.ToArray() });
        packer.Finish();

        Ask<Picture>("theme/night|sky").ShouldBe("Picture");
        Ask<string>("theme/night").ShouldBe("stars");
        Ask<Picture>("theme/night|moon").ShouldStartWith("Error loading asset <moon>");
        Ask<Picture>("theme/day|sky").ShouldBe("Bundle does not exist: theme/day|sky");
        server.Asked.ShouldBe(["/unc/Android/Android.z", "/unc/Android/theme/night.z", "/unc/Android/theme/shared.z"]);

        var config = Resources2.Api.Config;
        Resources2.Api.Node.Destroy();
        stage.Frames();
        Resources2.Api.Config = config;
        server.Content = _ => null;
        Ask<string>("theme/night").ShouldBe("stars", "what was fetched once is there without the server");
    }

    [Fact]
    public void What_fails_answers_once_and_is_fetched_anew_for_the_next_request()
    {
        const string id = "party:tiles/late";
        Ask<string>(id).ShouldStartWith("Load Manifest error <");

        Publish("something else");
        var wrong = File.ReadAllBytes(folder + "/unc/Android/tiles/late.z");
        Publish("here");
        var right = File.ReadAllBytes(folder + "/unc/Android/tiles/late.z");

        Serve([1, 2, 3]);
        Ask<string>(id).ShouldStartWith("Load Bundle error <Can not decompress");
        Serve(wrong);
        Ask<string>(id).ShouldContain("does not fit its hash");
        Serve(right);
        Ask<string>(id).ShouldBe("here");

        // The list of one group does not sweep away the bundles of another; a version that none names goes.
        var old = Path.Combine(AppFolders.Data, new string('0', 32) + ".c");
        File.WriteAllText(old, "old");
        new BundlePacker(folder, null).Finish();
        Ask<string>("nothing").ShouldStartWith("Bundle does not exist");
        File.Exists(old).ShouldBeFalse();
        Directory.GetFiles(AppFolders.Data, "*.c").Length.ShouldBe(3, "two lists and one bundle");

        void Publish(string text)
        {
            var packer = new BundlePacker(folder, null);
            packer.Add("tiles/late", new Dictionary<string, byte[]> { ["late.txt"] = System.Text.Encoding.UTF8.GetBytes(text) });
            packer.Finish("party");
        }

        void Serve(byte[] bytes) => File.WriteAllBytes(folder + "/unc/Android/tiles/late.z", bytes);
    }

    [Fact]
    public void Without_a_server_the_shipped_list_answers()
    {
        File.Delete(Path.Combine(AppFolders.Data, "Android.c"));
        Resources2.Api.Config = new R2_Config();
        Ask<string>("theme/none").ShouldBe("Bundle does not exist: theme/none");
    }

    [Fact]
    public void A_bundle_of_the_web_is_taken_only_in_the_version_asked_for_and_then_kept()
    {
        var (right, wrong) = (Zip("right"), Zip("wrong"));
        var answers = new List<string>();
        foreach (var content in (byte[][])[wrong, right, []])
        {
            server.Content = _ => content;
            var count = answers.Count;
            Resources2.Load_Web<AssetBundle>(server.Address + "one.bundle", it => answers.Add(it.Names.Single()), answers.Add)!.Set_Hash128(Resources2.HashOf(right));
            stage.Until(() => answers.Count > count).ShouldBeTrue();
        }
        answers[0].ShouldStartWith("The content does not fit its hash");
        answers[1..].ShouldBe(["right", "right"]);
        server.Asked.Count.ShouldBe(2);

        static byte[] Zip(string name)
        {
            using var bytes = new MemoryStream();
            using (var archive = new System.IO.Compression.ZipArchive(bytes, System.IO.Compression.ZipArchiveMode.Create))
                archive.CreateEntry(name);
            return bytes.ToArray();
        }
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
}

using Game.App;
using Stage.Drawing;
using Stage.Storage;

namespace Game.Tests.App;

public sealed class AssetLoaderTests : IDisposable
{
    private static readonly byte[] picture = Picture.FromPixels(2, 1, [255, 0, 0, 255, 0, 255, 0, 255]).EncodePng();

    private readonly TestStage stage = new();
    private readonly SlowServer server = new();
    private readonly List<string> heard = [];

    public void Dispose()
    {
        server.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void A_picture_of_the_web_is_fetched_once_and_then_read_from_the_device()
    {
        server.Content = _ => picture;
        var address = server.Address + "covers/one.png?size=2&access_token=sesame9";

        Load(address).Width.ShouldBe(2);
        Load(address).Width.ShouldBe(2);

        server.Asked.ShouldBe(["/covers/one.png"]);
        Directory.GetFiles(AppFolders.Data, "one.png*", SearchOption.AllDirectories).ShouldHaveSingleItem().ShouldNotContain("sesame9");
        string.Concat(R2_Log.logs).ShouldNotContain("sesame9");

        Picture Load(string id)
        {
            Picture? loaded = null;
            Resources2.Load_WebCache<Picture>(id, it => loaded = it);
            stage.Until(() => loaded != null).ShouldBeTrue();
            return loaded!;
        }
    }

    [Fact]
    public void What_fails_answers_everyone_once_and_can_be_asked_for_again()
    {
        var address = server.Address + "late.png";
        Ask("first");
        Ask("second");
        stage.Until(() => heard.Count == 2).ShouldBeTrue();
        heard.ShouldBe(["first failed", "second failed"]);
        server.Asked.Count.ShouldBe(1);

        server.Content = _ => picture;
        Ask("third");
        stage.Until(() => heard.Count == 3).ShouldBeTrue();
        Ask("fourth");
        stage.Until(() => heard.Count == 4).ShouldBeTrue();
        heard[2..].ShouldBe(["third loaded", "fourth loaded"]);
        server.Asked.Count.ShouldBe(2);

        void Ask(string who) => Resources2.Load_Web<Picture>(address, _ => heard.Add(who + " loaded"), _ => heard.Add(who + " failed"))!.globalId = address;
    }

    [Theory]
    [InlineData("..%2f..%2fProfileService")]
    [InlineData("%2e%2e/%2e%2e/%2e%2e/%2e%2e/%2e%2e/%2e%2e/etc/hostname")]
    [InlineData("file:///etc/hostname")]
    public void Ids_cannot_name_files_of_others(string id)
    {
        File.WriteAllText(Path.Combine(AppFolders.Data, "ProfileService"), "mine");
        foreach (var location in (R2_AssetLocation[])[R2_AssetLocation.Local, R2_AssetLocation.Web, R2_AssetLocation.WebCache])
            Resources2.Load<string>(id, location, text => heard.Add(text), _ => heard.Add("failed"));
        stage.Until(() => heard.Count == 3).ShouldBeTrue();
        heard.ShouldAllBe(answer => answer == "failed");
    }

    [Fact]
    public void Five_load_at_a_time_the_most_urgent_first()
    {
        server.Content = _ => picture;
        server.Delay = 20;
        for (var i = 0; i < 20; i++)
            Resources2.Load_Web<Picture>($"{server.Address}{i}", _ => heard.Add("loaded"))!.Set_Priority(i == 3 ? 9 : 0);
        stage.Until(() => heard.Count == 20).ShouldBeTrue();
        server.MostAtOnce.ShouldBeLessThanOrEqualTo(5);
        server.Asked.Take(5).ShouldContain("/3");
    }

    [Fact]
    public void Requests_of_a_group_count_as_one()
    {
        server.Content = path => path == "/missing" ? null : picture;
        foreach (var (name, last) in ((string, string)[])[("whole", "two"), ("broken", "missing")])
        {
            R2_Group.BeginGroup(name).Set_OnComplete(all => heard.Add($"{name} {((Dictionary<string, object>)all).Count}")).Set_OnError(_ => heard.Add(name + " failed"));
            Resources2.Load_Web<Picture>(server.Address + "one");
            Resources2.Load_Web<Picture>(server.Address + last);
            R2_Group.EndGroup(name);
        }
        stage.Until(() => heard.Count == 2).ShouldBeTrue();
        heard.ShouldBe(["whole 2", "broken failed"], ignoreOrder: true);
    }

    [Fact]
    public void Shipped_things_load_by_type_and_say_when_they_are_something_else()
    {
        Art.Define("tests/dot", "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'/>");
        Resources2.Load_Resources<string>("texts/localization.csv", text => heard.Add(text[..3]));
        Resources2.Load_Resources<Sprite>("tests/dot", sprite => heard.Add(sprite.Name));
        Resources2.Load_Resources<Picture>("texts/localization", null, _ => heard.Add("no picture"));
        Resources2.Load_Resources<string>("no/such/thing", null, error => heard.Add(error));
        stage.Until(() => heard.Count == 4).ShouldBeTrue();
        heard.ShouldBe(["Key", "tests/dot", "no picture", "Resource <no/such/thing> does not exist or not of requested type <String>"], ignoreOrder: true);
    }
}

using Game.Config;
using Game.Core;
using Game.Profile;

namespace Game.Tests.Config;

public sealed class PopularPackTests : ConfigTest
{
    private const long Day = 86400;
    private readonly TestStage stage = new();

    public override void Dispose()
    {
        PlayerDataService.Instance.GetPlayerData().songpack_buy.Clear();
        stage.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Popular_packs_take_turns_and_a_bought_one_makes_way()
    {
        var packs = new ConfigSongPack();
        var row = new string('\t', 9);
        packs.AppendConfigFromData("header\n" + string.Join('\n', new[] { 10, 11, 12, 13, 14, 15 }.Select(id => $"{id}\t{id}{row}\tPOPULAR\t3"))).ShouldBeTrue();
        var changes = 0;
        MessageBus.Instance.Initialize();
        MessageBus.Instance.Subscribe(MessageBusType.OnChangePopular, _ => changes++);
        int Current(double days)
        {
            var now = 20000 * Day + (long)(days * Day);
            var first = packs.GetPacksByGroupActive("POPULAR", now).FirstOrDefault();
            stage.Frames(2);
            return first?.id ?? 0;
        }

        Current(0).ShouldBe(10);
        Current(3.4).ShouldBe(10);
        changes.ShouldBe(1);
        Current(3.6).ShouldBe(11);
        changes.ShouldBe(2);

        PlayerDataService.Instance.GetPlayerData().songpack_buy["11"] = 1;
        Current(3.7).ShouldBe(12);
        Current(7.1).ShouldBe(12);
        Current(7.3).ShouldBe(10, "the last three rows of the table never take part, so the first one left begins anew");

        PlayerDataService.Instance.GetPlayerData().songpack_buy["10"] = PlayerDataService.Instance.GetPlayerData().songpack_buy["12"] = 1;
        Current(7.4).ShouldBe(0);
    }
}

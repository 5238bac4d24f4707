using Game.Config;
using Game.Tests.Core;
using Stage.Routines;

namespace Game.Tests.Config;

public sealed class CountryTests
{
    [Fact]
    public void The_country_comes_from_the_address_of_the_settings()
    {
        using var stage = new TestStage();
        const string name = "GAME_TESTS_GEOLOCATIONURL";
        using var server = new LocalServer(_ => (200, """{"country":"France","countryCode":"FR"}"""));
        Environment.SetEnvironmentVariable(name, server.Address);
        var reply = "";
        Routine.Start(null, GeoLocationManager.IEGetGeoLocation((_, text) => reply = text));
        stage.Until(() => reply.Length > 0).ShouldBeTrue();
        Environment.SetEnvironmentVariable(name, null);

        GeoLocationManager.OnCompletedRequest(true, reply);
        GeoLocationManager.GetCountryCode().ShouldBe("fr");
        GeoLocationManager.Initialize();
    }
}

using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Game.Analytics;
using Game.Analytics.QueryString;
using Game.Services;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Events;

/// <summary>Receivers of events that the game has but never starts.</summary>
public sealed class OtherReceiversTests : ProfileTest
{
    [Fact]
    public void Events_wait_until_there_are_enough_and_a_refusal_loses_none()
    {
        using var server = new Receiver { Refusals = 1 };
        var reports = ZelAnalyticsManager.Instance;
        reports.Set(server.Address.TrimEnd('/'), "key & more", eventSendThreshold: 3);
        Stage.Frames(3);
        for (var i = 0; i < 3; i++) reports.RecordEvent(new Event("é", 2, 0.5));
        reports.Attribute("winter sale");
        Stage.Until(() => server.Asked.Count == 3, 30).ShouldBeTrue();
        server.Asked.ElementAt(0).ShouldBe(server.Asked.ElementAt(1), "it is sent again");
        var sent = WebUtility.UrlDecode(server.Asked.ElementAt(0));
        sent.ShouldStartWith("/i?app_key=key & more&device_id=");
        sent.Split("{\"key\":\"\\u00e9\",\"count\":2,\"timestamp\":").Length.ShouldBe(4);
        server.Asked.Last().ShouldBe("/at/winter+sale");
    }

    [Fact]
    public void The_gateway_writes_down_events_in_the_form_of_all_games()
    {
        List<IReadOnlyDictionary<string, object>> events = [];
        OutsideServices.Journal.Added += Note;
        var song = new EngagementEvents.Song("t", "Ode", "normal", 1, "default", "home", "online");
        EngagementEvents.LogSongRevive(song);
        events.ShouldBeEmpty("there is no gateway");
        Templates.Discover(typeof(EventGateway).Assembly);
        Templates.Create("EventGateway", SceneTree.KeptScene.Add("Services"));
        EngagementEvents.LogSongFailed(song, new("gameplay", 1), new(29, 57, 20, 57, 20, 0), "tile", "true");
        AdsEvents.LogBannerNotReady();
        OutsideServices.Journal.Added -= Note;
        events.ConvertAll(static values => values.Count).ShouldBe([23, 6]);
        events[1]["event_name"].ShouldBe("bannerads_not_ready");

        void Note(string receiver, string name, IReadOnlyDictionary<string, object> values)
        {
            if (receiver == EventGateway.Receiver) events.Add(values);
        }
    }

    [Fact]
    public void A_step_of_the_funnel_answers_once()
    {
        using var server = new Receiver { Body = "<html>" };
        List<int> codes = [];
        var behaviour = SceneTree.KeptScene.Add("Funnel").Add<Canvas>();
        behaviour.Run(KQ_Analytics.IESendRequested("", new Dictionary<string, string>(), result => codes.Add(result.result_code)));
        behaviour.Run(KQ_Analytics.IESendRequested(server.Address, new Dictionary<string, string> { ["event_name"] = "a" }, result => codes.Add(result.result_code)));
        Stage.Until(() => codes.Count > 0).ShouldBeTrue();
        Stage.Frames(3);
        codes.ShouldBe([-101]);
    }

    private sealed class Receiver : TestServer
    {
        public ConcurrentQueue<string> Asked { get; } = [];

        public int Refusals { get; set; }

        public string Body { get; init; } = "";

        protected override Task Serve(HttpListenerRequest request, HttpListenerResponse response)
        {
            Asked.Enqueue(request.RawUrl!);
            response.StatusCode = Refusals-- > 0 ? 500 : 200;
            response.Close(Encoding.UTF8.GetBytes(Body), willBlock: false);
            return Task.CompletedTask;
        }
    }
}

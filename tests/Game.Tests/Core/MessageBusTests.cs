/*
 * Checks the message bus: order of delivery, changes during delivery, components as listeners,
 * failing handlers, the time budget of a frame, and memory use. Annouce queues a message for the
 * next frame, while AnnouceHighPriorityMessage delivers before it returns. The bus reads its time
 * from a clock that the tests move by hand, so the budget does not depend on the speed of the
 * machine.
 */
using Game.Core;
using Stage.Nodes;

namespace Game.Tests.Core;

public sealed class MessageBusTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> heard = [];
    private readonly SetClock clock = new();
    private readonly MessageBus bus;

    public MessageBusTests()
    {
        bus = MessageBus.Instance;
        bus.Clock = clock;
        bus.Initialize();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_last_subscriber_hears_first_and_changes_count_from_the_next_message_on()
    {
        void Late(Message message) => heard.Add("late");
        void First(Message message) => heard.Add("first");
        bus.Subscribe(MessageBusType.MoodChange, First);
        bus.Subscribe(MessageBusType.MoodChange, message =>
        {
            heard.Add($"second {message.data}");
            // First still hears the current message, and Late waits for the next one. There Late
            // comes first, as the latest to subscribe.
            bus.Unsubscribe(MessageBusType.MoodChange, First);
            bus.Subscribe(MessageBusType.MoodChange, Late);
        });

        MessageBus.Annouce(MessageBusType.MoodChange, 1);
        heard.ShouldBeEmpty();
        stage.Frames();
        heard.ShouldBe(["second 1", "first"]);

        heard.Clear();
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.MoodChange, 2));
        heard.ShouldBe(["late", "second 2"]);
    }

    [Fact]
    public void A_component_hears_once_and_only_while_it_works()
    {
        var listener = stage.Scene.Add("Listener").Add<Listener>();
        foreach (var isOn in (bool[])[true, false, true])
        {
            listener.Node.IsOn = isOn;
            MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.EndGame));
        }
        listener.Heard.ShouldBe(2);
        // The listener has to be deaf at once and still be so a frame later.
        listener.Node.Destroy();
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.EndGame));
        stage.Frames();
        MessageBus.AnnouceHighPriorityMessage(new Message(MessageBusType.EndGame));
        listener.Heard.ShouldBe(2);
    }

    [Fact]
    public void A_handler_that_throws_stops_neither_the_others_nor_the_frame()
    {
        bus.Subscribe(MessageBusType.EndGame, _ => heard.Add("still here"));
        // Subscribed last and therefore called first, so the handler above is reached only if the
        // exception is caught.
        bus.Subscribe(MessageBusType.EndGame, _ => throw new InvalidOperationException("on purpose"));
        bus.Subscribe(MessageBusType.UpdateQuest, _ => heard.Add("next message"));

        MessageBus.Annouce(MessageBusType.EndGame);
        MessageBus.Annouce(MessageBusType.UpdateQuest);
        stage.Frames();

        heard.ShouldBe(["still here", "next message"]);
    }

    [Fact]
    public void A_burst_spreads_over_frames_in_order_within_the_budget()
    {
        const int count = 10_000;
        var next = 0;
        bus.Subscribe(MessageBusType.MoodChange, message =>
        {
            message.data.ShouldBe(next++);
            // Each message pretends to take 0.1 ms. The 167th crosses the limit of 16.67 ms and is
            // still delivered; the rest wait for the next frame.
            clock.Seconds += 0.0001;
        });
        for (var i = 0; i < count; i++)
            MessageBus.Annouce(MessageBusType.MoodChange, i);

        for (var frames = 1; next < count; frames++)
        {
            var before = next;
            stage.Frames();
            // 1/60 s holds 167 messages of 0.1 ms.
            (next - before).ShouldBe(Math.Min(167, count - before));
            // 59 frames of 167 deliver 9,853 messages and the 60th the remaining 147.
            frames.ShouldBeLessThan(61);
        }
    }

    [Fact]
    public void What_was_announced_before_the_start_is_dropped()
    {
        bus.Subscribe(MessageBusType.EndGame, _ => heard.Add("too early"));
        MessageBus.Annouce(MessageBusType.EndGame);
        // Starting the bus again empties the queue, so the message above is never delivered.
        bus.Initialize();
        stage.Frames(2);

        heard.ShouldBeEmpty();
    }

    [Fact]
    public void Coming_and_going_in_the_middle_of_a_song_makes_no_garbage()
    {
        // Handler and message are made once, outside Play, so that anything allocated while
        // measuring comes from the bus or the frame.
        Action<Message> handler = static _ => { };
        var message = new Message(MessageBusType.FeverModeColor);
        void Play()
        {
            bus.Subscribe(MessageBusType.FeverModeColor, handler);
            bus.SendMessage(message, false);
            stage.Frames();
            bus.Unsubscribe(MessageBusType.FeverModeColor, handler);
        }

        // Warms up first: lists grow and code is compiled on the early rounds, which must not
        // count.
        for (var i = 0; i < 100; i++)
            Play();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 600; i++)
            Play();

        (GC.GetAllocatedBytesForCurrentThread() - before).ShouldBe(0);
    }

    private sealed class SetClock : TimeProvider
    {
        public double Seconds;

        public override long TimestampFrequency => 1_000_000;

        /// <summary>
        /// Rounded because a sum of small fractions can end just below a whole tick, which the cast
        /// alone would cut off.
        /// </summary>
        public override long GetTimestamp() => (long)Math.Round(Seconds * TimestampFrequency);
    }

    private sealed class Listener : Component
    {
        public int Heard;

        /// <summary>
        /// The node is switched on twice in the test. If this runs each time, Hear must not add a
        /// second subscription, or the last message would count double and the total be 3.
        /// </summary>
        protected override void Enabled() => this.Hear(MessageBusType.EndGame, _ => Heard++);
    }
}

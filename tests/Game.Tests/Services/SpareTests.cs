using Game.Services;

namespace Game.Tests.Services;

public sealed class SpareTests
{
    [Fact]
    public void A_text_in_place_grows_to_its_capacity_and_no_further()
    {
        var text = new GDKString(24);
        text.Append(10);
        text.Append(-5);
        text.Append(1.05);
        text.Append(true);
        text.ToString().ShouldBe("10-51.0500True");
        text.SetLength(2);
        text.ToString().ShouldBe("10");
        Should.Throw<InvalidOperationException>(() => text.Append(new string('x', 22)));
        Should.Throw<ArgumentOutOfRangeException>(() => text.SetLength(25)).ParamName.ShouldBe("value");
    }

    [Fact]
    public void Whoever_asks_late_for_a_result_gets_it_at_once()
    {
        var heard = new List<int>();
        var task = new GDKTaskTracker<int>();
        task.RegisterOnCompleteCallback(heard.Add);
        task.MarkStarted();
        task.MarkCompleted(3);
        task.MarkCompleted(4);
        task.RegisterOnCompleteCallback(heard.Add);
        heard.ShouldBe([3, 3]);
    }
}

using Game.Core;

namespace Game.Tests.Core;

public sealed class LocalizationTests : IDisposable
{
    public void Dispose() => Localization.Load(Stage.Storage.Resources.Text("texts/localization")!);

    [Fact]
    public void Texts_come_in_the_chosen_language_and_fall_back_to_the_first()
    {
        Localization.Load("Key,English,German\r\n1,\"Hello, {0}\",\"Hallo \"\"{0}\"\"\"\n2,\"two\nlines\",\n3,three");

        Localization.Get("1", "Mia").ShouldBe("Hello, Mia");
        Localization.Language = "German";
        Localization.Get("1", "Mia").ShouldBe("Hallo \"Mia\"");
        Localization.Get("2").ShouldBe("two\nlines");
        Localization.Get("3").ShouldBe("three");
        Localization.Get("no such key").ShouldBe("no such key");
        Localization.Language = "Klingon";
        Localization.Language.ShouldBe("German");
        Localization.Language = "English";
    }
}

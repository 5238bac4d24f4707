/*
 * Checks the table of texts: reading its CSV form, choosing a language, filling places, and the
 * completeness of the table that ships with the game. Localization is static, so tests load small
 * tables of their own, Dispose loads the shipped one again, and tests that change the language set
 * it back to English as their last step.
 */
using System.Text.RegularExpressions;
using Game.Config;
using Game.Core;
using Game.Kit;
using Stage.Ui;

namespace Game.Tests.Core;

public sealed partial class LocalizationTests : IDisposable
{
    public void Dispose() => Localization.Load(Stage.Storage.Resources.Text("texts/localization")!);

    [Fact]
    public void Texts_come_in_the_chosen_language_and_fall_back_to_the_first()
    {
        // Covers doubled quotes, a line break inside quotes, both kinds of line end, an empty
        // German cell and a row that stops before it.
        Localization.Load("Key,English,German\r\n1,\"Hello, {0}\",\"Hallo \"\"{0}\"\"\"\n2,\"two\nlines\",\n3,three");

        Localization.Get("1", "Mia").ShouldBe("Hello, Mia");
        Localization.Language = "German";
        Localization.Get("1", "Mia").ShouldBe("Hallo \"Mia\"");
        Localization.Get("2").ShouldBe("two\nlines");
        Localization.Get("3").ShouldBe("three");
        Localization.Get("no such key").ShouldBe("no such key");
        // An unknown language is ignored and the current one stays.
        Localization.Language = "Klingon";
        Localization.Language.ShouldBe("German");
        // A web page in place of a table is refused, and the table loaded before remains in use.
        Localization.Load("<!doctype html>\n<p>Not found, sorry</p>").ShouldBeFalse();
        Localization.Get("3").ShouldBe("three");
        Localization.Language = "English";
    }

    [Fact]
    public void Tags_in_a_name_are_shown_as_they_were_written()
    {
        using var stage = new TestStage();
        Localization.Load("Key,English\r\n1,\"Hello, {0}\"");
        var label = stage.Scene.Add("Page").AddBox("Greeting").AddLine(Words.Plain("Hello, <size=200%><b>Mia</b>"), TypeScale.Text);
        var written = label.PreferredSize;
        label.Say(Words.Of("1", "<size=200%><b>Mia</b>"));
        // Equal sizes show that the tags in the argument were drawn as text; obeyed, they would
        // change the size of the name.
        label.PreferredSize.ShouldBe(written);
    }

    [Fact]
    public void The_invitation_of_a_field_and_the_names_of_places_follow_the_language()
    {
        using var stage = new TestStage();
        Localization.Load("Key,English,German\r\nask,Songs,Lieder\r\nMap.Meadow,Meadow,Wiese\r\nMap.Again,{0} {1},{0} {1}");
        var field = stage.Scene.Add("Page").AddBox("Search").AddPart<SearchField>().Show("ask", static _ => { });
        // "Meadow 2" has no row of its own; its title is put together from the place's name and
        // the number through Map.Again. Field and titles are made before the language changes, so
        // neither may keep the finished English text.
        var places = Array.ConvertAll(["Meadow", "Meadow 2"], static name => new MapDataPosition { mapName = name }.Title);
        Localization.Language = "German";

        field.Entry.Placeholder.ShouldBe("Lieder");
        Array.ConvertAll(places, static place => place.ToString()).ShouldBe(["Wiese", "Wiese 2"]);
        Localization.Language = "English";
    }

    [Fact]
    public void Every_text_stands_in_all_languages_with_the_same_places_to_fill()
    {
        var rows = Localization.ReadRows(Stage.Storage.Resources.Text("texts/localization")!).ToList();
        var languages = rows[0];

        // Column 0 is the key and column 1 the reference language, whose empty texts are skipped.
        // A cell counts as wrong if it is missing, empty or has other marks than the reference.
        var wrong = rows.Skip(1).Where(static row => row[1].Length > 0).SelectMany(row => Enumerable.Range(2, languages.Length - 2)
            .Where(column => row.ElementAtOrDefault(column) is not { Length: > 0 } text || Marks(row[0], text) != Marks(row[0], row[1]))
            .Select(column => $"{row[0]} in {languages[column]}: {row.ElementAtOrDefault(column)}"));

        wrong.ShouldBeEmpty();
        rows.Select(static row => row[0]).ShouldBeUnique();

        // Marks are sorted because word order differs between languages: "{1} of {0}" and "{0}:
        // {1}" both give "{0}{1}". A mark used twice must still occur twice.
        static string Marks(string key, string text) =>
            string.Concat((hasDash.Contains(key) ? MarkOrDash() : Mark()).Matches(text).Select(static mark => mark.Value).Order(StringComparer.Ordinal));
    }

    // The game cuts these at their dash, or puts a name or a number in its place.
    private static readonly string[] hasDash = ["198", "317", "318", "320"];

    [GeneratedRegex(@"\{\d\}|\[\w+\]|</?\w[^>]*>|\||\n")]
    private static partial Regex Mark();

    /// <summary>
    /// The marks of Mark and the dash as well, used just for the keys in hasDash, since elsewhere a
    /// hyphen is ordinary text.
    /// </summary>
    [GeneratedRegex(@"\{\d\}|\[\w+\]|</?\w[^>]*>|\||\n|-")]
    private static partial Regex MarkOrDash();
}

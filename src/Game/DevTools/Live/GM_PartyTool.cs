/*
 * Draws the clock and the list of parties anew in each pass, while timeInputs and edited keep what
 * is typed but not yet applied or saved. Apply mends the clock fields, has MoveTo turn them into
 * an offset for PartyDebug, and then fills them from the resulting time. Saving a party checks its
 * JSON before the running manager and the stored edits receive it.
 */
using System.Globalization;
using Game.Kit;
using Game.LiveOps;

namespace Game.DevTools;

/// <summary>Which parties there are and which would begin now, with a clock that can be moved and files that can be changed.</summary>
public sealed class GM_PartyTool : ToolPanel
{
    private const string FMT_DATE = "dd/MM/yyyy HH:mm zz", FMT_SAVE_DATE = "{0}/{1}/{2} {3}:{4}:00 {5}:00";

    /// <summary>What a clock takes: the smallest and the largest number, and how it is written.</summary>
    private static readonly (string Name, int Min, int Max, string Format)[] parts =
        [("Year", 2023, 9998, "0000"), ("Month", 1, 12, "00"), ("Day", 1, 31, "00"), ("Hour", 0, 23, "00"), ("Minute", 0, 59, "00"), ("Zone", 0, 12, "00")];

    /// <summary>
    /// Shares its order with parts, the arguments in MoveTo and the format in UpdateTimeInput; all
    /// of them must change together.
    /// </summary>
    private readonly string[] timeInputs = new string[parts.Length];
    /// <summary>
    /// Unsaved JSON by partyID. An entry goes once its party is saved.
    /// </summary>
    private readonly Dictionary<string, string> edited = [];
    private bool showsActive;

    public override string Title => "Parties";

    private static List<Party> All => PartyManager.Instance?.Parties ?? [];

    public override void Shown() => UpdateTimeInput(Now);

    public override void Draw(Gui gui)
    {
        var isFake = PartyDebug.CheatEnabled;
        if (gui.Toggle("A clock of its own", ref isFake)) PartyDebug.CheatEnabled = isFake;
        gui.Text($"{(isFake ? "FAKE Time" : "Server Time")}: {Now.ToString(FMT_DATE, CultureInfo.InvariantCulture)}");
        DrawClock(gui, isFake);
        var active = All.FindAll(static party => party.CheckCondition(PartyManager.CurrentTime));
        gui.Columns(2);
        if (gui.Button($"{active.Count} PARTY active", showsActive)) showsActive = true;
        if (gui.Button($"{All.Count} PARTY available", !showsActive)) showsActive = false;
        gui.Columns(1);
        // Either list is a copy, so a save within the loop does not touch the list being walked.
        foreach (var party in showsActive ? active : [.. All]) DrawParty(gui, party);
    }

    private static DateTimeOffset Now => new(PartyManager.CurrentTime);

    private void DrawClock(Gui gui, bool isFake)
    {
        using (Layout.Horizontal(gui, parts.Length))
        using (Layout.GUIEnabled(gui, isFake))
            for (var i = 0; i < parts.Length; i++)
                if (gui.Field(parts[i].Name, ref timeInputs[i]) == GuiTyping.Submitted) timeInputs[i] = Mend(i, timeInputs[i]);
        // Stands outside both usings, so it can be pressed while the clock is off; the fields then
        // just return to the current time.
        if (gui.Button("Apply")) OnApplyClicked();
    }

    private void DrawParty(Gui gui, Party party)
    {
        gui.Heading(party.partyID);
        var json = edited.GetValueOrDefault(party.partyID, party.Json);
        if (gui.Field(party.partyID, ref json, 8) != GuiTyping.None) edited[party.partyID] = json;
        // The id belongs in the caption: buttons share an empty key, and Gui.Button knows its
        // press by the caption alone.
        if (!gui.Button("Save " + party.partyID)) return;
        if (Save(party, json) is { } error) Toast.Show(Words.Plain(error));
        else edited.Remove(party.partyID);
    }

    /// <returns>Why it was not saved.</returns>
    internal static string? Save(Party party, string json)
    {
        // All checks come before the first change, so a refused text leaves both the manager and
        // the stored edits as they were.
        if (json.Length == 0) return "json data cannot be null";
        if (Party.ParseFromJSON(json) is not { } changed) return "Save error: this is no party";
        if (changed.partyID != party.partyID) return "Save error: you should've not change id";
        PartyManager.Instance?.Replace(changed);
        PartyDebug.SaveEditedParty(changed.partyID, json);
        return null;
    }

    /// <summary>The nearest that a clock can show.</summary>
    internal static string Mend(int part, string text)
    {
        // What is no number becomes the minimum: for the month, "13" gives "12" and "abc" gives
        // "01". The zone's first character is taken as its sign, so "-5" gives "-05" and "+14"
        // gives "+12".
        var (_, min, max, format) = parts[part];
        var isZone = part == parts.Length - 1;
        var number = int.TryParse(isZone && text.Length > 0 ? text[1..] : text, out var typed) ? Math.Clamp(typed, min, max) : min;
        return (isZone ? text.StartsWith('-') ? "-" : "+" : "") + number.ToString(format, CultureInfo.InvariantCulture);
    }

    private void OnApplyClicked()
    {
        for (var i = 0; i < parts.Length; i++) timeInputs[i] = Mend(i, timeInputs[i]);
        if (PartyDebug.CheatEnabled)
        {
            // Mended numbers can still name a day that does not exist, such as 31 in month 2. The
            // constructor then throws before MoveTo reaches SetFakeTime, so the clock stays as it
            // was.
            try
            {
                MoveTo(timeInputs);
            }
            catch (ArgumentOutOfRangeException e)
            {
                Toast.Show(Words.Plain($"cant convert date: {string.Format(FMT_SAVE_DATE, timeInputs[1], timeInputs[0], timeInputs[2], timeInputs[3], timeInputs[4], timeInputs[5])}, exception: {e.Message}"));
            }
        }
        UpdateTimeInput(Now);
    }

    private static void MoveTo(string[] inputs)
    {
        var numbers = Array.ConvertAll(inputs, static text => int.Parse(text, CultureInfo.InvariantCulture));
        var wanted = new DateTimeOffset(numbers[0], numbers[1], numbers[2], numbers[3], numbers[4], 0, TimeSpan.FromHours(numbers[5]));
        PartyDebug.SetFakeTime("");
        // Now is read after the call above, so the offset is measured from the clock as that call
        // leaves it. Wanting 12:00 when Now is 10:30 in the same zone passes "01:30:00".
        PartyDebug.SetFakeTime((wanted - Now).ToString());
    }

    private void UpdateTimeInput(DateTimeOffset time)
    {
        // The zone comes out signed, as in "+02", the form Mend expects. The invariant culture
        // keeps the device's own calendar out of the year.
        var texts = time.ToString("yyyy MM dd HH mm zz", CultureInfo.InvariantCulture).Split(' ');
        texts.CopyTo(timeInputs, 0);
    }
}

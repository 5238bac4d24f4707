/*
 * Edits the loaded A/B test definitions in place and can keep them for later starts. Shown reads
 * and sorts the list; Draw then works on the entry at the chosen index, with DrawOptions for its
 * state and option and DrawTab for its texts and percentages. Edits go straight into the model
 * objects, so no step copies them back. Keep saves the current configuration and sets the
 * preference to 1, while the button for the published one sets it to -1.
 */
using Game.Config;
using Stage.Frame;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>
/// Changes the definitions of the A/B tests. They count until the game ends or, once applied, from the next start on in place of
/// the published configuration.
/// </summary>
public sealed class GM_ABTest : ToolPanel
{
    private static readonly string[] Ab_State = [nameof(AbTestState.FOCUS), nameof(AbTestState.STOP), nameof(AbTestState.RUN)];
    private static readonly string[] tabs = ["Data", "Events", "Percent", "JSON"];

    private List<AbTestModel> tests = [];
    private string[] abNames = [];
    private int chosen, tab;
    /// <summary>
    /// Null until an option is tapped; meanwhile the lit button follows AbtestController. Choosing
    /// another test resets it, as it belongs to one test.
    /// </summary>
    private int? forced;

    public override string Title => "A/B tests";

    /// <summary>
    /// Null when the list is empty, and Draw then leaves out the options and tabs but keeps the
    /// buttons at the foot.
    /// </summary>
    private AbTestModel? model => tests.ElementAtOrDefault(chosen);

    public override void Shown()
    {
        tests = ConfigManager.Instance.configsFrb?.GetListAllAbtest() ?? [];
        // Sorted before the names are taken, because chosen indexes both lists.
        tests.Sort(static (one, other) => string.Compare(one.abName, other.abName, StringComparison.InvariantCulture));
        abNames = [.. tests.Select(static test => test.abName)];
        (chosen, forced) = (0, null);
    }

    public override void Draw(Gui gui)
    {
        if (gui.Choice("Test", ref chosen, abNames)) forced = null;
        if (model is { } test)
        {
            DrawOptions(gui, test);
            gui.Columns(tabs.Length);
            for (var i = 0; i < tabs.Length; i++)
                if (gui.Button(tabs[i], tab == i)) tab = i;
            gui.Columns(1);
            DrawTab(gui, test);
        }
        gui.Foot();
        gui.Text("Each of these ends the game.", Palette.QuietText);
        gui.Columns(3);
        if (gui.Button("Apply")) Apply();
        if (gui.Button("Apply as a new player")) ApplyAndClear();
        if (gui.Button("Back to the published"))
        {
            Preferences.SetInt(PreferenceKeys.UseSavedConfiguration, -1);
            Loop.Quit();
        }
    }

    private void DrawOptions(Gui gui, AbTestModel test)
    {
        gui.Text($"{test.percentUserAb}% of the players");
        // An unknown state gives -1, which is raised to 0 and shown as FOCUS; the test itself
        // changes only on a choice.
        var state = Math.Max(0, Array.IndexOf(Ab_State, test.state));
        if (gui.Choice("State", ref state, Ab_State)) test.state = Ab_State[state];
        // What this player has, until somebody forces another one.
        var lit = forced ?? AbtestController.Instance.GetOptionAb(test.GetAbName());
        gui.Columns(6);
        // Starts at -1, so three percentages give the buttons -1, 0, 1 and 2.
        for (var option = -1; option < test.percentOps.Count; option++)
            if (gui.Button($"{option}", option == lit)) test.focusOp = (forced = option).Value;
        gui.Columns(1);
    }

    private void DrawTab(Gui gui, AbTestModel test)
    {
        if (tab == 2)
        {
            for (var i = 0; i < test.percentOps.Count; i++)
            {
                var text = $"{test.percentOps[i]}";
                // Text that is no whole number leaves the old percentage in place.
                if (gui.Field("Percent " + i, ref text) != GuiTyping.None && int.TryParse(text, out var percent)) test.percentOps[i] = percent;
            }
            return;
        }
        if (tab == 3) gui.Field("JSON", ref test.dataJsonStr, 10);
        // The JSON tab, like a missing list, ends up with an empty one, so the loop below draws
        // nothing.
        var texts = tab switch { 0 => test.listData, 1 => test.eventName, _ => null } ?? [];
        for (var i = 0; i < texts.Count; i++)
        {
            var text = texts[i] ?? "";
            if (gui.Field($"{tabs[tab]} {i}", ref text, tab == 0 ? 4 : 1) != GuiTyping.None) texts[i] = text;
        }
    }

    private static void Apply()
    {
        Keep();
        DataWipe.ClearDB();
        Loop.Quit();
    }

    private static void ApplyAndClear()
    {
        // Read before the wipe and written back in its callback, so that the forced country
        // outlasts it.
        var country = Preferences.GetText(GeoLocationManager.ForcedKey);
        DataWipe.ClearAllData(() =>
        {
            Keep();
            if (country.Length > 0) Preferences.SetText(GeoLocationManager.ForcedKey, country);
        });
    }

    private static void Keep()
    {
        FireBaseConfigManager.Instance.GM_SaveCurrentConfig();
        Preferences.SetInt(PreferenceKeys.UseSavedConfiguration, 1);
        Preferences.Flush();
    }
}

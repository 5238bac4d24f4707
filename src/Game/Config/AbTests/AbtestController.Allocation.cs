using System.Text.Json;
using Stage.Device;
using Stage.Storage;

namespace Game.Config;

// Settling the player's tests at start-up: one drawn once among the running tests, and every focus test meant for the player.
public partial class AbtestController
{
    private const string NewUsersOnly = "newuser";

    internal Random Random { get; set; } = Random.Shared;

    /// <summary>
    /// Runs once at start-up. A new player is drawn only when the remote configuration was fetched, and never later.
    /// </summary>
    public void RunAbSystem(bool firebaseOk)
    {
        RemoveABUndefined();
        var isNew = !Preferences.Has(PreferenceKeys.NewUserForTests);
        if (isNew) Preferences.SetInt(PreferenceKeys.NewUserForTests, 1);

        if (!isNew)
            RestoreDrawnTest();
        else if (firebaseOk)
            DrawTest();
        else
            Usage.Report(Reachability.IsOnline ? "fetchmissing_online" : "fetchmissing_offline");

        ApplyFocusTests(isNew);
        init = true;
    }

    public int GetIndexRandom(IReadOnlyList<int> weights) => WeightedDraw.Index(weights, Random);

    /// <summary>Draws the player's option in a test, reports it and keeps it for the next runs.</summary>
    public void AbtestOptionChoosed(AbTestModel model)
    {
        model.focusOp = GetIndexRandom(model.percentOps);
        if (model.eventName is { } events && model.focusOp < events.Count)
        {
            Usage.Report(events[model.focusOp]);
            FireBaseConfigManager.LogEventChina("abtest_choose", "name", model.abName, "event_name", events[model.focusOp]);
            Usage.Report("Ab_test", "name", events[model.focusOp]);
        }
        model.eventName ??= [];
        model.listData ??= [];
        Preferences.SetText(PreferenceKeys.DrawnTest, JsonMapper.Write(model));
        Preferences.Flush();
    }

    private void DrawTest()
    {
        var running = Definitions.FindAll(static model => model.GetState() == AbTestState.RUN);
        if (running.Count == 0)
        {
            Usage.Report("Ab_test", "name", "Ab_null");
            return;
        }

        // The first weight is the share of players who are in no test.
        var shares = running.ConvertAll(static model => model.percentUserAb);
        var drawn = GetIndexRandom([Math.Max(0, 100 - shares.Sum()), .. shares]);
        if (drawn == 0)
        {
            Usage.Report("Ab_Current");
            Usage.Report("Ab_Current_total");
            Usage.Report("Ab_test", "name", "Ab_Current");
            FireBaseConfigManager.LogEventChina("abtest_choose", "name", "Ab_Current_cn");
            return;
        }

        var test = running[drawn - 1];
        listAllAbtestModel.Add(test);
        AbtestOptionChoosed(test);
        if (test.GetAbName() == ABName.AB_NULL) Usage.Report("Ab_Current_total");
    }

    /// <summary>A test that was drawn earlier keeps its option and data for as long as it runs.</summary>
    private void RestoreDrawnTest()
    {
        if (ReadDrawnTest() is not { } saved) return;
        if (!Definitions.Exists(model => model.abName == saved.abName && model.GetState() == AbTestState.RUN)) return;
        listAllAbtestModel.Add(saved);
        if (saved.eventName?.ElementAtOrDefault(saved.focusOp) is { } option)
            FireBaseConfigManager.LogEventChina("abtest_run", "name", saved.abName, "event_name", option);
    }

    private static AbTestModel? ReadDrawnTest()
    {
        try
        {
            return JsonMapper.Read<AbTestModel>(Preferences.GetText(PreferenceKeys.DrawnTest));
        }
        catch (JsonException e)
        {
            LogV2.LogWarning("The saved A/B test cannot be read: " + e.Message);
            return null;
        }
    }

    private void ApplyFocusTests(bool isNew)
    {
        foreach (var model in Definitions)
        {
            if (model.GetState() != AbTestState.FOCUS) continue;
            if (model.applyFor == NewUsersOnly)
            {
                // Whoever was new when such a test first applied goes on receiving them.
                if (!isNew && Preferences.GetInt(PreferenceKeys.NewUserFocus) != 1) continue;
                Preferences.SetInt(PreferenceKeys.NewUserFocus, 1);
            }
            listAllAbtestModel.Add(model);
        }
    }
}

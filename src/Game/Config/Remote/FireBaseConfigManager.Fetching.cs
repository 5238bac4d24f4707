using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;
using Stage.Storage;

namespace Game.Config;

// Fetching the published values over the shipped ones. Nothing starts it yet: the shipped text decides.
public partial class FireBaseConfigManager
{
    private bool isInit;

    /// <summary>This player is new and belongs to those who see cross-promotions.</summary>
    public bool isActiveCPro { get; private set; }

    /// <summary>Starts with the last values that were fetched, then fetches, unless a developer's own are in place.</summary>
    public void InitializeFirebase()
    {
        isNewUser = !Preferences.Has(PreferenceKeys.NewUserForTests);
        InitDefaultData();
        if (!IsManualSetConfigFB) Async.Api.Run(Fetchdata());
    }

    public void InitDefaultData()
    {
        InitialData();
        fetchCompleteOK = true;
    }

    /// <summary>Takes the last fetched values, once. A newer build brings newer ones of its own.</summary>
    public void InitialData()
    {
        if (isInit) return;
        isInit = true;
        _ = long.TryParse(GameConsts.BUILD_NUMBER, out var build);
        var isCurrent = long.TryParse(Preferences.GetText(PreferenceKeys.SavedBuild), out var saved) && saved >= build;
        if (isCurrent && ReadSaved() is { } live) Install(live);
        else LoadLocal();
        UpdateLogV2TagHash();
    }

    /// <summary>A routine that fetches the values and tells everybody when it is over, whatever came of it.</summary>
    public IEnumerator Fetchdata()
    {
        LogV2.Log(LogV2Type.LOG_CONFIG, "FB fetch data ....");
        fetchCompleteOK = false;
        var started = Stage.Frame.Time.RealNow;
        yield return RemoteValues.Fetch(values => AfterFetch(values != null && OnFetchCompleteOK(values), started));
    }

    /// <summary>The shipped text with the published values over it: objects are merged key by key, anything else is replaced.</summary>
    public string MergeRemoteAndLocalConfig(string remoteJsonString)
    {
        var merged = JsonNode.Parse(LoadOldLocalConfig())!.AsObject();
        Merge(merged, JsonNode.Parse(remoteJsonString)!.AsObject());
        return merged.ToJsonString();
    }

    public string LoadOldLocalConfig() => ShippedTables.Text(ShippedTables.RemoteConfiguration) ?? "";

    /// <summary>The text is a JSON object or array.</summary>
    public static bool IsValidJson(string? strInput)
    {
        try
        {
            return !string.IsNullOrWhiteSpace(strInput) && JsonNode.Parse(strInput) is JsonObject or JsonArray;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private bool OnFetchCompleteOK(JsonObject values)
    {
        try
        {
            var text = MergeRemoteAndLocalConfig(values.ToJsonString());
            var live = JsonMapper.Read<GameConfigFirebase>(text)!;
            AddShippedTests(live);
            SaveCopy(text);
            ConfigManager.Instance.configsFrb = live;
            LogV2.Log(LogV2Type.LOG_CONFIG, "CONFIG FIREBASE: Fetch file config is susscess: " + live.checkversion_config);
            UpdateLogV2TagHash();
            return true;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            ReportLogService.Instance.LogException("FirebaseConfigManager->OnFetchComplete->DecodeJsonfailed:" + e.Message);
            LogV2.LogError("CONFIG FIREBASE: Fetch file config is error: " + e.Message);
            return false;
        }
    }

    private void AfterFetch(bool success, double startTime)
    {
        FetchFirebaseDataResult();
        fetchCompleteOK = true;
        LogV2.Log(LogV2Type.LOG_CONFIG, $"FIREBASE loading time: {Stage.Frame.Time.RealNow - startTime} s, {(success ? "fresh" : "as before")}");
        MessageBus.Annouce(MessageBusType.RemoteConfigFetched);
    }

    /// <summary>Settles once whether the player belongs to those who see cross-promotions.</summary>
    private void FetchFirebaseDataResult()
    {
        if (ConfigManager.Instance.configsFrb is not { isActiveCpro: true } || Preferences.GetInt(PreferenceKeys.CrossPromotionSegment) != 0) return;
        isActiveCPro = Preferences.GetInt(ProfileKeys.NewUser, -1) < 1;
        Preferences.SetInt(PreferenceKeys.CrossPromotionSegment, isActiveCPro ? 1 : 2);
    }

    /// <summary>Tests that ship with the game run beside the published ones.</summary>
    private static void AddShippedTests(GameConfigFirebase live)
    {
        if (live.listAllAbtest_2019Jan2 is not [.., { data: { } tests }]) return;
        foreach (var test in JsonMapper.Read<List<AbTestModel>>(ShippedTables.Text("focusabtest")) ?? [])
        {
            if (test.GetState() == AbTestState.FOCUS && !tests.Exists(known => known.abName == test.abName)) tests.Add(test);
        }
    }

    private static void Merge(JsonObject target, JsonObject source)
    {
        foreach (var (key, value) in source)
        {
            if (target[key] is JsonObject inner && value is JsonObject more) Merge(inner, more);
            else target[key] = value?.DeepClone();
        }
    }
}

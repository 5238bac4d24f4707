namespace Game.Config;

/// <summary>The player's A/B tests: which ones, with which option, and that option's data.</summary>
public partial class AbtestController
{
    private static AbtestController? instance;

    private List<AbTestModel>? lAllAbTest;

    public static AbtestController Instance => instance ??= new AbtestController();

    /// <summary>Forgets the player's tests, for a fresh run in the same process.</summary>
    public static void Reset() => instance = null;

    /// <summary>The tests the player is in, in the order they were applied.</summary>
    public readonly List<AbTestModel> listAllAbtestModel = [];

    public AbTestModel? choosedABTest { get; set; }

    /// <summary>The player's tests are settled for this run.</summary>
    public bool init { get; private set; }

    /// <summary>The definitions in force.</summary>
    private List<AbTestModel> Definitions => lAllAbTest ??= [.. ConfigManager.Instance.configsFrb?.GetListAllAbtest() ?? []];

    public AbTestModel? GetModelAb(ABName name)
    {
        foreach (var model in listAllAbtestModel)
        {
            if (model.GetAbName() == name) return model;
        }
        return null;
    }

    /// <summary>The player's option, -1 outside the test.</summary>
    public int GetOptionAb(ABName name) => GetModelAb(name)?.focusOp ?? -1;

    /// <summary>The data text of the player's option, empty when there is none.</summary>
    public string GetDataOptionAb(ABName name) =>
        GetModelAb(name) is { focusOp: >= 0, listData: { } data } model && model.focusOp < data.Count ? data[model.focusOp] ?? "" : "";

    public AbTestModel? GetModelAbInAll(ABName name) => Definitions.Find(model => model.GetAbName() == name);

    /// <summary>Takes a test out before the player's tests are settled.</summary>
    public void RemoveAb(ABName name)
    {
        if (GetModelAbInAll(name) is { } model) Definitions.Remove(model);
    }

    public void RemoveABUndefined() => Definitions.RemoveAll(static model => model.GetAbName() == ABName.UNDEFINED);
}

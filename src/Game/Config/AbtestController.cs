namespace Game.Config;

/// <summary>The player's A/B tests: which ones, with which option, and that option's data.</summary>
public partial class AbtestController
{
    private static AbtestController? instance;

    public static AbtestController Instance => instance ??= new AbtestController();

    /// <summary>The tests the player is in, in the order they were applied.</summary>
    public readonly List<AbTestModel> listAllAbtestModel = [];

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
}

namespace Game.Config;

/// <summary>One A/B test: its definition, and with <see cref="focusOp"/> the player's option in it.</summary>
public class AbTestModel
{
    public string abName = "AB_CONTINUE_APR1";
    public List<string>? eventName;
    public int percentUserAb = 5;
    public string state = "FOCUS";
    public List<int> percentOps = [50, 25, 25];
    public int focusOp;
    public string applyFor = "newuser";
    public string dataJsonStr = "";
    public List<string>? listData;

    private AbTestState? parsedState;
    private ABName? parsedName;
    private object? DataTransfer;

    public AbTestState GetState() => parsedState ??= ToEnum(state, AbTestState.STOP);

    public ABName GetAbName() => parsedName ??= ToEnum(abName, ABName.UNDEFINED);

    /// <summary>The value whose name is exactly the text, else the fallback.</summary>
    public static T ToEnum<T>(string? text, T fallback) where T : struct, Enum => Helpers.StringToEnum(text, fallback);

    /// <summary>An option's data as a record, read once; none when it is missing or broken.</summary>
    public T? GetDataAbTest<T>(int op) where T : class
    {
        if (DataTransfer != null) return DataTransfer as T;
        if (listData == null || op < 0 || op >= listData.Count) return null;
        DataTransfer = JsonMapper.ReadOr<T?>(listData[op], static () => null);
        if (DataTransfer == null) LogV2.LogError("Can't Parse JsonDataABtest");
        return DataTransfer as T;
    }
}

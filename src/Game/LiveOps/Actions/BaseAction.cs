namespace Game.LiveOps;

/// <summary>Reads an action's parameters, runs it and notes how that went.</summary>
public abstract class BaseAction<T> : IAction where T : class
{
    private string id = "";

    /// <summary>Where the action came from.</summary>
    protected string placement { get; private set; } = "";

    /// <summary>None when the document has no parameters.</summary>
    protected T? Param { get; private set; }

    public string GetID() => id;

    public void InitData(string json)
    {
        Param = JsonMapper.Read<ActionSystemData<T>>(json)?.param;
        if (Param == null) LogV2.LogError("[AS] Cant serialize action data class: " + typeof(T).Name);
        id = ActionSystem.TakeId();
    }

    public void Run(Action? onSuccess, Action? onFail)
    {
        ActionSystemLogs.LogRunAction(this);
        try
        {
            Execute(Param, () => End(onSuccess, "success"), () => End(onFail, "failed"));
        }
        catch (Exception e)
        {
            LogV2.LogError($"[AS] error running action {GetType().Name} \n E:{e.Message}");
            LogV2.LogException(e);
            End(onFail, "failed");
        }
    }

    public string GetDescription() => Description();

    public void SetPlacement(string placement) => this.placement = placement;

    protected abstract void Execute(T? data, Action onSuccess, Action onFail);

    protected abstract string Description();

    private void End(Action? callback, string how)
    {
        callback?.Invoke();
        ActionSystemLogs.Log($"Run {how} action ID{id}");
    }
}

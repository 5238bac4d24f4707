namespace Game.Services;

/// <summary>Whether the backend's services can be used on this machine. The kit's start asks once; anybody may wait for the answer.</summary>
public static class FirebaseHook
{
    /// <summary>The status that stands for yes.</summary>
    public const int Available = 0;

    private const int UpdateRequired = 5;

    private static readonly GDKCallbackList<int> onCheckDependenciesCompleteAction = new();

    public static int status { get; private set; } = UpdateRequired;

    public static bool hasChecked { get; private set; }

    /// <summary>Asks the backend; the game brings all it needs, so the answer is yes.</summary>
    internal static Action<Action<int>> Check { get; set; } = static onAnswer => onAnswer(Available);

    public static void AutoStart() => ZelGDK.Hook.Register(CheckAndFixDependencies);

    public static void CheckAndFixDependencies(Action onComplete) => Check(answer => GDKUtils.DoOnMainThread(() =>
    {
        status = answer;
        if (answer != Available)
            GDKDebug.LogError($"Could not resolve all Firebase dependencies {answer}");
        hasChecked = true;
        onComplete();
        onCheckDependenciesCompleteAction.InvokeAndClear(status);
    }));

    /// <summary>Calls back with the status, at once if it is known.</summary>
    public static void OnCheckDependenciesComplete(Action<int>? action)
    {
        if (hasChecked)
            GDKUtils.SafeInvoke(action, status);
        else
            onCheckDependenciesCompleteAction.Add(action);
    }

    internal static void Reset()
    {
        status = UpdateRequired;
        hasChecked = false;
        onCheckDependenciesCompleteAction.Clear();
        Check = static onAnswer => onAnswer(Available);
    }
}

using Game.LiveOps;
using Stage.Platform;
using Stage.Pointers;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>The way to the panel of all developer tools. Builds for developers have two more: the space key, and ten circles drawn in one go.</summary>
public sealed class GMOpenFlow : HiddenAccess
{
    private readonly CircleGesture gesture = new();

    private static bool alreadySuccess;

    public bool useGesture { get; set; }

    /// <summary>The published code, or that of this installation.</summary>
    protected override string? Code
    {
        get
        {
            if (Config is not { } config) return null;
            if (config.passwordGM.Length == 0) return Settings.Secret("passwordGM") ?? "";
            Stage.Log.Hide(config.passwordGM);
            return config.passwordGM;
        }
    }

    protected override bool IsUnlocked { get => alreadySuccess; set => alreadySuccess = value; }

    /// <summary>Nobody is to be thrown out of a song.</summary>
    private static bool IsWelcome => !GMPanel.IsShown && !NotificationDeepLink.IsInMiddleOfGame();

    protected override void ShowGM()
    {
        GMPanel.Instance.isUseGM = true;
        GMPanel.Instance.ShowGM(true);
    }

    protected override void Enabled()
    {
        base.Enabled();
        if (useGesture) Keyboard.Add(TakeKey);
    }

    protected override void Disabled() => Keyboard.Remove(TakeKey);

    protected override void Update()
    {
        if (useGesture && gesture.IsDone() && IsWelcome) CheckShowGM();
    }

    /// <summary>Starts as the program does, for tests.</summary>
    internal static void Lock() => alreadySuccess = false;

    private bool TakeKey(KeyEvent happened)
    {
        if (happened is not { Key: Key.Space, Phase: KeyPhase.Down } || !IsWelcome) return false;
        CheckShowGM();
        return true;
    }
}

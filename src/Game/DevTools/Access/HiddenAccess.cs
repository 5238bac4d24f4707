using Game.App;
using Game.Config;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>A way to a developer's panel that no player sees: ten taps on an invisible place, then a code. Remote configuration opens it.</summary>
public abstract class HiddenAccess : Component
{
    private const int Taps = 10;

    private readonly List<int> points = [];
    private int curIndex;

    protected static ZelGlobalConfig? Config => ConfigManager.Instance.configsFrb?.globalConfig;

    /// <summary>None lets nobody in, an empty one everybody.</summary>
    protected abstract string? Code { get; }

    /// <summary>The code was entered in this run.</summary>
    protected abstract bool IsUnlocked { get; set; }

    protected abstract void ShowGM();

    public void Reset()
    {
        points.Clear();
        points.Add(Taps);
        curIndex = 0;
    }

    /// <param name="index">Which of the invisible places was tapped; they go in turn.</param>
    public void OnButtonClick(int index)
    {
        if (index < 0 || Config is not { enableFlowOpenGM: true } || index >= points.Count) return;
        if (index != curIndex)
        {
            Reset();
            return;
        }
        curIndex = (index + 1) % points.Count;
        points[index]--;
        if (points.Exists(static taps => taps >= 1)) return;
        LogV2.Log("open GM");
        CheckShowGM();
    }

    protected void CheckShowGM()
    {
        if (Code is not { } code) return;
        if (code.Length == 0 || IsUnlocked) ShowGM();
        else SV_Root.Instance.LoadPopup(nameof(PasswordPopup), new PasswordPopupData { title = "PASSWORD REQUIRED!", OnSubmit = typed => Check(typed, code) });
    }

    protected override void Enabled() => Reset();

    private void Check(string typed, string code)
    {
        SV_Root.Instance.Close();
        if (typed == code)
        {
            IsUnlocked = true;
            ShowGM();
            return;
        }
        SceneManager.Instance.OpenPopup(Scenes.MessagePopup, new MessagePopupData { type = MessagePopupType.Ok, title = "ERROR!", content = "Wrong password!" });
    }
}

using Stage.Frame;

namespace Game.App;

// Gives a scene the front, with the music that it asks for.
public partial class SSSceneManager
{
    /// <summary>Music that plays whatever the scenes ask for.</summary>
    public void SetGlobalBgm(string name) => m_GlobalBgm = name;

    public void ClearGlobalBgm() => m_GlobalBgm = "";

    private void Refocus(string? name)
    {
        if (name == null)
            return;
        var controller = GetController(name);
        Fault.Guard(controller, () => controller?.OnFocus(true));
        Fault.Guard(this, () => onSceneFocus?.Invoke(name));
        PlayOnReturn(controller);
    }

    private void PlayOnOpen(SSController? controller, string? bgm)
    {
        if (m_GlobalBgm.Length > 0)
            PlayBGM(m_GlobalBgm);
        else if (controller == null)
            return;
        else if (controller.BgmType == Bgm.NONE)
            StopBGM();
        else if (controller.BgmType == Bgm.CUSTOM)
        {
            StopBGM();
            controller.CurrentBgm = controller.BgmName;
        }
        else
        {
            controller.CurrentBgm = controller.BgmType == Bgm.SAME ? bgm : controller.BgmName;
            if (!string.IsNullOrEmpty(controller.CurrentBgm))
                PlayBGM(controller.CurrentBgm);
        }
    }

    private void PlayOnReturn(SSController? controller)
    {
        if (m_GlobalBgm.Length > 0 || controller == null)
            return;
        if (controller.BgmType == Bgm.NONE)
            StopBGM();
        else if (!string.IsNullOrEmpty(controller.CurrentBgm))
            PlayBGM(controller.CurrentBgm);
    }
}

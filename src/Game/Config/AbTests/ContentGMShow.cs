using Stage.Nodes;

namespace Game.Config;

/// <summary>Shows or hides the developers' settings.</summary>
public class ContentGMShow : SingletonMonoDontDestroy<ContentGMShow>
{
    public Node? content;

    public void InitGMSetting(bool isShow)
    {
        if (content != null) content.IsOn = isShow;
    }
}

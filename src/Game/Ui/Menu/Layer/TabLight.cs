using Game.Config;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>The light under the open tab. It is out while a panel is open that no tab leads to, such as the shop.</summary>
public sealed class TabLight : Component
{
    private const float FadeSeconds = 0.15f;

    protected override void Enabled() => this.Hear(MessageBusType.OnChangeSceneType, OnChangeSceneType);

    private void OnChangeSceneType(Message message)
    {
        var light = Get<Image>()!;
        Tween.Stop(light);
        light.FadeTo(message.data is MergeSceneType kind && MainMenuFoot.HasTab(kind) ? 1 : 0, FadeSeconds).RealTime();
    }
}

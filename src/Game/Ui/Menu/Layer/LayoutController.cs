using Game.App;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Slides the main menu's own frames, the tabs among them.</summary>
public sealed class LayoutController : Component
{
    public MenuAnimItem? animTop { get; set; }

    public MenuAnimItem? animBot { get; set; }

    public MainMenuState currentState { get; private set; } = MainMenuState.None;

    public void InitState(MainMenuState state)
    {
        currentState = state;
        RefreshPanelState();
    }

    public void RefreshPanelState()
    {
        var (top, bottom) = currentState switch
        {
            MainMenuState.HideAll => (false, false),
            MainMenuState.ShowTopBar => (true, false),
            MainMenuState.ShowBottomBar => (false, true),
            MainMenuState.ShowAll => (true, true),
            _ => ((bool?)null, false),
        };
        if (top == null)
        {
            LogV2.LogError("Fail to set State MainMenu, currentState : " + currentState);
            return;
        }
        animTop?.SetActive(top.Value);
        animBot?.SetActive(bottom);
    }

    protected override void Enabled() => this.Hear(MessageBusType.SetMainMenuState, OnState);

    private void OnState(Message message)
    {
        if (message.data is not MainMenuState state) LogV2.LogError("obj null, set state layout error");
        else if (state != currentState) InitState(state);
    }
}

using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>A button that stays lit once it is chosen. Whoever holds several switches the others off.</summary>
public sealed class Tab : Component
{
    private ActionButton button = null!;
    private Words label;
    private Action? selectAction;

    public string tabContext { get; private set; } = "";

    public bool isSelected { get; private set; }

    public static Tab Build(Box place, Words name) => place.Node.Add<Tab>(tab =>
    {
        tab.label = name;
        tab.button = place.AddPart<ActionButton>().OnClick(tab.PressButton);
        tab.button.Box.Fill();
        tab.updateUI();
    });

    public void SetUp(string text, Action? callback) => (tabContext, selectAction) = (text, callback);

    public void PressButton()
    {
        SetSelected(true);
        selectAction?.Invoke();
    }

    public void SetSelected(bool selected)
    {
        isSelected = selected;
        updateUI();
    }

    public void updateUI() => button.Show(label, isSelected ? ButtonLook.Primary : ButtonLook.Quiet);
}

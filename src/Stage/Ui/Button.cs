namespace Stage.Ui;

/// <summary>Does something when it is tapped.</summary>
public sealed class Button : Tappable
{
    public event Action? Clicked;

    public Button OnClick(Action call)
    {
        Clicked += call;
        return this;
    }

    protected override void Tapped() => Clicked?.Invoke();
}

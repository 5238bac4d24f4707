using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Something to switch on and off, alone or as one of a <see cref="ToggleGroup"/>.</summary>
public sealed class Toggle : Tappable
{
    private bool value;

    public event Action<bool>? Changed;

    public bool Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            Set(value);
            if (value)
                Group?.Choose(this, quietly: false);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Seen only while it is on: a tick, a knob on the right.</summary>
    public Node? OnMark { get; set; }

    /// <summary>Seen only while it is off.</summary>
    public Node? OffMark { get; set; }

    public ToggleGroup? Group { get; set; }

    /// <summary>Sets it without raising <see cref="Changed"/>, nor that of others in its group, which still follow.</summary>
    public void SetQuietly(bool value)
    {
        Set(value);
        if (value)
            Group?.Choose(this, quietly: true);
    }

    public Toggle OnChange(Action<bool> call)
    {
        Changed += call;
        return this;
    }

    protected override void Created() => ShowMarks();

    protected override void Enabled()
    {
        base.Enabled();
        Group?.Add(this);
    }

    protected override void Tapped()
    {
        if (!value || Group == null || Group.AllowNone)
            Value = !value;
    }

    protected override void Destroyed() => Group?.Remove(this);

    private void Set(bool value)
    {
        this.value = value;
        ShowMarks();
    }

    private void ShowMarks()
    {
        if (OnMark != null)
            OnMark.IsOn = value;
        if (OffMark != null)
            OffMark.IsOn = !value;
    }
}

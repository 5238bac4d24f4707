using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Toggles of which one at a time is on, such as tabs.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];

    /// <summary>Whether the chosen one can be switched off by another tap.</summary>
    public bool AllowNone { get; set; }

    internal void Add(Toggle toggle)
    {
        if (!toggles.Contains(toggle))
            toggles.Add(toggle);
        if (toggle.Value)
            Choose(toggle, quietly: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    /// <summary>Switches the others off.</summary>
    internal void Choose(Toggle chosen, bool quietly)
    {
        foreach (var toggle in toggles)
        {
            if (toggle == chosen)
                continue;
            if (quietly)
                toggle.SetQuietly(false);
            else
                toggle.Value = false;
        }
    }
}

using Game.Config;
using Game.Kit;

namespace Game.Ui.Songs;

/// <summary>One row of the discovery screen, as its layout names it.</summary>
public abstract class DiscoveryRow : Part
{
    public DiscoveryCateModel _data { get; private set; } = new();

    public LayoutDiscovery _layout { get; private set; } = null!;

    /// <summary>There is something to show. Rows without it are left out of the page.</summary>
    public abstract bool HasCells { get; }

    public virtual void InitData(DiscoveryCateModel data, LayoutDiscovery l)
    {
        (_data, _layout) = (data, l);
        Refresh();
    }

    /// <summary>Shows what the profile and the catalogue hold now.</summary>
    public abstract void Refresh();

    public string GetCateName() => _data.name;
}

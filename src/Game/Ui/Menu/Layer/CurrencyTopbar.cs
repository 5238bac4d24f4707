using Game.Analytics;
using Game.App;
using Game.Kit;
using Game.Profile;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>A currency in the menu's top bar: counts to each new amount and leads to where there is more.</summary>
public abstract class CurrencyTopbar : Component
{
    private CurrencyChip? chip;

    /// <summary>What the player has; the number on the screen may still run there.</summary>
    public int CurrentValue { get; private set; } = -1;

    protected abstract string Art { get; }

    protected abstract int Amount { get; }

    /// <summary>Seconds before the count, so that it follows what earned it.</summary>
    protected abstract float Delay { get; }

    protected abstract MessageBusType[] Changes { get; }

    protected abstract ShopItemType Tab { get; }

    public void OnClickIcon()
    {
        AnalyticsHelper.Instance.LogOpenShopPopup("home");
        OpenShopData.Create(Tab).Open();
    }

    protected override void Enabled()
    {
        chip ??= Node.Get<CurrencyChip>();
        foreach (var kind in Changes) this.Hear(kind, OnChanged);
        this.Hear(MessageBusType.UserDataChanged, OnUserData);
        if (CurrentValue < 0) chip!.Show(Art, CurrentValue = Amount, InfoPrefabs.Exists(Scenes.ShopPopup) ? OnClickIcon : null);
        else Count(CurrentValue, Amount);
    }

    private void OnChanged(Message message)
    {
        if (message.data is ChangedData change) Count(change.OldData, change.NewData);
    }

    private void OnUserData(Message message) => Count(CurrentValue, Amount);

    private void Count(int before, int now)
    {
        if (before == now) return;
        CurrentValue = now;
        AudioEffectManager.Instance.PlayRubyEffect();
        chip!.CountTo(now, Delay);
    }
}

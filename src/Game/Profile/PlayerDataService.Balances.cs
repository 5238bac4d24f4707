using System.Collections;
using Stage.Routines;

namespace Game.Profile;

// Coins, diamonds and keys.
public partial class PlayerDataService
{
    private int oldCoin;
    private bool isBalanceDue;

    public int GetCoin() => GetPlayerData().Coin;

    /// <summary>The coins before the last change.</summary>
    public int GetOldCoin() => oldCoin;

    public int GetRuby() => GetPlayerData().Ruby;

    public int GetGachaKey() => GetPlayerData().Gacha_key;

    /// <summary>Adds coins, or takes them with a negative number. It refuses nothing: to spend, ask <see cref="TrySpendCoin"/>.</summary>
    public void AddCoin(int value, Action<bool>? callbackChange = null)
    {
        if (value == 0) return;

        var profile = GetPlayerData();
        oldCoin = profile.Coin;
        profile.Coin += value;
        if (value > 0) profile.CoinAchive += value;
        SaveBalance();

        if (value < 0) LogActionService.Instance.GetLogAction().LogCoinSpent(-value);
        else LogActionService.Instance.GetLogAction().LogReceiveCoin(value);
        MessageBus.Annouce(MessageBusType.CoinChanged, new ChangedData(oldCoin, profile.Coin));
        ProfileChanges.TellCoins(oldCoin, profile.Coin);
        Tell("Cown", profile.Coin);
        Tell("Ccol", profile.CoinAchive);
    }

    /// <summary>Adds diamonds, or takes them with a negative number. It refuses nothing: to spend, ask <see cref="TrySpendRuby"/>.</summary>
    /// <param name="isDelay">The menu shows the change later.</param>
    public void AddRuby(int value, bool isDelay = false)
    {
        var profile = GetPlayerData();
        if (value < 0) profile.RubiesSpend += value;
        else profile.RubiesAchive += value;

        var old = profile.Ruby;
        profile.Ruby += value;
        SaveBalance();
        MessageBus.Annouce(isDelay ? MessageBusType.DiamondChangedDelayForMenuShow : MessageBusType.DiamondChanged, new ChangedData(old, profile.Ruby));
        ProfileChanges.TellDiamonds(old, profile.Ruby);
        Tell("Rown", profile.Ruby);
        Tell("Rcol", profile.RubiesAchive);
    }

    /// <summary>Takes the coins if the player has as many.</summary>
    public bool TrySpendCoin(int price)
    {
        if (price < 0 || GetCoin() < price) return false;
        AddCoin(-price);
        return true;
    }

    /// <summary>Takes the diamonds if the player has as many.</summary>
    public bool TrySpendRuby(int price)
    {
        if (price < 0 || GetRuby() < price) return false;
        AddRuby(-price);
        return true;
    }

    public void AddGachaKey(int value)
    {
        GetPlayerData().Gacha_key = Math.Max(0, GetGachaKey() + value);
        SaveBalance();
        MessageBus.Annouce(MessageBusType.GachaKeyChange);
    }

    /// <summary>
    /// Writes in this frame, together with what the change paid for. Others note at once that a reward was taken, so a
    /// balance that waited could be lost with the game's sudden end.
    /// </summary>
    private void SaveBalance()
    {
        if (isBalanceDue) return;
        isBalanceDue = true;
        Run(Write());

        IEnumerator Write()
        {
            yield return Wait.EndOfFrame;
            isBalanceDue = false;
            ForceSave(false);
        }
    }

    private static void Tell(string property, int value) => Usage.Describe(property, value.ToString());
}

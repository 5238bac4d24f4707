using Stage.Storage;

namespace Game.Config;

/// <summary>The maker's other games that the song lists may show, and the one shown now. One that was opened does not come back.</summary>
public class NativeAdConfig
{
    public CrossPromotionModel? crossdefault;
    public CrossPromotionModel? currentcross;
    public List<CrossPromotionModel> data = [];

    public CrossPromotionModel? FindCross(string name) => data.Find(item => item.crossname == name);

    /// <summary>Marks the current one as seen and picks another, the default one when none is left.</summary>
    public void ResetAndRandomNewCross()
    {
        if (data.Count == 0)
        {
            currentcross = crossdefault;
            return;
        }

        if (currentcross != null)
        {
            Preferences.SetInt(currentcross.crossname, 1);
            Preferences.Flush();
        }
        else
        {
            InitWithPlatform();
        }
        data.RemoveAll(static item => Preferences.GetInt(item.crossname, -1) != -1);
        currentcross = data.Count > 0 ? data[Random.Shared.Next(data.Count)] : crossdefault;
    }

    /// <summary>Keeps what this platform's store has.</summary>
    public void InitWithPlatform() => data.RemoveAll(static item => !item.enableinandroid);
}

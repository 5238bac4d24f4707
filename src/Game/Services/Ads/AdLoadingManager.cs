namespace Game.Services;

/// <summary>
/// Fills several places one after the other, for a mediation service that holds a video a place. Rounds that bring nothing come ever
/// less often.
/// </summary>
public sealed class AdLoadingManager
{
    private const int MaxDelaySeconds = 360;

    private readonly Queue<AdLoadingItem> _loadingQueue = new();
    private readonly Dictionary<string, AdLoadingItem> _adUnits = [];
    private bool _isLoading;
    private int _retryCount;

    public AdLoadingItem? currentItem { get; private set; }

    public void AddAdUnit(AdLoadingItem item) => AddAdUnits([item]);

    public void AddAdUnits(IEnumerable<AdLoadingItem> items)
    {
        var isNew = false;
        foreach (var item in items)
            isNew |= _adUnits.TryAdd(item.AdUnitId, item);
        if (isNew)
            LoadAdIfNeeded();
    }

    public void RemoveAdUnit(string id) => _adUnits.Remove(id);

    private void LoadAdIfNeeded()
    {
        foreach (var item in _adUnits.Values)
        {
            if (!item.IsAdReady() && item != currentItem && !_loadingQueue.Contains(item))
                _loadingQueue.Enqueue(item);
        }
        if (_isLoading || _loadingQueue.Count == 0)
            return;
        _isLoading = true;
        ProcessQueue();
    }

    private void ProcessQueue()
    {
        while (_loadingQueue.TryDequeue(out var item))
        {
            if (item.IsAdReady())
                continue;
            currentItem = item;
            item.OnAdLoaded = () => End(item, null);
            item.OnAdLoadFailed = error => End(item, error);
            item.LoadAd();
            return;
        }
        _isLoading = false;
        var delay = Math.Min(MaxDelaySeconds, Math.Pow(2, ++_retryCount));
        GDKDebug.Log($"[AdLoadingManager] Retrying in {delay} seconds");
        GDKUtils.DelayCall((float)delay, LoadAdIfNeeded);
    }

    private void End(AdLoadingItem item, string? error)
    {
        if (error == null)
            _retryCount = 0;
        else
            GDKDebug.LogWarning("[AdLoadingManager] Ad load failed: " + item.AdUnitId + " error: " + error);
        if (item != currentItem)
            return;
        currentItem = null;
        ProcessQueue();
    }
}

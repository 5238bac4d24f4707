using Stage.Storage;

namespace Game.Services;

// Where the ids come from when the kit starts.
public sealed partial class UserProfile
{
    private const string ZEL_DEVICE_ID_KEY = "zel_device_id";

    internal void InitModule()
    {
        this.LoadJsonFromFile();
        AndroidId = DeviceIds.Device;
        if (_zelDeviceId.Length == 0)
        {
            var saved = Preferences.GetText(ZEL_DEVICE_ID_KEY);
            ZelDeviceId = saved.Length > 0 ? saved : DeviceIds.Device;
            GDKDebug.Log("[UserProfile] Generate zel_device_id: " + _zelDeviceId);
            Save();
        }
        UpdateUserId();
        _session++;
        _dirty = true;
    }

    internal void StartModule()
    {
        GDKUtils.DoOnceNextFrame(() => GAId = DeviceIds.Advertising);
        GDKDebug.Log("[UserProfile] user_id: " + _userId);
        GDKUtils.OnFrameUpdate(SaveIfDirty);
        var isComplete = _appsFlyerId.Length > 0 && _gaid.Length > 0 && _pseudoId.Length > 0;
        GDKUtils.DelayCall(isComplete ? 0 : 1, SendMapUserId);
    }

    private void SendMapUserId() =>
        ZelGDK.Analytics.LogEvent("map_user_id", CollectAllUserIds()).OnlyTo(ZelGDK.AdapterID.FIREBASE_ANALYTICS);
}

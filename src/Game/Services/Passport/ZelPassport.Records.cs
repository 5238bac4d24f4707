namespace Game.Services;

// What the passport service is sent and what it answers; the names are those of the JSON.
public sealed partial class ZelPassport
{
    public sealed class Location
    {
        public string lat = "";
        public string lon = "";
    }

    private sealed class GetZelIdData
    {
        public string zelId = "";
        public Social social = new();
        public DeviceInfo ids = new();
    }

    private sealed class Social
    {
        public string socialToken = "";
        public string socialPlatform = "";
    }

    private sealed class LogOutData
    {
        public DeviceInfo ids = new();
    }

    private sealed class DeviceInfo
    {
        public string zelDeviceId = "";
        public string idfa = "";
        public string gaid = "";
        public string idfv = "";
        public string firebaseUserPseudoId = "";
        public string appsflyerId = "";
        public string ironsourceId = "";
        public string androidId = "";
        public string deviceModel = "";
        public string deviceName = "";
        public int graphicsDeviceId = 0;
        public int graphicsDeviceVendorId = 0;
        public string operatingSystem = "";
        public string processorType = "";
        public int systemMemorySize;
        public string ipAddress = "";
        public Location location = new();
    }

    private sealed class Reply
    {
        public ReplyData? data = null;
    }

    private sealed class ReplyData
    {
        public string zelId = "";
        public string zelDeviceId = "";
    }

    private sealed class GeoData
    {
        public string country = "";
        public string lat = "";
        public string lon = "";

        /// <summary>The player's address on the internet.</summary>
        public string query = "";
    }

    private DeviceInfo DescribeDevice() => new()
    {
        zelDeviceId = ZEL_DEVICE_ID,
        gaid = GAID,
        appsflyerId = Stage.Storage.Preferences.GetText("zel_appsflyer_id", ZEL_DEVICE_ID),
        ironsourceId = Stage.Storage.Preferences.GetText("zel_ironsource_id", ZEL_DEVICE_ID),
        androidId = ANDROID_ID,
        deviceModel = Stage.Device.DeviceInfo.Model,
        deviceName = Environment.MachineName,
        operatingSystem = Stage.Device.DeviceInfo.System,
        processorType = System.Runtime.InteropServices.RuntimeInformation.ProcessArchitecture.ToString(),
        systemMemorySize = Stage.Device.DeviceInfo.MemoryMegabytes,
        ipAddress = IPADDRESS,
        location = LOCATION,
    };
}

using Stage.Device;

namespace Game.Services;

/// <summary>How much this machine can do.</summary>
public sealed class GDKDevice
{
    public enum DeviceSpec
    {
        Low = 0,
        Mid = 1,
        High = 2,
    }

    /// <summary>What the player chose; with Auto the machine decides.</summary>
    public enum QualitySetting
    {
        Auto = 0,
        Low = 1,
        Mid = 2,
        High = 3,
    }

    public DeviceSpec GetDeviceSpec() => ZelGDK.User.QualitySetting switch
    {
        QualitySetting.Low => DeviceSpec.Low,
        QualitySetting.Mid => DeviceSpec.Mid,
        QualitySetting.High => DeviceSpec.High,
        _ => GetDevicePerformanceSpec(),
    };

    /// <summary>By memory and processors. A system that does not tell its processors' speed is taken for a good one.</summary>
    public DeviceSpec GetDevicePerformanceSpec() => GetSpec(DeviceInfo.MemoryMegabytes, Environment.ProcessorCount, ProcessorSpeed.Megahertz ?? 2500);

    internal static DeviceSpec GetSpec(int megabytes, int processors, int megahertz)
    {
        if (megabytes < 4096 || processors < 8 || megahertz < 2000)
            return DeviceSpec.Low;
        return megahertz < 2500 || megabytes < 6144 ? DeviceSpec.Mid : DeviceSpec.High;
    }
}

using Stage.Storage;

namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>Knows through what the player hears the game, and how late the sound comes out there.</summary>
    public static class Audio
    {
        private const string PREF_AUDIO_LATENCY = "AUDIO_LATENCY_";
        private const int DEFAULT_FOR_HEADSET = 400, DEFAULT_FOR_SPEAKER = 30;
        private const string LatencyFile = "services/device-latency";

        private static readonly string[] headsets = ["AVAudioSessionPortBluetoothA2DP", "TYPE_BLUETOOTH_A2DP", "AVAudioSessionPortBluetoothHFP"];
        private static List<(string Name, int Milliseconds)>? _deviceLatency;
        private static AudioDeviceInfo? _currentDevice;

        /// <summary>An output and how many milliseconds late it is.</summary>
        public sealed record AudioDeviceInfo(AudioDeviceType type, string rawType, string name, int latencyMs)
        {
            public override string ToString() => $"type: {type.ToEventString()} rawType:{rawType} name:{name}";
        }

        /// <summary>Stands for an output that nobody knows.</summary>
        public static AudioDeviceInfo NO_DEVICE { get; } = new(AudioDeviceType.Unknown, "", "NO_DEVICE", DEFAULT_FOR_SPEAKER);

        public static AudioDeviceInfo currentDevice => _currentDevice ?? NO_DEVICE;

        /// <summary>How late the sound of the current output comes out, in milliseconds.</summary>
        public static int GetAudioDeviceLatency() => LatencyOf(currentDevice);

        public static bool IsConnectingBluetoothHeadset()
        {
            CheckEnabled();
            return headsets.Contains(currentDevice.rawType);
        }

        /// <summary>Calls back with the new output from now on.</summary>
        public static void SetOnAudioDeviceChangeCallback(Action<AudioDeviceInfo>? callback)
        {
            CheckEnabled();
            if (callback == null)
                GDKDebug.LogWarning("Cannot add a null callback!");
            else
                dispatcher.AddListener(Event.GDK_AUDIO_INFO_CHANGE, callback);
        }

        /// <summary>Remembers a latency that was measured for an output.</summary>
        public static void SaveLatencyValue(string deviceName, int latency) => Preferences.SetInt(PREF_AUDIO_LATENCY + deviceName, latency);

        /// <summary>What the shipped table says of the output whose name has the most words in common; 0 when it knows none.</summary>
        public static int GetLatencyByDevice(string deviceName)
        {
            var words = deviceName.ToLowerInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries).Where(static word => word.Length > 1).ToArray();
            var (best, latency) = (0, 0);
            foreach (var (name, milliseconds) in _deviceLatency ??= ReadTable(Resources.Text(LatencyFile)))
            {
                var score = words.Count(name.Contains);
                if (score > best)
                    (best, latency) = (score, milliseconds);
            }
            return latency;
        }

        internal static void InitModule()
        {
            _currentDevice = Detect();
            var detector = AudioDeviceDetector.Instance;
            detector.OnAudioDeviceAdded += static _ => OnChanged();
            detector.OnAudioDeviceRemoved += static _ => OnChanged();
        }

        internal static void Reset() => _currentDevice = null;

        internal static int LatencyOf(AudioDeviceInfo device)
        {
            if (!headsets.Contains(device.rawType))
                return DEFAULT_FOR_SPEAKER;
            var saved = Preferences.GetInt(PREF_AUDIO_LATENCY + device.name, -1);
            if (saved >= 0)
                return saved;
            var known = GetLatencyByDevice(device.name);
            if (known < 1)
                return DEFAULT_FOR_HEADSET;
            SaveLatencyValue(device.name, known);
            return known;
        }

        /// <summary>The system needs a moment until it names the new output.</summary>
        private static void OnChanged() => GDKUtils.DelayCall(1, static () =>
        {
            _currentDevice = Detect();
            dispatcher.Dispatch(Event.GDK_AUDIO_INFO_CHANGE, _currentDevice);
        });

        private static AudioDeviceInfo Detect()
        {
            if (AudioDeviceDetector.Instance.GetInfo() is not { } found)
                return NO_DEVICE;
            var name = found.deviceType == AudioDeviceType.Internal ? "" : found.deviceName;
            var device = new AudioDeviceInfo(found.deviceType, found.deviceRawType, name, 0);
            return device with { latencyMs = LatencyOf(device) };
        }

        /// <summary>After its header each line holds a name and the latency on two systems; the second is that of this build.</summary>
        private static List<(string, int)> ReadTable(string? text)
        {
            List<(string, int)> rows = [];
            foreach (var line in (text ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1))
            {
                if (line.Split('\t', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is [var name, _, var milliseconds, ..])
                    rows.Add((name.ToLowerInvariant(), int.TryParse(milliseconds, out var number) ? number : 0));
            }
            return rows;
        }

        private static void CheckEnabled() =>
            GDKUtils.ThrowIf(Config is not { enableAudioModule: true }, "Audio Module is disabled, Please enable it in the ZelGDKConfig");
    }
}

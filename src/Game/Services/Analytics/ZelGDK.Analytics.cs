using System.Collections.Concurrent;

namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>
    /// The kit's own events. Each waits for the next frame, is counted, and goes to every adapter that may have it. For the game's
    /// thread only.
    /// </summary>
    public static partial class Analytics
    {
        private const int MostEventNames = 500;

        private static readonly ConcurrentQueue<EventParams> eventQueue = new();
        private static readonly GDKPool.Pool<EventParams> epPool = new(1);
        private static List<AnalyticsAdapter> listAdapters = [];
        private static AnalyticsData? _localData;
        private static SessionStat? sessionStat;
        private static Func<EventParams, bool>? logEventHook;

        /// <summary>Told of each event that was sent: its name as sent, and its parameters, which are good during the call only.</summary>
        public static event Action<string, Dictionary<string, object>>? OnEventSent;

        /// <summary>Events that go out only at certain counts, by name.</summary>
        internal static Dictionary<string, EventConfig> sendAtCount { get; } = [];

        public static bool enableAnalyticsLog
        {
            get => Settings.showAnalyticsLog;
            set => Settings.showAnalyticsLog = value;
        }

        public static bool HasMigrated => LocalData.migrationLog.count > 0;

        private static AnalyticsConfig Settings => Config?.analytics ?? new AnalyticsConfig();

        private static AnalyticsData LocalData => _localData ??= AnalyticsData.Load();

        /// <summary>Logs an event; more can be said about it on what this returns, until the end of the frame.</summary>
        public static IEventParamsBuilder? LogEvent(string eventName, IEnumerable<KeyValuePair<string, object>>? parameters = null)
        {
            if (PrepareEvent(eventName, parameters) is not { } record)
                return null;
            eventQueue.Enqueue(record);
            GDKDebug.Log("Queued Event <" + eventName + ">");
            return record;
        }

        /// <summary>Logs an event that goes out once for this signature, ever.</summary>
        public static IEventParamsBuilder? LogFunnelEvent(string eventName, string? signature = null, IEnumerable<KeyValuePair<string, object>>? parameters = null) =>
            LogEvent(eventName, parameters).SetAsFunnel(signature);

        /// <summary>Logs an event that does not wait for the next frame.</summary>
        public static void LogEventImmediately(string eventName, IEnumerable<KeyValuePair<string, object>>? parameters = null) =>
            LogEvent(eventName, parameters).LogImmediately();

        public static int GetAccumulatedCount(string? eventName, bool withinSession = false)
        {
            var detail = LocalData.GetEventDetail(eventName, autoNew: false);
            return detail == null ? 0 : withinSession ? detail.countInSession : detail.totalCount;
        }

        /// <summary>Lets an event pass or not.</summary>
        public static void SetLogEventCondition(Func<EventParams, bool> condition)
        {
            if (logEventHook != null)
                GDKDebug.LogWarning("LogEventCondition has already set! Please make sure to call it once.");
            logEventHook = condition;
        }

        public static void SetUserProperty(string key, string value)
        {
            foreach (var adapter in listAdapters)
                GDKUtils.SafeInvoke(() => adapter.SetUserProperty(key, value));
        }

        /// <summary>These adapters get these events and no others.</summary>
        public static void OnlyAllowEvents(List<string> eventNames, params string[] adapterIDs) =>
            Choose(adapterIDs, adapter => adapter.AlwaysSend = eventNames);

        /// <summary>These adapters get all events but these.</summary>
        public static void OnlyBanEvents(List<string> eventNames, params string[] adapterIDs) =>
            Choose(adapterIDs, adapter => adapter.NeverSend = eventNames);

        public static bool HasSent(string? eventName) => LocalData.GetEventDetail(eventName, autoNew: false) != null;

        public static bool HasSentSignature(string signature) => LocalData.HasSignature(signature);

        /// <summary>Saves the counts, for a build that does not do so by itself.</summary>
        public static void FlushEventDetails()
        {
            if (Settings.autoFlushEventDetail)
                GDKDebug.LogWarning("[Analytics] This function FlushEventDetails() is not supposed to be called manually!");
            LocalData.SaveIfDirty();
        }

        internal static void InitModule()
        {
            sessionStat = Settings.enableEventStat ? new SessionStat() : null;
            listAdapters = Adapter2.GetAllAdapter<AnalyticsAdapter>();
        }

        internal static void StartModule() => GDKUtils.OnFrameUpdate(ProcessEventQueue);

        /// <summary>Whether an event may be meant for that adapter: before the kit's start nobody knows.</summary>
        internal static bool CanSendTo(string eventName, string adapterId)
        {
            if (listAdapters.Count == 0 || listAdapters.Exists(adapter => adapter.adapterId == adapterId))
                return true;
            GDKDebug.LogError("Cannot send event <" + eventName + "> to <" + adapterId + ">. Analytics adapter for <" + adapterId + "> is not available.\n" +
                $"listAdapters ({listAdapters.Count}): [{string.Join(",", listAdapters.Select(adapter => adapter.adapterId))}]");
            return false;
        }

        internal static void ClearData()
        {
            eventQueue.Clear();
            _localData = new AnalyticsData();
            _localData.SaveJsonToFile();
        }

        internal static void Reset()
        {
            eventQueue.Clear();
            listAdapters = [];
            _localData = null;
            sessionStat = null;
            logEventHook = null;
            OnEventSent = null;
            sendAtCount.Clear();
            checkedNames.Clear();
        }

        private static void Choose(string[] adapterIDs, Action<AnalyticsAdapter> set)
        {
            foreach (var id in adapterIDs)
            {
                if (listAdapters.Find(adapter => adapter.adapterId == id) is { } adapter)
                    set(adapter);
            }
        }
    }
}

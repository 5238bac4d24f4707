using System.Globalization;

namespace Game.Services;

public sealed partial class ZelGDK
{
    // The way of an event: prepared, queued, counted, named, given to the adapters.
    public static partial class Analytics
    {
        private const string AccumulatedCount = "accumulated_count", DeviceId = "zel_device_id";

        internal static void LogEventImmediately(EventParams record)
        {
            LogEventActually(record);
            Save();
        }

        internal static void ProcessEventQueue()
        {
            if (eventQueue.IsEmpty)
                return;
            while (eventQueue.TryDequeue(out var record))
            {
                if (!record.isLoggedImmediately)
                {
                    if (Settings.immediatelyLoggedEvents.Contains(record.eventName))
                        GDKDebug.LogError("This event '" + record.eventName + "' must be sent immediately by ZelGDK.Analytics.LogEvent(eventName).LogImmediately()");
                    LogEventActually(record);
                }
                epPool.Return(record);
            }
            Save();
        }

        private static void Save()
        {
            if (Settings.autoFlushEventDetail)
                LocalData.SaveIfDirty();
            sessionStat?.Save();
        }

        private static EventParams? PrepareEvent(string eventName, IEnumerable<KeyValuePair<string, object>>? parameters)
        {
            CheckName(eventName);
            if (string.IsNullOrWhiteSpace(eventName))
                return null;
            if (LocalData.eventDetails.Count >= MostEventNames && !HasSent(eventName))
            {
                GDKDebug.LogWarning($" - You have reported {MostEventNames} types of events. New event <" + eventName + "> will be ignored.");
                return null;
            }
            var record = epPool.Get();
            record.eventName = eventName;
            if (parameters != null)
                record.AddParam(parameters);
            if (!record.parameters.ContainsKey(DeviceId) && !string.IsNullOrWhiteSpace(User.ZelDeviceId))
                record.AddParam(DeviceId, User.ZelDeviceId);
            return record;
        }

        private static void LogEventActually(EventParams record)
        {
            if (!ShouldSendEvent(record))
                return;
            var detail = LocalData.GetEventDetail(record.eventName, autoNew: true)!;
            if (!record.doNotIncreaseCounter)
            {
                detail.countInSession++;
                detail.totalCount++;
                LocalData.IsDirty = true;
            }
            if (record.accumulated || record.parameters.ContainsKey(AccumulatedCount))
                UpdateAccumulatedCount(record, detail);

            var name = GetEventNameToSend(record.eventName, detail.countInSession, detail.totalCount);
            if (Settings.normalizeEventName)
                NormalizeEventName(ref name);
            Settings.quality.CheckEventQuality(record.eventName, record.parameters);
            if (SendToAdapters(record, name) is not { Count: > 0 } receivers)
            {
                GDKDebug.LogError($"Event <{name}> has been skipped (no matching Adapter)\n" + JsonUtils.DictionaryToJson(new Dictionary<string, object>
                {
                    ["funnelSignature"] = record.funnelSignature,
                    ["accumulated"] = record.accumulated,
                    ["withinSession"] = record.withinSession,
                    ["doNotIncreaseCounter"] = record.doNotIncreaseCounter,
                    ["overrideConfig"] = record.overrideConfig,
                }));
                return;
            }
            if (Settings.showAnalyticsLog)
                GDKDebug.ForceLog($"[Analytics] Event <{name}> (in session: {detail.countInSession}, total: {detail.totalCount})\n{JsonUtils.DictionaryToJson(record.parameters, format: true)}");
            GDKUtils.SafeInvoke(OnEventSent, name, record.parameters);
            sessionStat?.OnEventSent(name, record.parameters, receivers);
        }

        /// <summary>Gives the event to each adapter that may have it; one that fails stops neither the others nor the game.</summary>
        private static List<string> SendToAdapters(EventParams record, string name)
        {
            var receivers = new List<string>(listAdapters.Count);
            foreach (var adapter in listAdapters)
            {
                if (record.overrideConfig ? record.IsAdapterForbidden(adapter.adapterId) : adapter.IsForbidden(record.eventName))
                    continue;
                receivers.Add(adapter.adapterId);
                try
                {
                    adapter.LogEvent(name, record.parameters);
                }
                catch (Exception e)
                {
                    GDKDebug.LogError(e.ToString());
                }
            }
            return receivers;
        }

        private static bool ShouldSendEvent(EventParams record)
        {
            if (record.IsFunnelEvent)
                return LocalData.AddFunnelSignature(record.funnelSignature);
            if (record is { overrideConfig: true, allowAdapterIds.Length: 0 })
            {
                GDKDebug.LogWarning("Event <" + record.eventName + "> is skipped because no adapter is valid.");
                return false;
            }
            if (sendAtCount.TryGetValue(record.eventName, out var rule) && rule.listCount?.Contains(GetAccumulatedCount(record.eventName, rule.withinSession)) == false)
                return false;
            return logEventHook?.Invoke(record) ?? true;
        }

        /// <summary>Tells how often the event was sent. A caller who knows of more corrects the stored count.</summary>
        private static void UpdateAccumulatedCount(EventParams record, EventDetail detail)
        {
            var count = record.withinSession ? detail.countInSession : detail.totalCount;
            if (!record.parameters.TryGetValue(AccumulatedCount, out var given))
            {
                record.AddParam(AccumulatedCount, count);
                return;
            }
            if (record.withinSession || !Settings.migrateAccumulatedCount)
                return;
            if (!int.TryParse(Convert.ToString(given, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var known) || known == count)
                return;
            GDKDebug.Log($"[Analytics] Update event count of event <{record.eventName}> from {count} to {known}");
            detail.totalCount = known;
            LocalData.IsDirty = true;
        }

        private static string GetEventNameToSend(string eventName, int countInSession, int totalCount)
        {
            if (!sendAtCount.TryGetValue(eventName, out var rule) || !rule.appendCountToEventName)
                return eventName;
            return eventName + "_" + (rule.withinSession ? countInSession : totalCount).ToString(rule.numberFormat, CultureInfo.InvariantCulture);
        }
    }
}

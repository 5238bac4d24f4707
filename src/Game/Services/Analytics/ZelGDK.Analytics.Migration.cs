using Game.Config;
using Stage.Device;

namespace Game.Services;

public sealed partial class ZelGDK
{
    // Taking over what an earlier kind of analytics counted.
    public static partial class Analytics
    {
        /// <summary>What a merge found that was not known.</summary>
        [Flags]
        public enum IntegrityFlag
        {
            Ok = 0,
            NewFunnel = 1,
            NewEvent = 2,
            DifferentCount = 4,
        }

        /// <summary>Takes counts and signatures over once; later calls only look for differences.</summary>
        public static void Migrate(List<string>? lsFunnelEvents, Dictionary<string, int>? dicEventCounts)
        {
            var isFirst = !HasMigrated;
            if (!isFirst && !Settings.checkMigrationIntegrity)
                return;
            if (MergeData(lsFunnelEvents, dicEventCounts, sumEventCount: isFirst) != IntegrityFlag.Ok || isFirst)
                UpdateMigrationLog();
        }

        public static IntegrityFlag MergeData(List<string>? funnelEvents, Dictionary<string, int>? eventCountMap, bool sumEventCount)
        {
            var found = IntegrityFlag.Ok;
            foreach (var signature in funnelEvents ?? [])
            {
                if (LocalData.AddFunnelSignature(signature))
                    found |= IntegrityFlag.NewFunnel;
            }
            foreach (var (name, count) in eventCountMap ?? [])
            {
                if (LocalData.GetEventDetail(name, autoNew: false) is not { } detail)
                {
                    LocalData.AddEventDetail(new EventDetail { eventName = name, totalCount = count });
                    found |= IntegrityFlag.NewEvent;
                    continue;
                }
                if (detail.totalCount != count)
                    found |= IntegrityFlag.DifferentCount;
                if (sumEventCount)
                    detail.totalCount += count;
            }
            return found;
        }

        private static void UpdateMigrationLog()
        {
            var log = LocalData.migrationLog;
            if (++log.count == 1)
                (log.deviceId, log.appVersion, log.zelGDKVersion) = (DeviceInfo.UniqueId ?? "", GameConsts.VERSION, VERSION);
            else if (log.count == 2)
                LogEvent("migration_error", log.ToDictionary());
            LocalData.IsDirty = true;
            LocalData.SaveIfDirty();
        }
    }
}

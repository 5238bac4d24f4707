using System.Text;

namespace Game.Services;

public sealed partial class ZelGDK
{
    // The form in which the services take names: letters, digits and underscores, a letter first, at most 40.
    public static partial class Analytics
    {
        private const int LongestName = 40;

        private static readonly (string Prefix, string Replacement)[] reservedPrefixes = [("firebase_", "frb_"), ("google_", "ggl_"), ("ga_", "gga_")];

        private static readonly HashSet<string> reservedEvents =
        [
            "ad_activeview", "ad_click", "ad_exposure", "ad_query", "ad_reward", "adunit_exposure", "app_background", "app_clear_data",
            "app_exception", "app_remove", "app_store_refund", "app_store_subscription_cancel", "app_store_subscription_convert",
            "app_store_subscription_renew", "app_update", "app_upgrade", "dynamic_link_app_open", "dynamic_link_app_update",
            "dynamic_link_first_open", "error", "first_open", "first_visit", "in_app_purchase", "notification_dismiss",
            "notification_foreground", "notification_open", "notification_receive", "os_update", "session_start",
            "session_start_with_rollout", "user_engagement",
        ];

        // Each name and key is looked at once a run.
        private static readonly HashSet<(string Event, string? Key)> checkedNames = [];

        internal static void NormalizeEventName(ref string name) => name = Normalize(name, null);

        /// <summary>Warns about a parameter's key that a service may refuse, or puts it right when event names are left alone.</summary>
        internal static void CheckKey(string eventName, ref string key, object value)
        {
            if (!Settings.normalizeEventName)
            {
                key = Normalize(key, null);
                return;
            }
            if (!checkedNames.Add((eventName, key)))
                return;
            var warnings = new StringBuilder();
            Normalize(key, warnings);
            if (warnings.Length > 0)
                GDKDebug.LogWarningOnce($"[Analytics] normalized KeyValue applied for Event <{eventName}> {{ {key} : {value}, ... }}\n\n{warnings}", "NormalizeParamKey <" + eventName + ">");
        }

        private static void CheckName(string? name)
        {
            if (!checkedNames.Add((name ?? "", null)))
                return;
            var warnings = new StringBuilder();
            Normalize(name ?? "", warnings);
            if (name != null && reservedEvents.Contains(name))
                warnings.Append(" - EventName <" + name + "> is reserved and should not be used");
            if (warnings.Length > 0)
                GDKDebug.LogWarning($"NormalizeEventName <{name}> warnings:\n{warnings}\n");
        }

        private static string Normalize(string key, StringBuilder? warnings)
        {
            var trimmed = key.Trim();
            if (trimmed.Length == 0)
            {
                warnings?.Append(" - Name should not be empty");
                return key;
            }
            var name = new StringBuilder(trimmed.Length + 1);
            foreach (var character in trimmed)
            {
                if (character == '_' || char.IsAsciiLetter(character) || char.IsDigit(character))
                    name.Append(character);
                else if (character is '-' or ' ')
                    name.Append('_');
            }
            if (!name.Equals(trimmed.AsSpan()))
                warnings?.Append(" - Name may only contain alphanumeric characters and underscores");
            if (name.Length > 0 && !char.IsAsciiLetter(name[0]))
            {
                name.Insert(0, 'E');
                warnings?.Append(" - Name must start with a letter: <" + key + ">");
            }
            var result = name.ToString();
            foreach (var (prefix, replacement) in reservedPrefixes)
            {
                if (!result.StartsWith(prefix, StringComparison.Ordinal))
                    continue;
                result = replacement + result[prefix.Length..];
                warnings?.Append($" - <{key}> starts with reserved prefix <[{prefix}, {replacement}]>\n");
            }
            if (trimmed.Length <= LongestName)
                return result;
            warnings?.Append($" - Name is too long ({key.Length} > {LongestName}): <{key}> \n");
            return result.Length > LongestName ? result[..LongestName] : result;
        }
    }
}

namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>Asks the player once for consent, through the dialogs of <see cref="ConsentHook"/>, and remembers the answer.</summary>
    public static class Consent
    {
        private static readonly GDKTaskTracker _allConsentTaskTracker = new();
        private static ConsentData? _data;

        public enum Status
        {
            None = 0,
            NotRequired = 1,
            Allowed = 2,
            NotAllowed = 3,
        }

        public static ConsentData data => _data ??= new ConsentData().LoadJsonFromFile();

        public static bool checkedATT => data.att is Status.Allowed or Status.NotAllowed;

        public static bool allowedATT => data.att == Status.Allowed;

        /// <summary>Asks for everything, once a run, and calls back when that is over.</summary>
        public static void RequestAllConsents(Action? onComplete = null)
        {
            _allConsentTaskTracker.RegisterOnCompleteCallback(onComplete);
            if (_allConsentTaskTracker.HasStarted)
                return;
            _allConsentTaskTracker.MarkStarted();
            CMP.ShowConsentFormIfRequired(_ => _allConsentTaskTracker.MarkCompleted(), _ => _allConsentTaskTracker.MarkCompleted());
        }

        public static void OnAllConsentsCompleted(Action onComplete) => _allConsentTaskTracker.RegisterOnCompleteCallback(onComplete);

        internal static void InitModule()
        {
            if (Config!.autoGetConsent)
                RequestAllConsents();
        }

        internal static void Reset()
        {
            _data = null;
            if (_allConsentTaskTracker.HasStarted)
                _allConsentTaskTracker.Reset();
        }

        /// <summary>The form about the player's data.</summary>
        public static class CMP
        {
            public static void ShowConsentFormIfRequired(Action<bool>? onComplete, Action<string>? onError)
            {
                if (ConsentHook.ShowConsentFormIfRequired is not { } show)
                {
                    GDKDebug.LogWarning("[Consent] ConsentHook.ShowConsentFormIfRequired is not implemented");
                    onError?.Invoke("ShowPrivacyForm is not implemented");
                    return;
                }
                if (data.consentAlreadyShown)
                {
                    GDKDebug.Log("[Consent] Consent form has already been shown");
                    onComplete?.Invoke(data.canRequestAds);
                    return;
                }
                show(canRequestAds =>
                {
                    (data.canRequestAds, data.consentAlreadyShown) = (canRequestAds, true);
                    data.SaveJsonToFile();
                    onComplete?.Invoke(canRequestAds);
                }, error => onError?.Invoke(error));
            }
        }

        /// <summary>The question whether the player may be followed across apps.</summary>
        public static class ATT
        {
            public static bool IsAllowed
            {
                get
                {
                    if (!checkedATT)
                        GDKDebug.LogWarning("[Consent] ATT has not completed yet");
                    return allowedATT;
                }
            }

            public static void Request(Action<bool>? onComplete)
            {
                if (checkedATT)
                {
                    GDKDebug.Log("[Consent] ATT has already completed");
                    onComplete?.Invoke(allowedATT);
                    return;
                }
                if (ConsentHook.ATTRequest is not { } ask)
                {
                    GDKDebug.LogWarning("[Consent] ConsentHook.ATTRequest is not implemented");
                    onComplete?.Invoke(false);
                    return;
                }
                GDKUtils.DelayCall(Config?.autoGetConsent == true ? 1 : 0, () => ask(isAllowed =>
                {
                    data.att = isAllowed ? Status.Allowed : Status.NotAllowed;
                    data.SaveJsonToFile();
                    onComplete?.Invoke(allowedATT);
                }));
            }
        }
    }
}

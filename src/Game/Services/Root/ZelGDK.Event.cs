namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>Names of the events on <see cref="dispatcher"/>, with what they carry.</summary>
    public static class Event
    {
        public const string INTER_REQUEST = "INTER_REQUEST";
        public const string INTER_SHOW_CALLED = "INTER_SHOW_CALLED";
        public const string INTER_SHOW_READY = "INTER_SHOW_READY";

        /// <summary>Carries the <see cref="AdShowReadyStatus"/>.</summary>
        public const string INTER_SHOW_NOT_READY = "INTER_SHOW_NOT_READY";
        public const string INTER_SHOW_BEGIN = "INTER_SHOW_BEGIN";

        /// <summary>Carries whether it went well.</summary>
        public const string INTER_SHOW_END = "INTER_SHOW_END";

        public const string REWARD_REQUEST = "REWARD_REQUEST";
        public const string REWARD_VIDEO_SHOW_CALLED = "REWARD_VIDEO_SHOW_CALLED";
        public const string REWARD_VIDEO_SHOW_READY = "REWARD_VIDEO_SHOW_READY";

        /// <summary>Carries the <see cref="AdShowReadyStatus"/>.</summary>
        public const string REWARD_VIDEO_SHOW_NOT_READY = "REWARD_VIDEO_SHOW_NOT_READY";
        public const string REWARD_VIDEO_SHOW_BEGIN = "REWARD_VIDEO_SHOW_BEGIN";

        /// <summary>Carries whether it went well.</summary>
        public const string REWARD_VIDEO_SHOW_END = "REWARD_VIDEO_SHOW_END";

        /// <summary>Carries the <see cref="RemoteConfigSource"/>.</summary>
        public const string REMOTE_CONFIG_FETCH_COMPLETE = "REMOTE_CONFIG_FETCH_COMPLETE";

        /// <summary>Carries the new output device.</summary>
        public const string GDK_AUDIO_INFO_CHANGE = "GDK_AUDIO_INFO_CHANGE";
        public const string GDK_AUDIO_INTERRUPT_BEGIN = "GDK_AUDIO_INTERRUPT_BEGIN";
        public const string GDK_AUDIO_INTERRUPT_END = "GDK_AUDIO_INTERRUPT_END";
    }
}

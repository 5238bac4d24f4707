namespace Game.Services;

public sealed partial class ZelGDK
{
    /// <summary>Where the next video is offered and for what: the game fills it in before a show, analytics read it.</summary>
    public static class Context
    {
        private static readonly Dictionary<string, string> texts = [];

        public static string Location { get => Get(nameof(Location)); set => Set(nameof(Location), value); }

        public static string SongTroveid { get => Get(nameof(SongTroveid)); set => Set(nameof(SongTroveid), value); }

        public static string SongName { get => Get(nameof(SongName)); set => Set(nameof(SongName), value); }

        public static string SongUnlockType { get => Get(nameof(SongUnlockType)); set => Set(nameof(SongUnlockType), value); }

        public static string Reward { get => Get(nameof(Reward)); set => Set(nameof(Reward), value); }

        internal static void Reset() => texts.Clear();

        private static string Get(string name) => texts.GetValueOrDefault(name, "");

        /// <summary>An empty text leaves the one before.</summary>
        private static void Set(string name, string? value)
        {
            if (string.IsNullOrWhiteSpace(value))
                GDKDebug.LogWarning("[Context] " + name + " is empty");
            else
                texts[name] = value;
        }
    }
}

using Game.Profile;

namespace Game.Gameplay.Engine;

/// <summary>What the chart says, by the names under which the hub is asked for it.</summary>
public static class ChartInHub
{
    extension(GlobalService hub)
    {
        public List<(float time, int mood)> moodMapListNew => SongRun.Current.Chart.MoodMap;

        public bool IsMoodChangeAvailable => SongRun.Current.Chart.MoodMap.Count > 0;

        public bool checkOverlappedNotes
        {
            get => SongRun.Current.Chart.CheckOverlappedNotes;
            set => SongRun.Current.Chart.CheckOverlappedNotes = value;
        }

        public int music_tut
        {
            get => SongRun.Current.Chart.MusicTutorial;
            set => SongRun.Current.Chart.MusicTutorial = value;
        }
    }
}

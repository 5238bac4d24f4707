namespace Game.Analytics;

// Hints, first steps, and how long the player waited.
public partial class AnalyticsHelper
{
    public void LogTutorialPopupShown(FeatureScreen featureScreen) => Count("tutorial_popup_shown", ("feature", featureScreen.ToString()));

    public void LogTutorialButtonClick(FeatureScreen featureScreen) => Count("tutorial_button_click", ("feature", featureScreen.ToString()));

    public void LogTutorialExitClick(FeatureScreen featureScreen) => Count("tutorial_exit_click", ("feature", featureScreen.ToString()));

    public void LogOnBoarding(string level) => LogNormalAnalytic("Onboarding", "Onboarding", level);

    public void LogArtistSelected(string nameArtist, string idArtist) =>
        LogNormalAnalyticMultipleKeyValue("artist_select", "artist", nameArtist, "artistid", idArtist);

    public void LogGenreSelected(string nameGenre) => LogNormalAnalytic("genre_select", "genre", nameGenre);

    public void LogArtistDone(int countTotal) => LogNormalAnalyticParamInt("artist_select_done", "count", countTotal);

    public void LogGenreDone(int countTotal) => LogNormalAnalyticParamInt("genre_select_done", "count", countTotal);

    /// <summary>Nobody wants to know any more; callers may go on telling.</summary>
    public void LogLoadingResult(LoadingType loadingType, string songID, double time, string result, string errorID = "")
    {
    }
}

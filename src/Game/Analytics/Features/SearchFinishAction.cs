namespace Game.Analytics;

/// <summary>How the player ended a search.</summary>
public enum SearchFinishAction
{
    close_search_bar_or_navigate_away = 0,
    clear_search_bar = 1,
    interact_with_search_result = 2,
}

using Game.Config;

namespace Game.LiveOps;

/// <summary>Something that a game or the player's device reached.</summary>
public readonly record struct ReportQuestModel(DAILYQUEST_PARAM param, int value);

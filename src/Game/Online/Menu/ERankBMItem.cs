namespace Game.Online;

/// <summary>What a row of the season's ranking is.</summary>
public enum ERankBMItem
{
    RankItem = 0,

    /// <summary>Names what the ranks below it win.</summary>
    Promotion = 1,

    /// <summary>The list is being asked for anew.</summary>
    Loading = 2,
}

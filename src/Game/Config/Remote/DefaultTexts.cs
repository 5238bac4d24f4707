/*
 * Keeps default documents as constant text, unparsed, so a mistake in one surfaces only in the
 * code that reads it. The mission and reward templates are JSON arrays, while each cross-promotion
 * entry is a single string cut by # into eight fields. Empty fields keep their separators there,
 * as the two blank store links do, so that the later fields hold their positions.
 */
namespace Game.Config;

/// <summary>The built-in values of remote keys that hold a document as text.</summary>
public static partial class DefaultTexts
{
    /// <summary>
    /// Values are an array even when there is just one, as in mission 1 with 5, which gives both
    /// mission templates the same shape.
    /// </summary>
    public const string MissionTemplate1 = """
        [{"mission":1,"values":[5]},{"mission":2,"values":[10]},{"mission":4,"values":[5]},
         {"mission":9,"values":[3]},{"mission":12,"values":[3]},{"mission":16,"values":[2]}]
        """;

    /// <summary>
    /// Shares no mission number with MissionTemplate1. The arrays differ in length: mission 3 lists
    /// four values, mission 6 only one.
    /// </summary>
    public const string MissionTemplate2 = """
        [{"mission":3,"values":[2,3,4,5]},{"mission":6,"values":[1]},{"mission":7,"values":[1]},{"mission":8,"values":[5]},
         {"mission":11,"values":[1000,1500,2000]},{"mission":13,"values":[50,100]},{"mission":14,"values":[1]}]
        """;

    /// <summary>Rewards by their kind: 3 is a checkpoint, 4 a shield, 9 songs.</summary>
    public const string RewardTemplate = """
        [{"rewards":[4],"values":[3],"percent":225},{"rewards":[3],"values":[3],"percent":225},
         {"rewards":[4,3],"values":[1,2],"percent":225},{"rewards":[3,4],"values":[1,2],"percent":225},
         {"rewards":[9],"values":[1],"percent":5}]
        """;

    /// <summary>Banner, icon, two store links, tracking name, tagline and two event names.</summary>
    public static readonly string[] CrossPromotionStore =
    [
        "promo/metronome_banner#promo/metronome_icon###metronome#Keep time anywhere#cross_metronome_show#cross_metronome_click",
        "promo/earcoach_banner#promo/earcoach_icon###earcoach#Train your ear a little every day#cross_earcoach_show#cross_earcoach_click",
        "promo/drumgarden_banner#promo/drumgarden_icon###drumgarden#Grow a garden of rhythms#cross_drumgarden_show#cross_drumgarden_click",
        "promo/lullaby_banner#promo/lullaby_icon###lullaby#Quiet songs for the evening#cross_lullaby_show#cross_lullaby_click",
        "promo/choirbook_banner#promo/choirbook_icon###choirbook#Sing with friends in four voices#cross_choirbook_show#cross_choirbook_click",
    ];
}

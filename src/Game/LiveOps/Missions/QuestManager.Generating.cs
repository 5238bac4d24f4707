using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

// Missions without end: two templates of missions, and one of rewards that the pack before did not have.
public partial class QuestManager
{
    private List<MissionTemplate> template1 = [], template2 = [];
    private List<RewardTemplate> rewardsTemplate = [];

    internal void ReadTemplates()
    {
        var remote = ConfigManager.Instance.configsFrb;
        template1 = Read<MissionTemplate>(remote?.missionTemplate1, DefaultTexts.MissionTemplate1);
        template2 = Read<MissionTemplate>(remote?.missionTemplate2, DefaultTexts.MissionTemplate2);
        rewardsTemplate = Read<RewardTemplate>(remote?.rewardTemplate, DefaultTexts.RewardTemplate);
    }

    internal QuestPack GenRandomQuestPack(int cycle)
    {
        if (template1.Count == 0) ReadTemplates();
        var pack = new QuestPack();
        Add(template1, template1.Count);
        // The template that was taken goes to the end, where the next draw does not reach.
        var second = Add(template2, template2.Count);
        (template2[second], template2[^1]) = (template2[^1], template2[second]);
        Add(template2, Math.Max(1, template2.Count - 1));

        pack.previousPack = DrawRewards();
        var given = rewardsTemplate[pack.previousPack];
        for (var i = 0; i < Math.Min(given.rewards.Count, pack.quests.Count); i++)
            pack.quests[i].rewards = new QuestReward { type = given.rewards[i], quantity = given.values[i] };
        return pack;

        int Add(List<MissionTemplate> from, int limit)
        {
            var index = Random.Shared.Next(limit);
            pack.quests.Add(new Quest { packId = cycle, questType = from[index].mission, requirement = from[index].values[Random.Shared.Next(from[index].values.Count)] });
            return index;
        }
    }

    /// <summary>The last two templates are too good to follow a free song, and no template comes twice in a row.</summary>
    private int DrawRewards()
    {
        var limit = rewardsTemplate.Count;
        if (Quests.Exists(static quest => quest.rewards.type == QuestRewardType.SONGS)) limit -= 2;
        if (ListPlayerQuests?.previousPack is >= 0 and var last && last < rewardsTemplate.Count)
        {
            limit--;
            (rewardsTemplate[limit], rewardsTemplate[last]) = (rewardsTemplate[last], rewardsTemplate[limit]);
        }
        limit = Math.Max(1, limit);

        var left = Random.Shared.Next(Math.Max(1, rewardsTemplate.Take(limit).Sum(static template => template.percent)));
        for (var i = 0; i < limit - 1; i++)
            if ((left -= rewardsTemplate[i].percent) < 0) return i;
        return limit - 1;
    }

    /// <summary>Lists that do not parse or are empty could make no pack; the built-in ones take their place.</summary>
    private static List<T> Read<T>(string? text, string builtIn) =>
        JsonMapper.ReadOr<List<T>>(text, static () => []) is { Count: > 0 } list ? list : JsonMapper.Read<List<T>>(builtIn)!;
}

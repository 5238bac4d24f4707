using Game.Analytics;
using Game.Config;
using Stage.Frame;

namespace Game.Online;

/// <summary>Decides when a player of a battle shows what: at places won and lost, after a while in one, and when they say so.</summary>
public sealed class EmotionSystem(EmotionComponent emotionComp, EmotionGFXComponent emotionGfxComp)
{
    private const float ShowTime = 2;

    private static readonly string[] reports = ["sad", "happy", "comeon", "angry"];

    private float CurrentShowTime;

    /// <summary>From 1.</summary>
    public int Rank { get; private set; }

    public bool isShow { get; private set; }

    public bool CanPass => emotionComp.CurrentPassCooldown <= 0;

    /// <param name="isPass">The next one that follows from a change of places has to wait.</param>
    public void ShowEmotion(EmotionType type, bool isPass)
    {
        if (!ABTestManager.Instance.ABTestNextEvolution.isUsingEmoticon)
        {
            Hide();
            return;
        }
        StartShowEmotion();
        if (type is >= EmotionType.Cry and <= EmotionType.Angry)
        {
            emotionGfxComp.Play(type);
            AnalyticsHelper.Instance.LogEmoSent(reports[(int)type]);
        }
        if (isPass) emotionComp.CurrentPassCooldown = emotionComp.PassCooldown;
    }

    public void ShowDieEmotion() => ShowEmotion(Random.Shared.NextDouble() <= 0.5 ? EmotionType.Angry : EmotionType.Cry, true);

    public void UpdateSid(string sid, int rank)
    {
        Rank = rank;
        if (sid != emotionComp.CurrentSid) emotionComp.RankTimer = 0;
        emotionComp.CurrentSid = sid;
    }

    /// <summary>A frame in which the player plays.</summary>
    public void Tick()
    {
        Cool(ref emotionComp.CurrentFirstPlaceCD);
        Cool(ref emotionComp.CurrentPassCooldown);
        Cool(ref emotionComp.CurrentNotFirstPlaceCD);
        if (Rank == 1) Wait(emotionComp.TimeInFirstPlace, ref emotionComp.CurrentFirstPlaceCD, emotionComp.FirstPlaceCooldown, EmotionType.Laughing);
        else Wait(emotionComp.TimeNotInFirstPlace, ref emotionComp.CurrentNotFirstPlaceCD, emotionComp.NotFirstPlaceCooldown, EmotionType.Comon);
    }

    /// <summary>A frame in which the face may be seen.</summary>
    public void Tick2()
    {
        if (!isShow) return;
        CurrentShowTime += Time.Delta;
        if (CurrentShowTime >= ShowTime) Hide();
    }

    private static void Cool(ref float left)
    {
        if (left > 0) left -= Time.Delta;
    }

    private void Wait(float threshold, ref float cooldown, float fullCooldown, EmotionType emotion)
    {
        if (emotionComp.RankTimer >= threshold) return;
        emotionComp.RankTimer += Time.Delta;
        if (emotionComp.RankTimer < threshold || cooldown > 0) return;
        ShowEmotion(emotion, false);
        cooldown = fullCooldown;
        emotionComp.RankTimer = 0;
    }

    private void StartShowEmotion()
    {
        emotionGfxComp.Node.IsOn = isShow = true;
        CurrentShowTime = 0;
    }

    public void Hide() => emotionGfxComp.Node.IsOn = isShow = false;
}

/*
 * Selects which counter LogReceiveRuby raises; From_Rewarded and From_Other have no case there, so
 * both land in ruby_from_other.
 */
namespace Game.Profile;

/// <summary>Where diamonds came from.</summary>
public enum RubyReceiveType
{
    From_LevelUp = 1,
    From_Rewarded = 2,
    From_Quest = 3,
    From_Online = 4,
    From_Login_Facebook = 5,
    From_First_Time = 6,
    From_Daily_Reward = 7,
    From_Video_Rewarded = 8,
    From_Challenge = 9,
    From_Other = 10,
}

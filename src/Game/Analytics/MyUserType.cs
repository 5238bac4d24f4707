namespace Game.Analytics;

/// <summary>What kind of player somebody is, in six characters.</summary>
public sealed class MyUserType
{
    public string login = "0";

    // How often each mode was played, up to nine.
    public string playSingleMode = "0";
    public string playOnlineBattle = "0";
    public string playChallenge = "0";

    /// <summary>The last two are set for everybody by now.</summary>
    public string GetStringType() => login + playSingleMode + playOnlineBattle + playChallenge + "11";
}

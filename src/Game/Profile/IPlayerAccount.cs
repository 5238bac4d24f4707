namespace Game.Profile;

/// <summary>What the profile asks of the player's account.</summary>
public interface IPlayerAccount
{
    bool IsLogin();

    void FBLogout();
}

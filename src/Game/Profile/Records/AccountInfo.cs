namespace Game.Profile;

/// <summary>A sign-in account that is linked to the profile.</summary>
public class AccountInfo
{
    public string type = "";
    public string facebook_id = "";
    public string account_id = "";
    public string name = "";
    public string email = "";
}

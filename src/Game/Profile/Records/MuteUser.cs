namespace Game.Profile;

/// <summary>The players whose chat stays silent, by user id or device id.</summary>
public class MuteUser
{
    public List<string> listUserIdMuted = [];

    public bool CheckUserMute(string user_id, string device_id) => listUserIdMuted.Contains(user_id) || listUserIdMuted.Contains(device_id);

    public void AddUserMute(string muteId)
    {
        if (!listUserIdMuted.Contains(muteId)) listUserIdMuted.Add(muteId);
        LogV2.Log("--add mute : " + muteId);
    }

    public void RemoveUserMute(string user_id, string device_id)
    {
        listUserIdMuted.Remove(user_id);
        listUserIdMuted.Remove(device_id);
    }
}

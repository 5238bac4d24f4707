namespace Game.Config;

/// <summary>The pictures of kid profiles.</summary>
public class ConfigKidModeAvatar() : GConfigDataTable<ConfigKidModeAvatarModel>("ConfigKidModeAvatars")
{
    public List<ConfigKidModeAvatarModel> GetAvatars() => [.. records.OrderBy(static avatar => avatar.position)];
}

namespace Game.Online;

/// <summary>Every avatar that seasons give.</summary>
public class ResultAllAvatarId : ResultData
{
    public List<string>? data;
}

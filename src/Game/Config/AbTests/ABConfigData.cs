using System.Text.Json.Serialization;

namespace Game.Config;

/// <summary>Settings of older tests, found by their id.</summary>
public class ABConfigData : IJsonOnDeserialized
{
    public List<ABModelData?> ab_data = [];
    public AB_VocalSongConfig? vocalSong;
    public AB_UpdateReviveScreen? reviveScreen;
    public AB_Rating? ratingFlow;

    public ABModelData? GetABData(string id) => ab_data.Find(block => block?.id == id);

    public void OnDeserialized() => ab_data.AddRange(new ABModelData?[] { vocalSong, reviveScreen, ratingFlow }.Where(static block => block != null));
}

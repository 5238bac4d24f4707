using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Marks on the lanes the scores of friends.</summary>
public partial class ProgessFriendPointInTile : Component
{
    public void OnInitFriendCtrl() { }
}

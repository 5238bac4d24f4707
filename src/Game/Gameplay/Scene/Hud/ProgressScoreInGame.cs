using System.Globalization;
using System.Numerics;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The banner with the next friend to pass.</summary>
public sealed partial class ProgressScoreInGame : Component
{
    private const float AvatarSize = 87;

    public SpriteRenderer? avatar;
    public WorldText? lbName, lbScore, lbTitle;

    /// <summary>Who is shown.</summary>
    public string currId = "";

    public void Init(string? id, string name, int score)
    {
        if (Node.IsDestroyed) return;
        currId = id ?? "";
        Node.IsOn = true;
        if (currId.Length == 0 || currId == PlayerDataService.Instance.GetPlayerData().facebook_id) name = Localization.Get("569");
        if (lbName != null) lbName.Text = name;
        if (lbScore != null) lbScore.Text = score.ToString(CultureInfo.InvariantCulture);
    }

    public void AddAvatar(Sprite? sprite)
    {
        if (sprite == null || avatar == null) return;
        avatar.Node.LocalScale = new Vector2(AvatarSize) / sprite.Bounds.Size;
        avatar.Sprite = sprite;
    }
}

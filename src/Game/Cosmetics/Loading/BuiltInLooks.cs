using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>The looks that need no bundle, so that a song can always begin.</summary>
internal static class BuiltInLooks
{
    public static Func<Node, Node>? Find(string path) => path switch
    {
        CosmeticController.ID_BG_DEFAULT => static parent => Templates.Create("Themes/DEFAULT", parent),
        CosmeticController.ID_MOOD_DEFAULT => static parent =>
        {
            var node = new Node("MoodChange", parent);
            MoodChangeController.Build(node, new MoodChangeFile(), null);
            return node;
        },
        _ => null,
    };
}

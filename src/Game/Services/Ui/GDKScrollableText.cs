using Stage.Nodes;
using Stage.Ui;

namespace Game.Services;

/// <summary>Shows a long text, such as a log, in pieces of a few lines, so that only what is read is laid out.</summary>
public sealed class GDKScrollableText : Component
{
    /// <summary>Lines in a piece.</summary>
    private const int OFFSET = 5;

    private readonly List<string> _chunks = [];

    public IReadOnlyList<string> Chunks => _chunks;

    public void Init(string text)
    {
        _chunks.Clear();
        _chunks.AddRange(text.ReplaceLineEndings("\n").Split('\n').Chunk(OFFSET).Select(lines => string.Join('\n', lines)));
        var view = Node.GetOrAdd<GDKScrollView>();
        view.SetUpdateFunc((index, item) =>
        {
            item.IsOn = true;
            item.GetBelow<Label>()!.Text = _chunks[index];
        });
        view.SetItemCountFunc(() => _chunks.Count);
        view.UpdateDataIncrementally();
    }
}

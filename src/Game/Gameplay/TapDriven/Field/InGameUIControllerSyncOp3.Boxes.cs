using Game.Config;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

// An event hides a few boxes in the song, one in each of the ways to the crowns.
public sealed partial class InGameUIControllerSyncOp3
{
    private const int MostBoxes = 3;

    /// <summary>The notes that get a box, by their number in the game.</summary>
    private readonly List<int> cacheIndexRandom = new(MostBoxes);
    private readonly List<NoteBonus> boxes = new(MostBoxes);

    public EventBoxInGameController? boxController;

    public void PlayAnimGetBoxEvent(System.Numerics.Vector3 place) => boxController?.PlayAnimation(place);

    public override void ProcessUpdate()
    {
        WaitForPressSilentTiles();
        base.ProcessUpdate();
        var bottom = GetBottomPosition().Y;
        foreach (var box in boxes)
            if (!box.IsDestroyed) box.FinishBelow(bottom);
    }

    protected override NoteBase? FindNote(System.Numerics.Vector3 world)
    {
        foreach (var box in boxes)
            if (!box.IsDestroyed && !box.isFinish && Reaches(box, world)) return box;
        return base.FindNote(world);
    }

    protected override void Placed(NoteBase note)
    {
        if (boxes.Count >= cacheIndexRandom.Count || note.globalIndex < cacheIndexRandom[boxes.Count]) return;
        var box = Templates.Create(nameof(NoteBonus), lineRoot).Get<NoteBonus>()!;
        box.Node.Name = "bonus";
        box.Setup(note.data!, default, note.coffLoop, note.tileIndex, note.indexColumn, false);
        box.noteFollow = note;
        box.Taken += taken => PlayAnimGetBoxEvent(taken.spriteRenderer.Node.Position);
        boxes.Add(box);
    }

    private void DrawBoxes()
    {
        cacheIndexRandom.Clear();
        if (ConfigManager.Instance.configsFrb is not { isActiveBoxEvent: true }) return;
        var stars = Data.pointToNextStar;
        foreach (var (from, to) in ((int, int)[])[(0, stars[3]), (stars[3], stars[4]), (stars[4], stars[5])])
            cacheIndexRandom.Add(Random.Shared.Next(from, Math.Max(from + 1, to)));
    }

    private void ForgetBoxes()
    {
        foreach (var box in boxes)
            if (!box.IsDestroyed) box.Node.Destroy();
        boxes.Clear();
    }
}

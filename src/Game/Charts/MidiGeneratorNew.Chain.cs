namespace Game.Charts;

// What a slide becomes where slides are switched off: a staircase of separate tiles.
public sealed partial class MidiGeneratorNew
{
    private void MakeChain(NoteData first)
    {
        var lanes = neighbours.ConvertAll(note => note.laneIndex);
        var chain = new List<NoteData>();
        var current = first;
        foreach (var next in neighbours.SkipLast(1))
        {
            var ticks = next.midiTimeOn - current.midiTimeOn;
            if (ticks < 0.8f * Context.TickPerTile)
            {
                Drop(next);
                continue;
            }
            Cut(current, ticks, next.timeAppear - current.timeAppear);
            chain.Add(current);
            current = next;
        }

        var last = neighbours[^1];
        var gap = last.midiTimeOn - current.midiTimeOn;
        if (Context.TickPerTile <= gap && Context.TickPerTile <= last.midiDuration)
        {
            Cut(current, gap, last.timeAppear - current.timeAppear);
            chain.Add(current);
            chain.Add(last);
        }
        else
        {
            Cut(current, last.midiTimeOn + last.midiDuration - current.midiTimeOn, last.timeAppear + last.realDuration - current.timeAppear);
            chain.Add(current);
            Drop(last);
        }

        LayLanes(chain, lanes);
        handled.UnionWith(chain);
    }

    /// <summary>Gives a note a new length: held when that is more than a tile, else tapped.</summary>
    private void Cut(NoteData note, int ticks, float duration)
    {
        var held = ticks > Context.TickPerTile;
        note.midiDuration = ticks;
        note.type = held ? NoteDataType.Multi : NoteDataType.Single;
        Hold(note, held ? duration : 0);
    }

    /// <summary>Lets the chain follow the lanes of the slide without standing on one lane twice in a row.</summary>
    private void LayLanes(List<NoteData> chain, List<int> lanes)
    {
        if (chain.Count >= 2) chain[^1].laneIndex = lanes[^1];

        if (chain.Count == 2 && chain[0].laneIndex == chain[1].laneIndex)
        {
            var (first, second) = (chain[0], chain[1]);
            first.midiDuration = second.midiTimeOn + second.midiDuration - first.midiTimeOn;
            first.type = NoteDataType.Multi;
            Hold(first, first.duration + second.duration);
            Drop(second);
            chain.RemoveAt(1);
        }

        var previous = chain[0].laneIndex;
        var end = chain[^1].laneIndex;
        for (var i = 1; i < chain.Count - 1; i++)
        {
            var lane = lanes[i - 1];
            // One direction for the whole search: turning round halfway could go on for ever.
            var step = lane < previous ? -1 : 1;
            while (lane == previous || lane == end) lane = Wrap(lane + step);
            chain[i].laneIndex = previous = lane;
        }
    }
}

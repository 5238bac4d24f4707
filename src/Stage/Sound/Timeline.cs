namespace Stage.Sound;

/// <summary>
/// Which moment of a clip each frame of the device plays, as straight pieces: a new piece begins where the voice is started,
/// paused, moved or changes its speed. The sound thread writes it, any thread may ask.
/// </summary>
internal sealed class Timeline
{
    private const int Kept = 32;
    private const double Tolerance = 20e-6;

    private readonly Piece[] pieces = new Piece[Kept];
    private int newest;

    /// <param name="Start">Frame of the device.</param>
    /// <param name="Seconds">Moment of the clip that it plays.</param>
    /// <param name="PerFrame">Seconds of the clip to each frame of the device; 0 while paused.</param>
    /// <param name="Jump">The voice's last jump by then.</param>
    public readonly record struct Piece(double Start, double Seconds, double PerFrame, int Jump)
    {
        public double At(double frame) => Seconds + (frame - Start) * PerFrame;
    }

    /// <summary>The voice's last jump, for the pieces that begin from now on.</summary>
    public int Jump { get; set; }

    /// <summary>Notes where the voice is; nothing changes while it runs on as expected.</summary>
    public void Follow(double frame, double seconds, double perFrame)
    {
        var last = pieces[newest % Kept];
        if (perFrame == last.PerFrame && Math.Abs(last.At(frame) - seconds) < Tolerance)
            return;
        Begin(frame, seconds, perFrame);
    }

    public void Begin(double frame, double seconds, double perFrame)
    {
        var next = newest + 1;
        pieces[next % Kept] = new Piece(frame, seconds, perFrame, Jump);
        Volatile.Write(ref newest, next);
    }

    /// <summary>The moment of the clip at a frame of the device. Before the first piece that is still known it stands still.</summary>
    /// <param name="piece">The number of the piece that it lies in.</param>
    /// <param name="jump">The voice's last jump by then.</param>
    public double At(double frame, out int piece, out int jump)
    {
        while (true)
        {
            var last = Volatile.Read(ref newest);
            // Half of them is read at most: the other half is the writer's to overwrite meanwhile.
            var first = Math.Max(0, last - Kept / 2);
            piece = last;
            while (piece > first && pieces[piece % Kept].Start > frame)
                piece--;
            var found = pieces[piece % Kept];
            Interlocked.MemoryBarrier();
            if (Volatile.Read(ref newest) - last >= Kept / 2)
                continue;
            jump = found.Jump;
            return found.At(Math.Max(frame, found.Start));
        }
    }
}

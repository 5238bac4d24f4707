namespace Stage.Sound;

/// <summary>The half of a voice that lives on the sound thread: follows the newest orders and mixes its sound in.</summary>
internal sealed class VoicePlayer(int deviceRate, Latest<VoiceOrders> ordered, Latest<VoiceReport> reported, Timeline timeline)
{
    /// <summary>Frames over which volume changes and cuts are eased, so that nothing clicks.</summary>
    private const int Ease = 256;

    private readonly float[] left = new float[Mixer.Block];
    private readonly float[] right = new float[Mixer.Block];
    private readonly float[] tailLeft = new float[Ease];
    private readonly float[] tailRight = new float[Ease];
    private int tail;

    private VoiceOrders orders;
    private int jump;
    private double position;
    private bool isRunning;
    private bool hasEnded = true;
    private bool isStretched;
    private int wait;
    private float gain;

    /// <summary>Set when someone wants to see the sound: the first channel of what plays, before its volume.</summary>
    public SampleRing? Listener;

    /// <summary>Its owner is gone: once the last of its sound has faded it can be taken out of the mixer.</summary>
    public volatile bool IsLeaving;

    public bool HasLeft { get; set; }

    /// <summary>Frames of the clip to each frame of the device.</summary>
    private double Advance => orders.Speed * (double)orders.Clip!.Rate / deviceRate;

    private double Tone
    {
        get
        {
            if (!isStretched)
                return Advance;
            var tone = Advance * orders.Group!.Pitch;
            // Speed times pitch is one but for rounding: then the clip's own samples will do.
            return Math.Abs(tone - 1) < 1e-6 ? 1 : tone;
        }
    }

    private float Volume => MixerGroup.Solo is { } solo && solo != orders.Group ? 0 : orders.Volume;

    private bool IsSounding => isRunning && !hasEnded && wait == 0 && orders.Clip != null;

    public void Mix(Span<float> toLeft, Span<float> toRight, long frame)
    {
        Obey(ordered.Read(), frame);
        MixTail(toLeft, toRight);
        if (!isRunning || hasEnded)
        {
            HasLeft = IsLeaving && tail == 0;
            return;
        }

        var silent = Math.Min(wait, toLeft.Length);
        wait -= silent;
        if (silent < toLeft.Length)
            Play(toLeft[silent..], toRight[silent..], frame + silent);
        Report();
    }

    private void Obey(in VoiceOrders next, long frame)
    {
        var stretch = next.Stretch != null && next.Group != null && next.Group.Pitch != 1;
        var jumps = next.Jump != jump;
        var changes = jumps || next.IsRunning != isRunning || stretch != isStretched;
        if (!changes)
        {
            orders = next;
            return;
        }

        // The old sound is eased out by itself, while the new one begins exactly where it should.
        if (IsSounding)
            KeepTail();
        orders = next;
        isRunning = next.IsRunning;
        isStretched = stretch;
        if (jumps)
        {
            timeline.Jump = jump = next.Jump;
            position = next.From;
            hasEnded = next.Clip == null;
            wait = (int)Math.Round(next.Delay * deviceRate);
        }

        if (orders.Clip == null || hasEnded)
        {
            if (jumps)
                timeline.Begin(frame, 0, 0);
            Report();
            return;
        }

        // The very beginning of a clip is its own attack and starts at once; anywhere else a cut would click.
        gain = position == 0 ? Volume : 0;
        if (isStretched && isRunning)
            orders.Stretch!.Start(orders.Clip, position, Advance, Tone, orders.IsLooping);
        var perFrame = isRunning ? Advance / orders.Clip.Rate : 0;
        timeline.Begin(frame, position / orders.Clip.Rate - wait * perFrame, perFrame);
        Report();
    }

    private void Play(Span<float> toLeft, Span<float> toRight, long frame)
    {
        var clip = orders.Clip!;
        var before = position;
        var perFrame = Advance / clip.Rate;
        timeline.Follow(frame, before / clip.Rate, perFrame);

        var fromLeft = left.AsSpan(0, toLeft.Length);
        var fromRight = right.AsSpan(0, toLeft.Length);
        Fetch(fromLeft, fromRight);
        Listener?.Add(fromLeft);

        var volume = Volume;
        var step = Math.Clamp(volume - gain, -1f / Ease, 1f / Ease);
        for (var i = 0; i < toLeft.Length; i++)
        {
            if (gain != volume)
                gain = Math.Abs(volume - gain) <= Math.Abs(step) ? volume : gain + step;
            toLeft[i] += fromLeft[i] * gain;
            toRight[i] += fromRight[i] * gain;
        }

        if (position < clip.Frames)
            return;
        if (orders.IsLooping && clip.Frames > 0)
        {
            var beyond = position % clip.Frames;
            position = beyond;
            timeline.Begin(frame + toLeft.Length - beyond / Advance, 0, perFrame);
        }
        else
        {
            if (isStretched)
                KeepTail();
            hasEnded = true;
        }
    }

    private void Fetch(Span<float> toLeft, Span<float> toRight)
    {
        if (isStretched)
        {
            var stretch = orders.Stretch!;
            var before = stretch.Position;
            stretch.Read(orders.Clip!, Advance, Tone, orders.IsLooping, toLeft, toRight);
            position += stretch.Position - before;
        }
        else
        {
            Resampler.Read(orders.Clip!, position, Advance, orders.IsLooping, toLeft, toRight);
            position += Advance * toLeft.Length;
        }
    }

    /// <summary>Takes the next few frames out in advance, fading, to be mixed in whatever follows.</summary>
    private void KeepTail()
    {
        var stays = position;
        Span<float> nextLeft = stackalloc float[Ease];
        Span<float> nextRight = stackalloc float[Ease];
        Fetch(nextLeft, nextRight);
        position = stays;
        var heard = Ease - tail;
        for (var i = 0; i < Ease; i++)
        {
            // What is left of an earlier tail sounds on beneath the new one.
            var isLeft = heard + i < Ease;
            var fade = gain * (Ease - i) / Ease;
            tailLeft[i] = (isLeft ? tailLeft[heard + i] : 0) + nextLeft[i] * fade;
            tailRight[i] = (isLeft ? tailRight[heard + i] : 0) + nextRight[i] * fade;
        }

        tail = Ease;
    }

    private void MixTail(Span<float> toLeft, Span<float> toRight)
    {
        var count = Math.Min(tail, toLeft.Length);
        var start = Ease - tail;
        for (var i = 0; i < count; i++)
        {
            toLeft[i] += tailLeft[start + i];
            toRight[i] += tailRight[start + i];
        }

        tail -= count;
    }

    private void Report() => reported.Write(new VoiceReport { Jump = jump, Position = position, HasEnded = hasEnded });
}

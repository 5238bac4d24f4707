namespace Stage.Sound;

/// <summary>What the main thread wants of a voice: always the whole wish, so that only the newest counts.</summary>
internal struct VoiceOrders
{
    public Clip? Clip;
    public bool IsRunning;
    public bool IsLooping;
    public float Volume;
    public float Speed;
    public MixerGroup? Group;
    public TimeStretch? Stretch;

    /// <summary>Counts the jumps: a new number moves the voice to <see cref="From"/>, after <see cref="Delay"/> seconds.</summary>
    public int Jump;
    public int From;
    public double Delay;
}

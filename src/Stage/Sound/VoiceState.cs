namespace Stage.Sound;

public enum VoiceState
{
    Stopped,
    Playing,
    Paused,
}

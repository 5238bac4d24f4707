namespace Game.Config;

/// <summary>Waits before a failed advertisement is asked for again, in seconds.</summary>
public class ConfigAdsPhase1
{
    public float ironsrcRetryDelay = 1;
    public float oguryRetryDelay = 30;
}

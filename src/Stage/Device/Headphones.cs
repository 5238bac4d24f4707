namespace Stage.Device;

/// <summary>Whether headphones are plugged in. A desktop does not tell them from speakers, so the answer is no.</summary>
public static class Headphones
{
    public static bool ArePlugged => false;
}

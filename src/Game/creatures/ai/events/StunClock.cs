/// <summary>For minds that keep a stun as a flag and a time.</summary>
internal static class StunClock
{
    /// <summary>Counts a running stun down; true in the frame in which it ends.</summary>
    public static bool Ends(ref bool isOn, ref float timeLeft)
    {
        if (!isOn || (timeLeft -= Clock.Delta) > 0) return false;
        isOn = false;
        return true;
    }
}

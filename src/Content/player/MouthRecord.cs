namespace SharkTide.Content.player;

/// <summary>One record of "data/economy/mouths.json".</summary>
public sealed class MouthRecord
{
    public SharkType shark;
    public float reach;

    /// <summary>None for a shark with the usual mouth.</summary>
    public static MouthRecord? Of(SharkType shark) => DataFile.Records<MouthRecord>("economy/mouths.json").Find(mouth => mouth.shark == shark);
}

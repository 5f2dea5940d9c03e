/// <summary>The pool of sources for sounds that have no source of their own.</summary>
public sealed class AudioSlots
{
    public const int MAX_AUDIO_SLOTS = 32;

    private static AudioSlots? instance;

    /// <summary>
    /// Holds busy and free slots alike, so its length is what the limit is checked against.
    /// </summary>
    private List<AudioSlot> mAudioSlots = [];
    private readonly Stack<AudioSlot> mStack = new();
    private Thing? mAudioSlotsGO;

    public static AudioSlots Instance => instance ??= new AudioSlots();

    public sealed class AudioSlot
    {
        public required SoundSource audio;
        public required Thing gameObject;
        public bool wasDestroyed;
        internal bool IsFree;
        /// <summary>
        /// Infinity means that no time is set, and FreeDueSlots passes the slot over. SoundPlayer
        /// adds half a second to the clip: 2 seconds started at 10 are due at 12.5.
        /// </summary>
        internal double FreeAt = double.PositiveInfinity;
    }

    public int BusyCount => mAudioSlots.Count - mStack.Count;

    /// <summary>A free slot, or null when all are busy.</summary>
    public AudioSlot? GetAudioSlot(string soundName)
    {
        if (!mStack.TryPop(out var slot))
        {
            if (mAudioSlots.Count >= MAX_AUDIO_SLOTS) return null;
            slot = MakeSlot();
        }
        slot.IsFree = false;
        // A reused slot may still carry a time that has passed; FreeDueSlots would then take it
        // back in the middle of the new sound.
        slot.FreeAt = double.PositiveInfinity;
        slot.gameObject.On = true;
        return slot;
    }

    public void FreeAudioSlot(AudioSlot slot)
    {
        // Pushed twice, one slot would go out to two sounds at once.
        if (slot.IsFree || slot.wasDestroyed) return;
        slot.IsFree = true;
        mStack.Push(slot);
        slot.gameObject.On = false;
    }

    /// <summary>Real seconds: the sounds of a pause menu must not use up all slots while game time stands still.</summary>
    public void FreeAudioSlotAfterSeconds(AudioSlot slot, float seconds) => slot.FreeAt = Clock.RealNow + seconds;

    public void ResetAllSLots()
    {
        try
        {
            var old = mAudioSlots;
            mAudioSlots = [];
            mStack.Clear();
            foreach (var slot in old)
            {
                // Whoever still holds the slot may free it later; the mark keeps it out of the
                // emptied stack.
                slot.wasDestroyed = true;
                slot.gameObject.Remove();
            }
        }
        catch (Exception e) { Log.Error("ResetAllSLots Exception: " + e.Message); }
    }

    internal void FreeDueSlots()
    {
        // FreeAudioSlot changes the stack and the slot, not this list, so the loop may call it.
        foreach (var slot in mAudioSlots) if (!slot.IsFree && slot.FreeAt <= Clock.RealNow) FreeAudioSlot(slot);
    }

    private AudioSlot MakeSlot()
    {
        // Made on first use, and again when the old parent has been removed.
        if (!mAudioSlotsGO.Alive())
        {
            mAudioSlotsGO = new Thing("AudioSlots");
            mAudioSlotsGO.Keep();
        }
        var thing = new Thing("AudioSlot", mAudioSlotsGO);
        var source = thing.Add<SoundSource>();
        source.IsFlat = true;
        source.MaxDistance = 51;
        var slot = new AudioSlot { audio = source, gameObject = thing };
        mAudioSlots.Add(slot);
        return slot;
    }
}

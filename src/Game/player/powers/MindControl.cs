/*
 * Holds creatures from the moment they enter the radar until they leave it or the rush ends.
 * ActivateLure switches the hold on and off; while it is on, Frame first lets out those who have
 * gone, then finds newcomers through physics and passes them to Take. A plain shark stuns its
 * captives and frees them at the rim. The evolved one lures them, and those who slip out go on to
 * its mouth as followers until ReleaseAll.
 */
using ZELK.MissionSystem;

/// <summary>In a gold rush a radar takes hold of all that comes into it: it stands still, or, for the evolved form, swims to the shark.</summary>
public sealed class MindControl : Component
{
    /// <summary>
    /// Seconds of stun, long enough to outlast a hold; Release ends it early.
    /// </summary>
    private const float UntilReleased = 1000, ChanceOfWords = 0.05f;

    [Stored] public StateAnimator m_mindControlAnim = null!;

    /// <summary>The mark on those who are held.</summary>
    [Stored] public Thing m_effectPrefab = null!;

    /// <summary>The middle of the radar, and a point on its rim.</summary>
    [Stored] public Thing m_radarCenter = null!, m_radarRange = null!;

    /// <summary>
    /// Goes in step with the markers below: Take adds to both, Drop removes from both. The list
    /// gives an order to walk backwards, the dictionary a quick test of who is held.
    /// </summary>
    private readonly List<Edible> m_mindControlEdibles = [];
    private readonly Dictionary<Edible, Thing> m_mindControlEffects = [];
    private readonly List<Collider> inRadar = [];

    /// <summary>Those who have left the radar, and still follow the shark.</summary>
    private readonly List<Edible> followers = [];
    private ZELK.Player m_player = null!;
    private SoundSource? m_mindControlSource;
    private float m_radarRadius;
    private bool m_isActive;

    protected override void Wake()
    {
        // A shark with fewer than five sources gets null here instead of an index out of range.
        var voices = Thing.GetAll<SoundSource>();
        (m_player, m_mindControlSource) = (Get<ZELK.Player>()!, voices.Count > Powers.ToolVoice ? voices[Powers.ToolVoice] : null);
    }

    /// <summary>
    /// Measured once, so the rim must stand in its place by the first frame.
    /// </summary>
    protected override void FirstFrame() => m_radarRadius = Vector3.Distance(m_radarCenter.Position, m_radarRange.Position);

    protected override void Removed()
    {
        m_mindControlEdibles.Clear();
        m_mindControlEffects.Clear();
    }

    public void ActivateLure(bool value)
    {
        m_isActive = value;
        m_mindControlAnim.Fire(value ? Powers.Restart : Powers.Finished);
        if (value) App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_mindControl, m_mindControlSource);
        else ReleaseAll();
    }

    private void ReleaseAll()
    {
        App.soundPlayer.StopSoundEffect(m_mindControlSource);
        // Followers are no longer among the held, so they need a release of their own.
        followers.ForEach(Release);
        followers.Clear();
        // Backwards, because Drop removes at the index.
        for (var i = m_mindControlEdibles.Count - 1; i >= 0; i--) Release(Drop(i));
    }

    /// <summary>
    /// The gone, the dying and those stunned by a vortex are left alone, so a release does not
    /// disturb what has hold of them now.
    /// </summary>
    private static bool HasItsWill(Edible edible) => edible.Alive() && !edible.isDying && !edible.IsVortexStunned;

    private void Release(Edible edible)
    {
        if (!HasItsWill(edible)) return;
        edible.OnStunHitStars(0);
        if (m_player.IsAbysvaderEdulved) edible.OnLured(null, false);
    }

    private Edible Drop(int i)
    {
        var edible = m_mindControlEdibles[i];
        m_mindControlEdibles.RemoveAt(i);
        // The marker is a child of the creature and may have gone with it, hence the test before
        // removal.
        if (m_mindControlEffects.Remove(edible, out var marker) && marker.Alive()) marker.RemoveNow();
        return edible;
    }

    protected override void Frame()
    {
        // Comes before the search, so whoever has left is free to be taken again in this same
        // frame.
        for (var i = m_mindControlEdibles.Count - 1; i >= 0; i--) if (!IsInside(m_mindControlEdibles[i])) LetOut(Drop(i));
        Powers.FaceCamera(m_mindControlAnim.Thing);
        if (!m_isActive) return;
        Physics.Overlap(m_radarCenter.Position, m_radarRadius, inRadar, GameLogic.layerBitsEdible);
        foreach (var collider in inRadar)
        {
            // One creature may have several colliders; the first to be taken puts it in the
            // dictionary, and the rest are passed over.
            if (collider.Thing.GetAbove<Edible>() is not { } edible || m_mindControlEffects.ContainsKey(edible)) continue;
            // One that only touches the rim would be taken, counted and let out again in every frame.
            if (IsInside(edible) && edible.CanBeMindControlled()) Take(edible);
        }
        foreach (var marker in m_mindControlEffects.Values) if (marker.Alive()) Powers.FaceCamera(marker);
    }

    /// <summary>
    /// Squares are compared to spare a root: with a radius of 5, a distance of 4 gives 16 &lt;= 25
    /// and is inside.
    /// </summary>
    private bool IsInside(Edible edible) =>
        edible.Alive() && Vector3.DistanceSquared(edible.Thing.Position, m_radarCenter.Position) <= m_radarRadius * m_radarRadius;

    private void LetOut(Edible edible)
    {
        if (!m_player.IsAbysvaderEdulved) Release(edible);
        else if (HasItsWill(edible))
        {
            // The lure moves from the shark's root to its mouth.
            edible.OnLured(m_player.mouthPoint, true);
            // A creature can come in and slip out more than once, but is listed once.
            if (!followers.Contains(edible)) followers.Add(edible);
        }
    }

    private void Take(Edible edible)
    {
        if (m_player.IsAbysvaderEdulved) edible.OnLured(Thing, true); else edible.OnStunHitStars(UntilReleased);
        MissionEventManager.Instance.EventFired(new MindControlEvent());
        var marker = Templates.Make(m_effectPrefab, edible.Thing.Position, Quaternion.Identity);
        marker.Parent = edible.Thing;
        m_mindControlEdibles.Add(edible);
        m_mindControlEffects.Add(edible, marker);
        if (Dice.Chance(ChanceOfWords)) Powers.SayAt(edible.Thing.Position, "IG_TEXTPULSE_VUDIVUZED_MINDCONTROL");
    }
}

/// <summary>Spikes that come out from time to time. While they are out, the bite of a large enemy only throws it back.</summary>
public sealed class SpikeMail : Component
{
    public readonly record struct SpikeColorByShark(SharkType sharkType, Colour skincolor);

    private const float SecondsOfJolt = 0.5f;

    [Stored] public SpikeColorByShark[] m_spikeColors = [];
    [Stored] public float m_maxActiveTime = 5, m_maxCoolDownTime = 7;

    /// <summary>
    /// False at the start, so a worn mail first waits out the cool-down before its spikes show.
    /// </summary>
    private bool m_using;
    private float m_usingScale = 1, m_currentTime;
    private ZELK.Player? m_player;

    protected override void FirstFrame()
    {
        m_player = AttachPointController.Wearer;
        // With no living wearer the mail is on display: the shark of the menu above it decides,
        // and reef stands in when there is none.
        var shark = m_player.Alive() ? m_player.SharkType : Thing.GetAbove<Menu_Shark>()?.m_sharkType ?? SharkType.reef;
        m_usingScale = Get<Accessory>()?.GetTransformData(shark)?.m_scale ?? 1;
        // A scale of 0 hides the spikes of a worn mail until the first switch in Frame; on display
        // they keep their full size, as Frame returns early there.
        Thing.LocalScale = new Vector3(m_player.Alive() ? 0 : m_usingScale);
        var colour = GetMailColor(shark);
        foreach (var view in Thing.GetAllBelow<View>()) view.OwnMaterial.Set("_Color", colour);
    }

    /// <summary>That of the worn skin, else that of the shark.</summary>
    public Colour GetMailColor(SharkType sharkType)
    {
        var worn = Thing.GetAbove<AttachPointController>()?.Thing.GetAllBelow<Accessory>(withInactive: true) ?? [];
        if (worn.Find(static item => item.m_attachType == Accessory.AttachType.skin) is { } skin) return skin.m_skinColor;
        foreach (var entry in m_spikeColors) if (entry.sharkType == sharkType) return entry.skincolor;
        return new Colour(0.5f, 0.5f, 0.5f);
    }

    protected override void Frame()
    {
        if (!m_player.Alive()) return;
        m_currentTime += Clock.Delta;
        // One timer serves both phases, counted anew from 0 at each switch: with the defaults, 7
        // seconds hidden, then 5 seconds out.
        if (m_currentTime < (m_using ? m_maxActiveTime : m_maxCoolDownTime)) return;
        (m_using, m_currentTime) = (!m_using, 0);
        Thing.LocalScale = new Vector3(m_using ? m_usingScale : 0);
    }

    /// <summary>True when the spikes stopped the attack.</summary>
    public bool UseMail(Thing attacker)
    {
        if (!m_using) return false;
        // The jolt is the attacker's own velocity reversed, so a faster one is thrown back harder;
        // without a Body it is zero. An attacker without MovementControl gets no jolt, yet its
        // attack still counts as stopped.
        if (attacker.Get<MovementControl>() is { } mover) mover.ApplyJolt(-(attacker.Get<Body>()?.Velocity ?? default), SecondsOfJolt);
        return true;
    }
}

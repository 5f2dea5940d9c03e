/*
 * Turns sharp changes of heading into a strength from 0 to 1.5, which decays whenever the shark is
 * slow or swims straight.
 */
namespace ZELK;

/// <summary>Grows while the player throws the shark about: what hangs on it lets go.</summary>
internal sealed class Struggle(Player shark)
{
    private const float Most = 1.5f;

    private float m_struggleFactor, m_lastStruggleAngle;

    public float Strength => m_struggleFactor;

    public void Update(float speed, float heading)
    {
        var sharks = App.sharkStats;
        if (!sharks.Alive()) return;
        var turn = Util.FixAnglePlusMinusDegrees(heading - m_lastStruggleAngle);
        // Kept even when the shark is too slow to struggle, so slow turns don't add up to one big
        // turn later.
        m_lastStruggleAngle = heading;
        if (speed > 0.1f && MathF.Abs(turn) > sharks.struggleMinAngle)
        {
            m_struggleFactor = MathF.Min(m_struggleFactor + sharks.struggleAddAmount * (shark.isBoosting ? 2 : 1), Most);
        }
        else m_struggleFactor = MathF.Max(m_struggleFactor - sharks.struggleDecayRate * Clock.Delta, 0);
    }
}

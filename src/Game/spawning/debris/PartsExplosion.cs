/// <summary>A handful of loose parts that drift apart and fade together.</summary>
public sealed class PartsExplosion : Component
{
    private const float Life = 2, Fade = 1, Speed = 4, Spin = 14;

    [Stored] public Thing[] m_parts = [];

    /// <summary>The maximum itself is never made.</summary>
    [Stored] public int m_minNumParts = 10, m_maxNumParts = 30;

    protected override void FirstFrame()
    {
        var group = new AutoDeleter.SharedData(Life, Fade);
        Thing.GetOrAdd<AutoDeleter>().Initialize(group);
        if (m_parts.Length == 0) return;
        for (var left = Dice.Int(m_minNumParts, m_maxNumParts); left > 0; left--)
        {
            var part = Templates.Make(Dice.Pick(m_parts), Thing.Position, Quaternion.Identity);
            var body = part.GetOrAdd<Body>();
            body.Velocity = new Vector3(Util.RandRange(-Speed, Speed), Util.RandRange(-Speed, Speed), 0);
            // Parts that all point the same way look like a swarm of something.
            body.AngularVelocity = new Vector3(Util.RandRange(-Spin, Spin), Util.RandRange(-Spin, Spin), Util.RandRange(-Spin, Spin));
            part.GetOrAdd<AutoDeleter>().Initialize(group);
        }
    }
}

/// <summary>The football's twin, which only bounces and pays nothing.</summary>
public class Football_Evil : FloatingBall
{
    private const float GhostTime = 1, Spite = 50;

    protected override void Wake()
    {
        base.Wake();
        m_collider.On = false;
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        StartRoutine(BecomeSolid());
    }

    private IEnumerator BecomeSolid()
    {
        yield return Wait.Seconds(GhostTime);
        // Free before that, it would fall into the land it lies on.
        (m_collider.On, m_rigidbody.Kinematic) = (true, false);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (IsShark(contact)) SoundIfHitHard(Sfx.sfx_CageImpactHard);
        else m_rigidbody.AddForce(Vector3.Transform((contact.Other.Position - Thing.Position).Unit() * Spite, Thing.Rotation));
    }
}

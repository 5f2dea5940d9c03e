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
        m_rigidbody.Kinematic = false;
        StartRoutine(BecomeSolid());
    }

    private IEnumerator BecomeSolid()
    {
        yield return Wait.Seconds(GhostTime);
        m_collider.On = true;
    }

    protected override void ContactBegan(Contact contact)
    {
        if (IsShark(contact)) SoundIfHitHard(SoundPlayer.SoundEffect.sfx_CageImpactHard);
        else m_rigidbody.AddForce(Vector3.Transform((contact.Other.Position - Thing.Position).Unit() * Spite, Thing.Rotation));
    }
}

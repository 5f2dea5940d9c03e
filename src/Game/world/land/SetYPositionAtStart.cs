/// <summary>Puts its object at a fixed height, a frame after whoever made it has placed it.</summary>
public sealed class SetYPositionAtStart : Component
{
    [Stored] public float m_Yposition;

    protected override void FirstFrame() => StartRoutine(Settle());

    private IEnumerator Settle()
    {
        yield return null;
        Thing.Teleport(Thing.Position.WithY(m_Yposition));
    }
}

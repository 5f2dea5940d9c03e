/// <summary>Sets its body tumbling whenever it comes on.</summary>
public sealed class SetRandomAngularVelocity : Component
{
    [Stored] public float PowerMin = 0.01f;
    [Stored] public float PowerMax = 0.1f;

    protected override void SwitchedOn()
    {
        // Not brought to length 1: it can reach about 1.73, so a PowerMax of 0.1 allows a spin of
        // about 0.17.
        var turn = new Vector3(Dice.Between(-1, 1), Dice.Between(-1, 1), Dice.Between(-1, 1));
        Get<Body>()!.AngularVelocity = turn * Dice.Between(PowerMin, PowerMax);
    }
}

/// <summary>Lies in any direction whenever it comes on.</summary>
public sealed class SetRandomRotation : Component
{
    protected override void SwitchedOn()
    {
        // A random axis with a random angle would favour small turns; this treats all directions alike.
        var (a, b) = (Dice.Between(0, MathF.Tau), Dice.Between(0, MathF.Tau));
        var share = Dice.Value;
        var (low, high) = (MathF.Sqrt(1 - share), MathF.Sqrt(share));
        Thing.Rotation = new Quaternion(low * MathF.Sin(a), low * MathF.Cos(a), high * MathF.Sin(b), high * MathF.Cos(b));
    }
}

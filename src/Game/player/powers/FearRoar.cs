/// <summary>A roar that frightens fish. It is silent so far.</summary>
public sealed class FearRoar : Component
{
    public bool isEnabled { get; private set; }
    public void Roar(bool frontal) { }
}

/// <summary>Whenever its object is shown, its clip and its particles begin anew.</summary>
public sealed class Entrance : Component
{
    public const string Clip = "enter";

    private readonly List<ParticleView> particles = [];

    protected override void SwitchedOn()
    {
        Get<ClipPlayer>()?.Play(Clip, fromStart: true);
        Thing.GetAllBelow(particles, withInactive: true);
        foreach (var view in particles)
        {
            view.Clear();
            view.Play();
        }
    }
}

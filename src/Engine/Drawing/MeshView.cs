namespace SharkTide.Engine;

/// <summary>How a body bends while it swims: a wave from nose to tail along the first coordinate of its mesh.</summary>
/// <param name="Amplitude">How far the tail swings, in the mesh's own units.</param>
/// <param name="Frequency">Radians a second.</param>
/// <param name="Phase">Where in the wave it begins; different ones keep a shoal from beating in step.</param>
/// <param name="Length">Length of the body.</param>
public record struct Swim(float Amplitude, float Frequency, float Phase = 0, float Length = 1);

/// <summary>Shows a mesh. Many views of one mesh with like materials are drawn in one go.</summary>
public class MeshView : View
{
    [Stored] public Mesh? Mesh;
    [Stored] private Swim swim;

    /// <summary>Bends the body without bones. A new frequency goes on from where the tail is.</summary>
    public Swim Swim
    {
        get => swim;
        set
        {
            if (value.Frequency != swim.Frequency && swim.Frequency != 0 && value.Phase == swim.Phase)
            {
                value.Phase = (float)((swim.Phase + (swim.Frequency - value.Frequency) * Clock.Now) % Math.Tau);
            }
            swim = value;
        }
    }

    public override Bounds Bounds => Mesh == null
        ? new Bounds(Thing.Position, Thing.Position) : BoxOf(Thing.ToWorld, Mesh.Low, Mesh.High);

    internal override void Collect(Eye eye, DrawList list)
    {
        if (Mesh == null) return;
        var looks = Shown;
        var pose = PoseAt(eye.Between);
        var mesh = eye.Suited(Mesh, pose);
        var wave = new Vector4(swim.Amplitude, (float)((swim.Phase + swim.Frequency * eye.Time) % Math.Tau), swim.Length, 0);
        var parts = Math.Max(mesh.Parts.Length + 1, looks.Length);
        for (var i = 0; i < parts && looks.Length > 0; i++)
        {
            list.Add(mesh, Math.Min(i, mesh.Parts.Length), looks[Math.Min(i, looks.Length - 1)], pose, wave, -1);
        }
    }
}

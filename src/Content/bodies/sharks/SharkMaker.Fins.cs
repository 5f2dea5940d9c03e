/*
 * Grows the fins on the shared mesh, after the skin and mouth are made. Each method sets
 * Mesh.Place to carry a fin from its own frame to the body, then hands Mesh.Fin a shape, a step
 * count, a colour and, except for the small fins, a bone pull. A size of zero or less in the look
 * leaves that fin out.
 */
namespace SharkTide.Content.bodies.sharks;

/// <summary>Fins and tail.</summary>
public sealed partial class SharkMaker
{
    /// <summary>The end of the tail fin, before scaling.</summary>
    private static float TailEnd(SharkLook look) => -2.02f - 0.78f * look.TailUp;

    private int FinSteps => Look.Detail switch { 2 => 8, 1 => 5, _ => 2 };

    /// <summary>
    /// PlaceBones puts the pectoral bones here too, so fin and pivot move together. The factors
    /// draw the point inward from the skin, to 80 percent of its sideways distance.
    /// </summary>
    private Vector3 FinRoot(int side) => Shape.Point(0.30f, 126 * Maths.ToRadians, side) * new Vector3(1, 0.92f, 0.80f);

    /// <summary>
    /// The power holds the tip colour back: halfway out, 0.5 to the 2.2 gives only about 22 percent
    /// of it.
    /// </summary>
    private Colour FinColour(float t) =>
        Colour.Lerp(Colour.Lerp(Look.Spine, Look.Back, 0.35f), Look.FinTips, MathF.Pow(t, 2.2f)).WithAlpha(Look.Gloss * 0.8f);

    private void Fins()
    {
        Mesh.Region = FinsAndPattern;
        DorsalFin();
        PectoralFins();
        SmallFins();
        TailFin();
        // Place outlasts a fin, so without this the gills and extras drawn next would land at the
        // tail.
        Mesh.Place = Matrix4x4.Identity;
    }

    private void DorsalFin()
    {
        if (Look.Dorsal <= 0) return;
        // Sinks the root 0.12 below the back line, so that no gap shows along the curved back.
        Mesh.Place = Matrix4x4.CreateTranslation(0.46f, Shape.Point(0.1f, 0, 1).Y - 0.12f, 0);
        Mesh.Fin(new FinShape(0.88f, 0.84f * Look.Dorsal, 0.62f * Look.DorsalSweep, 0.16f, 0.062f) { Bow = 1.35f, Hollow = 1.7f },
            FinSteps, FinColour,
            t => Pull.One(SharkBones.Chest).With(SharkBones.Dorsal, t));
    }

    private void PectoralFins()
    {
        if (Look.Pectoral <= 0) return;
        foreach (var side in new[] { -1, 1 })
        {
            var bone = side < 0 ? SharkBones.FinNear : SharkBones.FinFar;
            // Spread outward and down, the flat side nearly level.
            Mesh.Place = Matrix4x4.CreateScale(1, 1, side) * Matrix4x4.CreateRotationX(side * 122 * Maths.ToRadians)
                * Matrix4x4.CreateRotationZ(-0.08f)
                    * Matrix4x4.CreateTranslation(FinRoot(side) + new Vector3(0.22f, 0.06f, -side * 0.05f));
            // The root already follows the fin bone by a quarter, and the weight reaches 1 halfway
            // out.
            Mesh.Fin(new FinShape(0.52f, 1.06f * Look.Pectoral, 0.64f, 0.2f, 0.058f) { Bow = 1.5f, Hollow = 1.5f }, FinSteps, FinColour,
                t => Spine(0.3f).With(bone, 0.25f + t * 1.5f));
        }
    }

    private void SmallFins()
    {
        if (Look.SmallFins <= 0) return;
        var steps = Math.Max(2, FinSteps / 2);
        var k = Look.SmallFins;
        Mesh.Place = Matrix4x4.CreateTranslation(-1.12f, Shape.Point(-1.25f, 0, 1).Y - 0.05f, 0);
        Mesh.Fin(new FinShape(0.28f, 0.23f * k, 0.24f, 0.2f, 0.025f), steps, FinColour);
        // The mirroring in y must precede the translation, or the height would be flipped too.
        Mesh.Place = Matrix4x4.CreateScale(1, -1, 1)
            * Matrix4x4.CreateTranslation(-1.22f, Shape.Point(-1.35f, MathF.PI, 1).Y + 0.03f, 0);
        Mesh.Fin(new FinShape(0.26f, 0.19f * k, 0.24f, 0.2f, 0.025f), steps, FinColour);
        foreach (var side in new[] { -1, 1 })
        {
            Mesh.Place = Matrix4x4.CreateScale(1, 1, side) * Matrix4x4.CreateRotationX(side * 140 * Maths.ToRadians)
                * Matrix4x4.CreateTranslation(Shape.Point(-0.72f, 140 * Maths.ToRadians, side) + new Vector3(0.1f, 0.02f, 0));
            Mesh.Fin(new FinShape(0.30f, 0.30f * k, 0.26f, 0.2f, 0.025f), steps, FinColour);
        }
    }

    private void TailFin()
    {
        // The tip bone's weight crosses 0 near t = 0.08 and reaches 1 near t = 0.92.
        static Pull Tail(float t) => Pull.One(SharkBones.Tail).With(SharkBones.TailTip, t * 1.2f - 0.1f);
        Mesh.Place = Matrix4x4.CreateTranslation(-1.74f, -0.04f, 0);
        // TailEnd derives the body's rear end from TailUp as well, and Finish scales by it; change
        // the two together.
        if (Look.TailUp > 0) Mesh.Fin(new FinShape(0.46f, 1.06f * Look.TailUp, 0.92f * Look.TailUp, 0.24f, 0.045f)
        {
            Bow = 1.15f,
            Hollow = 1.6f
        },
            FinSteps, FinColour, Tail);
        // The lower lobe starts 0.12 above the upper one's root, so the two overlap.
        Mesh.Place = Matrix4x4.CreateScale(1, -1, 1) * Matrix4x4.CreateTranslation(-1.74f, 0.08f, 0);
        if (Look.TailDown > 0) Mesh.Fin(new FinShape(0.46f, 0.74f * Look.TailDown, 0.52f * Look.TailDown, 0.24f, 0.045f)
        { Bow = 1.2f, Hollow = 1.6f },
            FinSteps, FinColour, Tail);
    }
}

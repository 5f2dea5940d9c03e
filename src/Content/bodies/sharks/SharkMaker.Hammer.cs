namespace SharkTide.Content.bodies.sharks;

/// <summary>The wing that a hammerhead carries before its head, with the eyes at its ends.</summary>
public sealed partial class SharkMaker
{
    private void HammerHead()
    {
        var half = Look.Hammer;
        var across = Look.Detail == 2 ? 14 : 8;
        (float along, float up)[] ring = [(0, 0), (0.12f, 0.75f), (0.42f, 1), (0.75f, 0.7f), (1, 0), (0.75f, -0.6f),
            (0.42f, -0.8f), (0.12f, -0.6f), (0, 0)];
        Vector3 At(float t, int c)
        {
            // t from -1 to 1 over the wing; the front edge is scalloped and bends back.
            var end = MathF.Abs(t);
            var rounding = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(end, 8)));
            var front = 2.0f - 0.26f * end * end + 0.02f * MathF.Cos(t * 9);
            var chord = Maths.LerpFree(0.62f, 0.40f, end) * Maths.LerpFree(0.5f, 1, rounding);
            var thick = Maths.LerpFree(0.155f, 0.105f, end) * rounding;
            return new Vector3(front - ring[c].along * chord - (1 - rounding) * 0.1f, 0.115f + ring[c].up * thick, t * half);
        }
        var wing = Mesh.NewSurface();
        // Upper half in the colour of the back, lower half in that of the belly.
        for (var lower = 0; lower < 2; lower++)
        {
            Mesh.ContinueSurface(wing);
            Mesh.Region = lower == 0 ? Back : Belly;
            Mesh.Sheet(across + 1, 5, (r, c) =>
            {
                var t = MathF.Sin((1 - r / (float)across * 2) * MathF.PI / 2 * 0.999f);
                var colour = lower == 1 ? Look.Belly.WithAlpha(Look.Gloss * 0.6f)
                    : Colour.Lerp(Look.Back, Look.Spine, 0.7f * Contour.Bump(c, 2, 2.5f)).WithAlpha(Look.Gloss);
                return (At(t, c + lower * 4), colour, Pull.One(SharkBones.Neck));
            });
        }
    }
}

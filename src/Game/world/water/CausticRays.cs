/// <summary>A field of slanted strips of light, strewn over a box once and never moved.</summary>
public sealed class CausticRays : Component
{
    /// <summary>
    /// The slant is in radians, so about 17 degrees; Build turns each strip by it about the z axis.
    /// </summary>
    private const float Slant = 0.3f;

    [Stored] public int _RayCount;
    [Stored] public float _LowerWorldX, _UpperWorldX, _LowerWorldY, _UpperWorldY, _LowerWorldZ, _UpperWorldZ;

    /// <summary>Half the size of a strip, and how much larger it may be.</summary>
    [Stored] public float _SizeX = 1, _SizeY = 1, _SizeXJitter, _SizeYJitter;

    [Stored] public float _BaseAlpha = 1, _Angle;

    protected override void FirstFrame()
    {
        if (Get<MeshView>() is not { } view) return;
        view.Mesh = Build();
    }

    private Mesh Build()
    {
        var maker = new MeshMaker();
        ReadOnlySpan<Vector2> sides = [new(1, 1), new(-1, 1), new(-1, -1), new(1, -1)], coordinates =
            [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY];
        var (sin, cos) = MathF.SinCos(Slant);
        for (var k = 0; k < _RayCount; k++)
        {
            var centre = new Vector3(Dice.Between(_LowerWorldX, _UpperWorldX), Dice.Between(_LowerWorldY, _UpperWorldY),
                Dice.Between(_LowerWorldZ, _UpperWorldZ));
            // These are half sizes: with _SizeX 1 and _SizeXJitter 0.5 a strip comes out 2 to 3
            // wide.
            var half = new Vector2(_SizeX + Dice.Between(0, _SizeXJitter), _SizeY + Dice.Between(0, _SizeYJitter));
            var tone = Dice.Value;
            // Read before the four corners go in, so it is the index of this strip's own first
            // corner; the third strip starts at 8.
            var first = maker.CornerCount;
            for (var i = 0; i < 4; i++)
            {
                var (x, y) = (half.X * sides[i].X, half.Y * sides[i].Y);
                // The corner is turned about the strip's centre, not about the world's origin. A
                // half size of (0.5, 4) puts the first corner at about (-0.70, 3.97) from the
                // centre. All four corners share one tone, so a strip is evenly bright.
                maker.Corner(centre + new Vector3(x * cos - y * sin, y * cos + x * sin, 0), new Colour(tone, tone, _BaseAlpha, 0), coordinates[i]);
            }
            maker.Quad(first, first + 1, first + 2, first + 3);
        }
        return maker.Build("caustic rays");
    }
}

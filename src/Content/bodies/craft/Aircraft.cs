/*
 * Puts together flying machines, a parasail and the moon from simple shapes. Each method that
 * returns a Sculptor starts a fresh one, adds shapes and hands it back unbuilt, so more can be
 * added before Build. Place acts on what is added after it is set, so shapes given in the body's
 * own axes must wait until it is Identity again. The biplane and the banner plane both start from
 * Fuselage and rely on where its legs and tail end. BombBay works with a Puppet instead, because
 * its doors need bones and clips.
 */
using SharkTide.Content.bodies.fish;
using static SharkTide.Content.bodies.Fittings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.craft;

/// <summary>What people send into the sky, and the moon. Noses point to +x; who rides in one sits at the origin.</summary>
internal static class Aircraft
{
    private static readonly Colour red = Hex("E8402E"), yellow = Hex("FFC21E");
    private static readonly Colour[] rainbow =
        [Hex("FF4A3C"), Hex("FF9A1F"), Hex("FFE24A"), Hex("2EC98A"), Hex("2E8CFF"), Hex("9A5BE0")];

    /// <summary>A dome of bright gores that leans back from its seat.</summary>
    public static Sculptor Parasail()
    {
        const int Gores = 12;
        var s = new Sculptor();
        // The turn comes before the move, so the dome tips about its own middle: its pole at (0,
        // 1.45, 0) lands near (-1.85, 3.77, 0), behind the seat.
        var canopy = Matrix4x4.CreateRotationZ(0.5f) * Matrix4x4.CreateTranslation(-1.15f, 2.5f, 0);
        // gore counts slices round the y axis, halves included; down is the angle from the pole in
        // radians. At(0, 0) is the pole, and near 1.57 the radius reaches its full 1.8.
        static Vector3 At(float gore, float down) => new(1.8f * MathF.Sin(down) * MathF.Cos(gore * MathF.Tau / Gores),
            1.45f * MathF.Cos(down), -1.8f * MathF.Sin(down) * MathF.Sin(gore * MathF.Tau / Gores));
        for (var g = 0; g < Gores; g++)
        {
            var tone = rainbow[g % rainbow.Length];
            s.Place = canopy;
            s.NewSurface();
            // Columns 0 and 2 are the seams, column 1 the middle. Seams reach down to 4 * 0.39 =
            // 1.56, the middle only to 1.4 but 4% further out, so the gore swells and its hem
            // curves up. Neighbours must agree on the seam values, or gaps open.
            s.Sheet(5, 3, (r, c) => (At(g + c / 2f, r * (c == 1 ? 0.35f : 0.39f)) * (c == 1 ? 1.04f : 1), tone));
            // The lining counts its columns backwards, which turns its front inwards. On the
            // outside's surface, the opposite normals of both would add up along the shared hem.
            s.NewSurface();
            // The lining reaches down to the same hem: what hangs from the far side would end in mid-air before a shorter one.
            s.Sheet(5, 3, (r, c) => (At(g + 1 - c / 2f, r * (c == 1 ? 0.35f : 0.39f)) * (c == 1 ? 1.04f : 1) * (r == 4 ? 1 : 0.97f), tone * 0.8f));
            s.Place = Matrix4x4.Identity;
            // Every second seam gets a line. 1.56 is the angle of the hem, and only the upper end
            // goes through canopy, because the lower one is already in body axes, on top of a seat
            // bar.
            if (g % 2 == 0)
            {
                s.Rod(new(-0.1f, 0.7f, g < Gores / 2 ? -0.3f : 0.3f), Vector3.Transform(At(g, 1.56f), canopy), 0.014f, White, 4);
            }
        }
        foreach (var z in (float[])[-0.3f, 0.3f]) s.Rod(new(0, -0.25f, z), new(-0.1f, 0.7f, z), 0.035f, red, 4);
        s.Slab(new(0, -0.27f, 0), new(0.26f, 0.05f, 0.34f), red);
        return s;
    }

    /// <summary>The cabin is open at the sides, so that the pilot is seen.</summary>
    public static Sculptor Helicopter()
    {
        var s = new Sculptor();
        s.Patchwork(Sculptor.Sections(9, new Section(-1.9f, -0.1f, -0.4f, 0.2f), new Section(-0.8f, -0.1f, -1, 0.8f),
            new Section(0.7f, -0.12f, -0.95f, 0.75f), new Section(1.65f, -0.2f, -0.4f, 0.05f)), 12, (_, up) =>
                up > 0.2f ? White : red, 0.7f);
        s.Patchwork(Sculptor.Sections(12, new Section(-4.4f, 0.62f, 0.42f, 0.08f), new Section(-2.3f, 0.75f, 0.1f, 0.25f),
            new Section(-1.3f, 1.15f, -0.5f, 0.78f), new Section(-0.45f, 1.1f, -0.4f, 0.6f)), 10, (p, _) =>
                p.X is > -3.4f and < -2.6f ? White : red);
        // A thin wall behind the pilot, who sits at the origin. It reaches from the hull to the
        // roof and so leaves both sides open.
        s.Egg(new(-0.45f, 0.35f, 0), new(0.1f, 0.78f, 0.62f), Iron);
        s.Egg(new(-0.2f, 1.18f, 0), new(1.35f, 0.24f, 0.75f), red);
        s.Egg(new(1.05f, 0.4f, 0), new(0.45f, 0.8f, 0.62f), Hex("9FE6FA"));
        s.Drum(new(-1.3f, 1.35f, 0), new(-0.1f, 1.4f, 0), 0.27f, Iron);
        s.Rod(new(-0.3f, 1.3f, 0), new(-0.3f, 2, 0), 0.09f, Steel, 7);
        s.Plate(yellow, 0, new(-3.8f, 0.55f), new(-4.4f, 1.55f), new(-4.8f, 1.55f), new(-4.5f, 0.5f), new(-4.6f, -0.05f));
        foreach (var z in (float[])[-0.75f, 0.75f])
        {
            s.Tube([new(-1.4f, -1.4f, z), new(1, -1.4f, z), new(1.45f, -1.15f, z)], 5, static _ => 0.07f, static _ => Iron);
            foreach (var x in (float[])[-0.8f, 0.6f]) s.Rod(new(x, -0.7f, z * 0.7f), new(x, -1.4f, z), 0.05f, Iron, 7);
        }
        return s;
    }

    /// <summary>Blades about the z axis.</summary>
    public static Sculptor Rotor(float radius, int blades)
    {
        var s = new Sculptor();
        s.Ball(default, 0.1f + radius * 0.05f, 4, yellow);
        var (width, thickness) = (0.07f + radius * 0.03f, 0.04f);
        for (var i = 0; i < blades; i++)
        {
            // Pitch first, about the blade's own length along x, then the turn to its place in the
            // circle. Swapped, each blade would be pitched about the same fixed axis.
            s.Place = Matrix4x4.CreateRotationX(0.35f) * Matrix4x4.CreateRotationZ(i * MathF.Tau / blades);
            // The dark part covers 0 to 0.8 of the radius and the bright tip 0.8 to 1: for radius
            // 2 they meet at 1.6. Change both together.
            s.Slab(new(radius * 0.4f, 0, 0), new(radius * 0.4f, width, thickness), Iron);
            s.Slab(new(radius * 0.9f, 0, 0), new(radius * 0.1f, width, thickness), yellow);
        }
        return s;
    }

    /// <summary>Two flaps below a belly, which swing down to the sides.</summary>
    public static Critter BombBay()
    {
        var p = new Puppet();
        var bay = p.Bone("Bay", -1, 0, 0);
        // The hinges are at the outer edges, z -0.4 and 0.4, and the doors meet in the middle at z
        // 0. The opposite signs in Open swing them to opposite sides.
        int near = p.Bone("DoorNear", bay, 0, 0, -0.4f), far = p.Bone("DoorFar", bay, 0, 0, 0.4f);
        p.On(near).Slab(new(0, 0, -0.2f), new(0.55f, 0.04f, 0.2f), yellow);
        p.On(far).Slab(new(0, 0, 0.2f), new(0.55f, 0.04f, 0.2f), yellow);
        void Open(Pose pose, float t)
        {
            pose.Turn(near, 100 * t, 0, 0);
            pose.Turn(far, -100 * t, 0, 0);
        }
        // Both clips share Open, so the shut pose is exactly the one from which the opening
        // starts.
        return p.Finish("bomb bay", 1, ("doors shut", 1, Wrap.Loop, (pose, _) => Open(pose, 0)),
            ("doors open", 0.4f, Wrap.Hold, Open));
    }

    private static Sculptor Fuselage(Colour paint, Colour trim)
    {
        var s = new Sculptor();
        s.Patchwork(Sculptor.Sections(11, new Section(-2.5f, 0.1f, -0.1f, 0.06f), new Section(-0.3f, 0.15f, -0.85f, 0.48f),
            new Section(1.3f, 0.25f, -0.8f, 0.52f), new Section(1.75f, -0.05f, -0.5f, 0.2f)), 10,
            (p, _) => p.X is > 1.2f or (> -1.6f and < -1.1f) ? trim : paint);
        // Only the fin is moved. Place must be Identity again afterwards, for the shapes below and
        // for the callers, who go on with this sculptor.
        s.Place = Matrix4x4.CreateTranslation(-1.65f, 0.02f, 0);
        s.Fin(new(1.05f, 1.03f, 0.35f, 0.5f, 0.09f), 5, t => t > 0.75f ? paint : trim);
        s.Place = Matrix4x4.Identity;
        s.Egg(new(-2.2f, 0.05f, 0), new(0.4f, 0.07f, 1), paint);
        // The legs end at (0.85, -1.3, ±0.6), where Biplane puts its wheels and BannerPlane its
        // floats. Move them and both must follow.
        foreach (var z in (float[])[-0.6f, 0.6f]) s.Rod(new(0.7f, -0.7f, z * 0.5f), new(0.85f, -1.3f, z), 0.045f, Iron, 4);
        return s;
    }

    public static Sculptor Biplane()
    {
        var s = Fuselage(red, White);
        foreach (var y in (float[])[-0.7f, 1.1f])
        {
            s.Ball(new(0.65f, y, 0), new Vector3(0.7f, 0.13f, 2.5f), 6, 12, p => MathF.Abs(p.Z) > 0.8f ? White : yellow);
        }
        foreach (var z in (float[])[-1, 1])
        {
            // The struts run between the heights of the two wings, -0.7 and 1.1, so their ends are
            // hidden inside them.
            foreach (var x in (float[])[0.4f, 0.95f]) s.Rod(new(x, -0.7f, z * 1.5f), new(x, 1.1f, z * 1.5f), 0.04f, Iron, 4);
            s.Ring(new(0.85f, -1.35f, z * 0.6f), 0.18f, 0.12f, Iron, Iron);
            s.Drum(new(0.8f, 0.32f, z * 0.2f), new(1.6f, 0.32f, z * 0.2f), 0.06f, Iron);
        }
        return s;
    }

    /// <summary>A plane on floats that tows a banner with a fish on it.</summary>
    public static Sculptor BannerPlane()
    {
        var s = Fuselage(yellow, Hex("2E8CFF"));
        s.Egg(new(0.55f, -0.35f, 0), new(0.7f, 0.14f, 2.6f), Hex("2E8CFF"));
        foreach (var z in (float[])[-0.6f, 0.6f]) s.Egg(new(0.6f, -1.4f, z), new(1.3f, 0.2f, 0.2f), White);
        // The lines go from the tip of the tail to the front corners of the first banner piece, at
        // x -3.7.
        foreach (var y in (float[])[-0.55f, 0.55f]) s.Rod(new(-2.5f, 0, 0), new(-3.7f, y, 0), 0.02f, White, 4);
        for (var i = 0; i < 5; i++)
        {
            // rise alternates between 0 and 0.12, so the pieces join in a wave: the first ends
            // with its top at 0.67, and the second begins at 0.55 + 0.12, the same height.
            var (x, rise) = (-3.7f - i * 0.7f, 0.12f * (i % 2));
            s.Plate(i is 0 or 4 ? red : White, 0, new(x, 0.55f + rise), new(x - 0.7f, 0.67f - rise),
                new(x - 0.7f, -0.43f - rise), new(x, -0.55f + rise));
        }
        s.Egg(new(-5.25f, 0.05f, 0), new(0.55f, 0.3f, 0.05f), Hex("FF8A1F"));
        s.Spike(new(-6.25f, 0.05f, 0), new(-5.6f, 0.05f, 0), Vector3.UnitY, 0.32f, 0.05f, Hex("FF8A1F"), Hex("FF8A1F"));
        return s;
    }

    public static Sculptor WeatherBalloon()
    {
        var s = new Sculptor();
        // Gores that swell between their seams, and a belt round the widest place.
        const int Gores = 12;
        (float Wide, float Up)[] outline = [(0, 2), (0.45f, 1.94f), (0.85f, 1.73f), (1.14f, 1.38f), (1.28f, 0.92f), (1.29f, 0.7f), (1.2f, 0.28f),
            (0.92f, -0.2f), (0.5f, -0.62f), (0.2f, -0.85f)];
        // One surface for all gores, unlike the parasail: the light runs smoothly across the
        // seams, and only the colours part them.
        s.NewSurface();
        for (var g = 0; g < Gores; g++)
        {
            s.Sheet(outline.Length, 3, (r, c) =>
            {
                // The remainder brings the last seam, 11 + 2 / 2 = 12, back to 0, so it stands
                // exactly on the first and shares its normals.
                var ((wide, up), (sin, cos)) = (outline[r], MathF.SinCos((g + c / 2f) % Gores * MathF.Tau / Gores));
                // Rows 4 and 5 are the widest of the outline and carry the belt. A row put in
                // above them must shift these numbers.
                var tone = r is 4 or 5 ? yellow : g % 2 == 0 ? Hex("FF5A2E") : White;
                return (new Vector3(cos, 0, -sin) * (wide * (c == 1 ? 1.03f : 1)) + new Vector3(0, up, 0), tone * (c == 1 ? 1 : 0.82f));
            });
        }
        foreach (var x in (float[])[-1, 1])
            foreach (var z in (float[])[-1, 1]) s.Rod(new(0.16f * x, -0.8f, 0.16f * z), new(0.26f * x, -1.5f, 0.2f * z), 0.02f, Iron, 4);
        s.Slab(new(0, -1.72f, 0), new(0.28f, 0.2f, 0.22f), Hex("B8743C"));
        s.Slab(new(0, -1.5f, 0), new(0.32f, 0.05f, 0.26f), yellow);
        s.Ring(new(0, -1.7f, -0.24f), 0.1f, 0.03f, White, White);
        s.Rod(new(0.2f, -1.5f, 0), new(0.7f, -1.1f, 0), 0.02f, Steel, 4);
        s.Ball(new(0.7f, -1.1f, 0), 0.08f, 3, red);
        return s;
    }

    public static Sculptor Moon()
    {
        const float Radius = 3;
        var s = new Sculptor();
        s.Ball(default, Radius, 14, Hex("FFF3B8"));
        for (var i = 0; i < 11; i++)
        {
            // The marks wind outwards in steps of 137.5 degrees, which keeps them from lining up.
            // With z at -1 and at most 1.35 sideways, they stay on the side that faces the player.
            var towards = new Vector3(Util.RotateDegrees(Vector2.UnitX * (0.25f + 0.11f * i), i * 137.5f), -1);
            // Slightly larger than the ball, 3.015 against 3, so that the marks are not buried in
            // it.
            s.Cap(default, Radius * 1.005f, towards, 5 + 7 * Contour.Noise(i), 10, Hex("D9BE72"), Hex("EAD590"), rings: 2);
        }
        return s;
    }
}

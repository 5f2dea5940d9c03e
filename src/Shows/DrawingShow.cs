/*
 * Shows the materials, meshes, particles, lines and cameras of the drawing side in places far
 * apart, with a ShowTour on the camera to go between them. Build sets up the reef with its sharks,
 * water and shoals, and then calls Particles and Materials for their own areas. The fish share
 * four meshes made once by Fish, and AddFish gives each its own swim. Effects that end are started
 * again by Again, which counts frames. Surface and Crowd use nothing that Build prepares and can
 * be called on their own.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.world;

namespace SharkTide.Shows;

/// <summary>
/// Every shader and effect of the drawing side. Digits jump: 1 reef, 2 particles, 3 surface, 4 materials, 5 deep water.
/// </summary>
public static class DrawingShow
{
    private static readonly Material skin = new("creature");
    /// <summary>
    /// The index is the kind that AddFish takes, and the last number is the fatness. Kind 2 is the
    /// slim one that forms the shoal.
    /// </summary>
    private static readonly Mesh[] fish =
    [
        Fish("2F7BFF", "59C8FF", "FFE14A", 1), Fish("FF8A1F", "FFD08A", "FFFFFF", 1.1f),
        Fish("7FB2CC", "F2FBFF", "4D7F9E", 0.62f), Fish("FF5D8F", "FFC0CF", "8E2DE2", 1.25f),
    ];
    private static readonly Vector3 particles = new(100, -20, 0), materials = new(200, -8, 0);

    [Scene("DrawingShow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -5.6f, -19)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 36;
        // In the order of the digits in the summary. The fifth place looks at the second shark and
        // the twelve fish that Shoals puts beside it, so the three have to move together.
        eye.Add<ShowTour>().Places =
        [
            eye.Position, particles + new Vector3(0, 0, -19), new Vector3(0, 0.6f, -16), materials + new Vector3(0, 0, -11),
            new Vector3(60, -210, -19),
        ];
        new Thing("Report").Add<DrawingReport>();
        Stage.Globals.HillsAt = -12;
        SmallReef.Build();
        Shark(new Vector3(-3, -3.2f, 0));
        Shark(new Vector3(58, -209, 0));
        Surface();
        Shoals();
        Emit("plankton", new Vector3(0, -6, 2));
        Emit("bubbleStream", new Vector3(4.6f, -8, 1));
        Emit("surfaceTrailMedium", new Vector3(6, 0, 0));
        (string name, Vector3 at)[] bursts =
        [
            ("splashLarge", new(-9, 0.1f, 0)), ("splashJumpMedium", new(9, 0.1f, 0)), ("bubbleExplosion", new(8, -7, 1)),
                ("featherPuff", new(3, 3, 0)),
        ];
        // The waits are 0, 11, 22 and 33 of the 45 frames in a round, so the four bursts go off in
        // turn.
        for (var i = 0; i < bursts.Length; i++) Emit(bursts[i].name, bursts[i].at).Thing.Add<Again>().Wait = i * 11;
        Particles();
        Materials();
    }

    private static void Shark(Vector3 at)
    {
        var shark = new Thing("shark", null, at);
        shark.LocalScale = new Vector3(2.4f);
        shark.LocalAngles = new Vector3(0, -14, 6);
        Bodies.Shark(shark, new SharkLook(), "swim");
        // The clip player is made by Bodies.Shark, so it can be looked up only after that call.
        shark.GetBelow<ClipPlayer>(withInactive: true)!["swim"]!.Wrap = Wrap.Loop;
    }

    /// <summary>The waves near the plane of play, and beams of light below them.</summary>
    internal static void Surface()
    {
        var maker = new MeshMaker();
        const int columns = 81, rows = 14;
        for (var k = 0; k < rows; k++)
            for (var j = 0; j < columns; j++)
            {
                // Corners stand 3 apart, from x -120 to 120 and z -3 to 36. Row 1 lies at z 0, the
                // plane of play, and is the only one whose second colour value is 0.
                maker.Corner(new Vector3(-120 + j * 3, 0, -3 + k * 3), new Colour(Dice.Value, k == 1 ? 0 : 1, 1, 0),
                    new Vector2(j, k) * 0.5f);
            }
        for (var k = 0; k + 1 < rows; k++)
            for (var j = 0; j + 1 < columns; j++)
            {
                // The corners were added row by row, so the one in row k and column j has the
                // number k * 81 + j. For k 1 and j 2 the quad is 83, 84, 165, 164. The loops stop
                // one short, as the last row and column have no neighbour.
                var a = k * columns + j;
                maker.Quad(a, a + 1, a + columns + 1, a + columns);
            }
        var waves = new Thing("waves").Add<MeshView>();
        waves.Mesh = maker.Build("waves");
        waves.Material = new Material("water");
        // The nine beams share this material; what differs between them is in the mesh, in its
        // width, length and tone.
        var beam = new Material("shaft");
        for (var i = 0; i < 9; i++)
        {
            var shaft = new MeshMaker();
            var (b, length, tone) = (Dice.Between(0.5f, 1.1f), Dice.Between(8, 13), new Colour(Dice.Value, 0, 0, 1));
            // The lower edge is moved 1 to the right of the upper one, so the beam slants: with b
            // 0.5 it runs from -0.5 to 0.5 at the top and from 0.5 to 1.5 at the bottom.
            shaft.Quad(shaft.Corner(new(-b, 0, 0), tone, Vector2.Zero), shaft.Corner(new(b, 0, 0), tone, Vector2.UnitX),
                shaft.Corner(new(b + 1, -length, 0), tone, Vector2.One),
                shaft.Corner(new(1 - b, -length, 0), tone, Vector2.UnitY));
            var view = new Thing("beam", null, new Vector3(Dice.Between(-12, 12), 0, Dice.Between(1, 9))).Add<MeshView>();
            view.Mesh = shaft.Build("beam");
            view.Material = beam;
        }
    }

    private static void Shoals()
    {
        for (var i = 0; i < 26; i++)
        {
            // The sines scatter the shoal without a draw from Dice, so its shape is the same each
            // time.
            AddFish(i, 2, new Vector3(4 + MathF.Sin(i * 2.4f) * 2.4f, -3.2f + MathF.Cos(i * 4.1f) * 1.1f, 1.5f + MathF.Sin(i * 3) * 1.4f), MathF.Sin(i) * 14);
        }
        // Three rows of four, one of each kind in a row. The divisions are between whole numbers:
        // fish 6 stands in column 2 of row 1.
        for (var i = 0; i < 12; i++) AddFish(i, i % 4, new Vector3(61 + i % 4 * 1.6f, -211 + i / 4 * 1.5f, i % 3), 0);
        Crowd(20);
    }

    internal static void Crowd(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // The kinds take turns, and each third fish faces the other way, give or take 25
            // degrees.
            AddFish(i, i % 4, new Vector3(Dice.Between(-9, 10), Dice.Between(-8, -1.5f), Dice.Between(-0.5f, 6)),
                (i % 3 == 0 ? 180 : 0) + Dice.Between(-25, 25));
        }
    }

    private static void AddFish(int i, int kind, Vector3 at, float turn)
    {
        var view = new Thing("fish", null, at) { LocalAngles = new Vector3(0, turn, 0) }.Add<MeshView>();
        view.Mesh = fish[kind];
        view.Material = skin;
        // The second and third number change with i, so neighbours that share a mesh do not move
        // alike.
        view.Swim = new Swim(0.16f, 11 + i % 3, i * 1.7f, 1);
    }

    private static Mesh Fish(string back, string belly, string fins, float fat)
    {
        var maker = new MeshMaker();
        var (top, low, fin) = (Colour.Hex(back), Colour.Hex(belly), Colour.Hex(fins));
        // The sections run from the tail at negative x to the snout. The fatness scales the height
        // of the middle ones but not their last number, nor the sections at both ends, so the
        // fixed tail fins and eyes fit all four shapes. The colour is wholly that of the back from
        // up 0.5 on.
        maker.Loft([new(-0.42f, 0.03f, -0.03f, 0.012f), new(-0.3f, 0.07f * fat, -0.06f * fat, 0.03f),
            new(-0.12f, 0.18f * fat, -0.15f * fat, 0.075f),
            new(0.06f, 0.23f * fat, -0.20f * fat, 0.1f), new(0.22f, 0.21f * fat, -0.18f * fat, 0.1f),
            new(0.36f, 0.12f * fat, -0.11f * fat, 0.075f),
            new(0.45f, 0.03f, -0.04f, 0.03f), new(0.47f, -0.005f, -0.01f, 0.004f)], 12,
            (_, up) => Colour.Lerp(low, top, up * 1.1f + 0.45f));
        maker.Fin(new(-0.33f, 0.05f, 0), new(-0.40f, -0.04f, 0), new(-0.66f, 0.22f, 0), new(-0.60f, 0.02f, 0), new(0, 0, 0.012f), top, fin, 3);
        maker.Fin(new(-0.33f, 0.04f, 0), new(-0.40f, -0.05f, 0), new(-0.66f, -0.22f, 0), new(-0.60f, -0.02f, 0),
            new(0, 0, 0.012f), top, fin, 3);
        // The roots of the back fin grow with the fatness and lie a little below the outline, 0.18
        // against about 0.22 at the front, so no gap opens on a fat fish.
        maker.Fin(new(0.14f, 0.18f * fat, 0), new(-0.18f, 0.13f * fat, 0), new(-0.02f, 0.38f * fat, 0),
            new(-0.2f, 0.3f * fat, 0), new(0, 0, 0.012f), top, fin, 3);
        for (var side = -1; side <= 1; side += 2)
        {
            maker.Ball(new Vector3(0.29f, 0.05f, side * 0.08f), 0.048f, Colour.White, 8);
            // The dark ball is smaller but sits further out: it reaches 0.14 from the middle and
            // the white one 0.128, so the pupil shows.
            maker.Ball(new Vector3(0.305f, 0.05f, side * 0.11f), 0.03f, Colour.Hex("101820"), 6);
        }
        return maker.Build("fish");
    }

    private static ParticleView Emit(string preset, Vector3 at)
    {
        // The preset has to be set before Play. The view is returned so that a caller can add
        // Again to its thing or change its scale.
        var view = new Thing(preset, null, at).Add<ParticleView>();
        view.Preset = ParticlePreset.Find(preset);
        view.Play();
        return view;
    }

    /// <summary>All presets in rows; those that burst once burst again and again.</summary>
    private static void Particles()
    {
        var i = 0;
        foreach (var name in ParticlePreset.Names)
        {
            // Left out before i is counted, so it leaves no hole in the rows.
            if (name == "plankton") continue;
            // Ten in a row: number 13 stands in column 3 of the second row, at x -3.4 and y 3.
            var view = Emit(name, particles + new Vector3(i % 10 * 2.2f - 10, 5 - i / 10 * 2, 0));
            // The remainder keeps the wait below 45, as Again would never fire otherwise: number
            // 16 gets 48 % 45 = 3.
            if (!view.Preset!.Loops) view.Thing.Add<Again>().Wait = i * 3 % 45;
            view.Thing.LocalScale = new Vector3(0.5f);
            i++;
        }
    }

    private sealed class Again : Component
    {
        public int Wait;
        /// <summary>
        /// Fires once in 45 frames, when the remainder equals Wait, which must therefore be from 0
        /// to 44.
        /// </summary>
        protected override void Frame() { if (Clock.FrameCount % 45 == Wait) Get<ParticleView>()!.Play(); }
    }

    private static void Materials()
    {
        var pattern = Picture.Paint(64, 64, static (x, y) =>
            Colour.Lerp(Colour.White, Colour.Hex("FF5030"), MathF.Sin(x * 40) * MathF.Sin(y * 40) > 0.2f ? 1 : 0), repeats: true);
        var stripes = Picture.Paint(64, 64, static (x, _) =>
            Colour.Lerp(Colour.White, Colour.Hex("3040FF"), MathF.Sin(x * 60) > 0 ? 1 : 0), repeats: true);
        var plain = new Material("creature");
        // The variants are set on copies, since a change to plain itself would also show on the
        // first fish and in the copies taken later.
        Material[] all =
        [
            plain,
            plain.OwnCopy().Keyword("TINT_ON").Set("_Tint", Colour.Hex("FF4040")).Set("_TintIntensity", 0.6f),
            plain.OwnCopy().Set("_EmissionIntensity", 1),
            plain.OwnCopy().Keyword("FRESNEL_ON").Set("_FresnelIntensity", 1.6f),
            plain.OwnCopy().Set("_MainTex", pattern),
            plain.OwnCopy().Set("_MainTex", pattern).Set("_NewTex", stripes).Keyword("BLEND_TEXTURES").Set("_BlendValue", 0.5f),
            plain.OwnCopy().Keyword("CLOAKING").Set("_CloakingIntensity", 0.9f),
            plain.OwnCopy().Keyword("COLOUR_MASK")
                .Set("_ColorR", Colour.Hex("FFD24A")).Set("_ColorG", Colour.Hex("4AC06A")).Set("_ColorB", Colour.Hex("C04AC0")),
            new Material("creature_Alpha").Set("_Alpha", 0.4f),
            plain.OwnCopy().Keyword("CUT_OUT").Set("_PlaneNormal", Vector4.UnitX)
                .Set("_PlanePosition", new Vector4(materials + new Vector3(-1.1f, 0, 0), 1)),
            plain.OwnCopy().Set("_Color", Colour.Hex("808080")),
            new Material("silhouette"),
        ];
        for (var i = 0; i < all.Length; i++)
        {
            // Rows of four. The fish with CUT_OUT is number 9 and stands at x -1.2, where the
            // plane at -1.1 passes through it; moving it in the list means moving the plane too.
            var view = new Thing("fish", null, materials + new Vector3(i % 4 * 2.4f - 3.6f, 2 - i / 4 * 1.9f, 0)).Add<MeshView>();
            view.Thing.LocalScale = new Vector3(2);
            view.Mesh = fish[0];
            view.Material = all[i];
            view.Swim = new Swim(0.12f, 5, i, 1);
        }
        Lines();
    }

    private static void Lines()
    {
        var bolt = new Thing("bolt").Add<LineView>();
        bolt.PointCount = 9;
        // Nine points from x -4 to 4, the odd ones 0.25 higher, which gives the zigzag. The count
        // is set first, so that the points exist.
        for (var i = 0; i < 9; i++) bolt[i] = materials + new Vector3(i - 4, -2.6f + (i & 1) * 0.25f, -0.5f);
        bolt.SetWidth(0.12f);
        bolt.EndColour = Colour.Hex("4AC8FF");
        var trail = new Thing("trail").Add<TrailView>();
        trail.StartColour = Colour.Hex("FFE14A");
        trail.EndColour = Colour.Hex("FF5A1F00");
        // A trail needs a thing that moves, and Circling moves this one.
        trail.Thing.Add<Circling>();
        var small = new Thing("second eye", null, materials + new Vector3(0, 0, -11)).Add<Camera>();
        // The second eye draws into this picture, and the card below shows it. Both are 16 to 9,
        // 320 by 180 and 2.4 by 1.35, so nothing is stretched.
        small.Target = Picture.Surface(320, 180);
        small.Depth = -10;
        var card = new MeshMaker();
        card.Card(Vector3.Zero, 2.4f, 1.35f, Colour.White);
        var view = new Thing("card", null, materials + new Vector3(4.9f, 2.9f, 0)).Add<MeshView>();
        view.Mesh = card.Build("card");
        view.Material = new Material("picture").Set("_MainTex", small.Target);
    }

    private sealed class Circling : Component
    {
        protected override void Frame()
        {
            // The place comes from the clock and not from the last place, so the path is the same
            // ellipse, 5 by 2.6, at any frame rate.
            var (s, c) = MathF.SinCos((float)Clock.Now * 3);
            Thing.Position = materials + new Vector3(c * 5, s * 2.6f, -0.4f);
        }
    }
}

using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.bodies;

public static partial class Bodies
{
    /// <summary>Which shark a mesh shows, for whoever gives it another skin.</summary>
    [Cache] private static readonly Dictionary<Mesh, SharkLook> looks = new();

    /// <summary>
    /// A whole shark below an object: "Model" with view and clip player ("swim", "fastSwim", "idle", "attack", "die", "hitReact",
    /// "shake", "beached", "beachedDeath"), and the points that mouth, hats and effects look for.
    /// </summary>
    public static Thing Shark(Thing under, SharkLook look, string startsWith = "swim")
    {
        var body = Once($"shark {look.Name} {look.Detail} {look.Length}", () => MakeShark(look));
        looks[body.Mesh] = look;
        var clips = Once($"clips {look.Name} {look.Detail} {look.Length}", () => SharkClips.Make(body));
        var model = new Thing("Model", under);
        var bones = body.Rig.MakeBones(model);
        var isRobot = look.Name == "robo";
        var view = (isRobot ? new Thing("roboshark2", model) : model).Add<SkinnedView>();
        view.Bind(body.Mesh, bones);
        view.Material = Skin;
        if (isRobot) AddMachines(model, body, bones);
        if (look.Name.Contains("alien", StringComparison.OrdinalIgnoreCase)) AddInnerMouth(under, body);
        var player = model.Add<ClipPlayer>();
        player.Reach = look.Length * 0.7f;
        player.Bind(clips, bones, startsWith);
        AddPoints(model, body, bones);
        return model;
    }

    /// <summary>
    /// Puts a skin of the shop on a shark that stands already. Its bones and clips stay, and its material becomes one that fits the skin.
    /// </summary>
    public static void Dress(SkinnedView view, string skin, Colour back, Colour belly, Colour fins)
    {
        if (view.Mesh == null || !looks.TryGetValue(view.Mesh, out var plain)) return;
        var look = SkinLooks.Of(skin, plain, back, belly, fins);
        view.Mesh = Once($"shark {look.Name} {look.Detail} {look.Length}", () => MakeShark(look)).Mesh;
        if (look.Paint is not { } paint) return;
        view.Material!.Keyword("PAINTED_OVER").Set("_MainTex", Once("paint of " + look.Name, () => paint(look)))
            .Place("_MainTex", new Vector2(1, 2) / look.Length, new Vector2(0.5f));
    }

    /// <summary>With simpler meshes for the distance; all of them follow the same bones.</summary>
    private static SharkBody MakeShark(SharkLook look)
    {
        var body = SharkMaker.Make(look);
        if (look.Detail > 0) body.Mesh.Simpler = MakeShark(look with { Detail = look.Detail - 1 }).Mesh;
        body.Mesh.KeepsShape = true;
        body.Mesh.SimplerBelow = look.Detail == 2 ? 0.13f : 0.06f;
        return body;
    }

    private static void AddPoints(Thing model, SharkBody body, Thing[] bones)
    {
        void Point(string name, int bone, float x, float y) =>
            new Thing(name, bones[bone]).Position = model.PointToWorld(body.Place(x, y));
        var shape = new SharkShape(body.Look);
        Point("MouthPoint", SharkBones.Neck, 1.42f, shape.LipHeight(1.42f) - 0.06f);
        Point("SwallowPoint", SharkBones.Neck, 0.72f, -0.1f);
        Point("ShakePoint", SharkBones.Neck, 1.45f, shape.LipHeight(1.45f) - 0.04f);
        AddWornPoints(model, body, bones, shape);
        new Thing("SecondaryBabyPoint", model);
        for (var i = 0; i < body.Legs.Length; i++)
        {
            // The foot lies as far below the knee as the knee below the hip.
            var knee = body.Legs[i].knee;
            var shin = body.Rig[knee].At;
            new Thing($"StepPoint{i + 1}", bones[knee]).LocalPosition = new Vector3(-2 * shin.X, shin.Y, 0);
        }
    }

    /// <summary>
    /// Where things are worn. What is made for the plain shark fits every other one: each point is as much larger, higher and
    /// wider as the body is there.
    /// </summary>
    private static void AddWornPoints(Thing model, SharkBody body, Thing[] bones, SharkShape shape)
    {
        var plain = new SharkShape(new SharkLook());
        var unit = UnitOf(body);
        static float Half(SharkShape of, float x) => (of.Point(x, 0, 1).Y - of.Point(x, MathF.PI, 1).Y) / 2;
        static float Middle(SharkShape of, float x) => (of.Point(x, 0, 1).Y + of.Point(x, MathF.PI, 1).Y) / 2;
        static float Side(SharkShape of, float x) => of.Point(x, MathF.PI / 2, 1).Z;
        float Wider(float x) => Side(shape, x) / Side(plain, x);
        void Point(string name, int bone, Vector3 at, Vector3 fit, float lean = 0) =>
            new Thing(name, bones[bone])
            {
                Position = model.PointToWorld(body.Place(at.X, at.Y, at.Z)),
                LocalScale = fit * unit,
                LocalRotation = Maths.About(Vector3.UnitZ, lean),
            };
        void Round(string name, int bone, float x) =>
            Point(name, bone, new Vector3(x, Middle(shape, x), 0), new Vector3(1, Half(shape, x) / Half(plain, x), Wider(x)));

        Point("HatPoint", SharkBones.Neck, new Vector3(1.06f, shape.Point(1.06f, 0, 1).Y, 0), new Vector3(Wider(1.06f)), lean: -9);
        static Vector3 Eye(SharkShape of) => of.Point(of.Eye.X, of.Eye.Angle, 1);
        var eye = body.Look.Hammer > 0 ? new Vector3(1.62f, 0.13f, body.Look.Hammer) : Eye(shape);
        Point("GlassesPoint", SharkBones.Neck, eye with { Z = 0 }, new Vector3(1, 1, eye.Z / Eye(plain).Z));
        Point("FacePoint", SharkBones.Neck, new Vector3(1.72f, shape.LipHeight(1.72f) + 0.12f, 0), new Vector3(Wider(1.72f)));
        Round("NeckPoint", SharkBones.Neck, 0.62f);
        Round("BodyPoint", SharkBones.Chest, 0.05f);
        Round("BellyPoint", SharkBones.Chest, 0.05f);
        Point("DorsalFinPoint", SharkBones.Dorsal, new Vector3(0.05f, shape.Point(0.05f, 0, 1).Y + 0.25f * body.Look.Dorsal, 0), Vector3.One);
        Point("Body2Point", SharkBones.Chest, new Vector3(-0.42f, shape.Point(-0.42f, 0, 1).Y, 0), new Vector3(Wider(-0.42f)), lean: 9);
    }
}

namespace SharkTide.Content;

public static partial class Bodies
{
    /// <summary>
    /// A whole shark below an object: "Model" with view and clip player ("swim", "fastSwim", "idle", "attack", "die", "hitReact",
    /// "shake", "beached", "beachedDeath"), and the points that mouth, hats and effects look for.
    /// </summary>
    public static Thing Shark(Thing under, SharkLook look, string startsWith = "swim")
    {
        var body = Once($"shark {look.Name} {look.Detail} {look.Length}", () => MakeShark(look));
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
        float Top(float x) => shape.Point(x, 0, 1).Y;
        Point("MouthPoint", SharkBones.Neck, 1.42f, shape.LipHeight(1.42f) - 0.06f);
        Point("SwallowPoint", SharkBones.Neck, 0.72f, -0.1f);
        Point("ShakePoint", SharkBones.Neck, 1.45f, shape.LipHeight(1.45f) - 0.04f);
        Point("HatPoint", SharkBones.Neck, 1.08f, Top(1.08f));
        Point("GlassesPoint", SharkBones.Neck, 1.42f, Top(1.42f) - 0.08f);
        Point("FacePoint", SharkBones.Neck, 1.8f, Top(1.8f) - 0.1f);
        Point("NeckPoint", SharkBones.Neck, 0.62f, 0.03f);
        Point("DorsalFinPoint", SharkBones.Dorsal, 0.05f, Top(0.05f) + 0.25f);
        Point("BodyPoint", SharkBones.Chest, 0.05f, 0.03f);
        Point("Body2Point", SharkBones.Chest, -0.3f, Top(-0.3f));
        Point("BellyPoint", SharkBones.Chest, 0.05f, shape.Point(0.05f, MathF.PI, 1).Y);
        new Thing("SecondaryBabyPoint", model);
        for (var i = 0; i < body.Legs.Length; i++)
        {
            // The foot lies as far below the knee as the knee below the hip.
            var knee = body.Legs[i].knee;
            var shin = body.Rig[knee].At;
            new Thing($"StepPoint{i + 1}", bones[knee]).LocalPosition = new Vector3(-2 * shin.X, shin.Y, 0);
        }
    }
}

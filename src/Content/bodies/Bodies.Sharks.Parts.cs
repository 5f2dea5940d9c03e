/*
 * Fits a robot shark with rigid machinery and an alien one with a second mouth, both while Shark
 * assembles the body. Machine parts hang on the shark's bones and follow its clips, whereas the
 * mouth has bones and a clip player of its own. Shapes are sculpted in units of the unscaled shark
 * and shared through Once, so sharks of different length differ only in the scale of the Thing.
 */
using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.bodies;

/// <summary>Parts of sharks that the game moves by itself: the robot's engines, the alien's second mouth.</summary>
public static partial class Bodies
{
    /// <summary>The size of one unit of the unscaled shark.</summary>
    private static float UnitOf(SharkBody body) => (body.Place(0.5f, 0).X - body.Place(-0.3f, 0).X) / 0.8f;

    /// <summary>
    /// The name is also the key of the shared mesh: once it is known, make is skipped, so another
    /// shape needs another name. The place is in world space, the scale relative to the parent.
    /// </summary>
    private static Thing Part(Thing under, string name, Vector3 at, float scale, Action<Sculptor> make)
    {
        var thing = new Thing(name, under) { Position = at, LocalScale = new Vector3(scale) };
        var view = thing.Add<MeshView>();
        view.Mesh = Once("part " + name, () =>
        {
            var sculptor = new Sculptor();
            make(sculptor);
            return sculptor.Build(name);
        });
        view.Material = Skin;
        return thing;
    }

    private static void AddMachines(Thing model, SharkBody body, Thing[] bones)
    {
        var unit = UnitOf(body);
        // Goes through the model, since a bone's own space differs. Each part keeps its offset
        // from the bone as it stands now, so this runs before the clip player is bound.
        Vector3 At(float x, float y, float z = 0) => model.PointToWorld(body.Place(x, y, z));
        Part(bones[SharkBones.Tail], "roboshark-propeller", At(-2.12f, 0.03f), unit, Propeller);
        Part(bones[SharkBones.Chest], "roboshark-jet-left", At(-0.1f, -0.02f, -0.49f), unit, static s => Jet(s, 1));
        Part(bones[SharkBones.Chest], "roboshark-jet-right", At(-0.1f, -0.02f, 0.49f), unit, static s => Jet(s, -1));
        for (var i = 0; i < 3; i++)
            Part(bones[SharkBones.Chest], $"roboshark-light{i + 1}", At(0.25f - i * 0.24f, 0.44f, -0.33f), unit, static s => Lamp(s, Colour.Hex("5CF08A")));
        new Thing("BubblePoint", bones[SharkBones.Tail]).Position = At(-2.2f, 0.03f);
    }

    internal static void Propeller(Sculptor s)
    {
        var place = s.Place;
        s.Ball(Vector3.Zero, new Vector3(0.13f, 0.075f, 0.075f), 5, 8, static _ => Colour.Hex("5B6878"));
        for (var i = 0; i < 4; i++)
        {
            // Applied from left to right: pitch the blade, move it off the axis, turn it by i
            // quarters, then apply the saved place. Starting from s.Place instead would pile up
            // the turns.
            s.Place = Matrix4x4.CreateRotationY(0.6f) * Matrix4x4.CreateTranslation(0.05f, 0.03f, 0)
                * Matrix4x4.CreateRotationX(i * MathF.PI / 2) * place;
            // Three steps give rows at heights of about 0, 0.5, 0.87 and 1, so the last two are
            // orange.
            s.Fin(new FinShape(0.15f, 0.34f, 0, 1.15f, 0.014f), 3,
                static t => t > 0.75f ? Colour.Hex("F2A51E") : Colour.Hex("D5DEE8"));
        }
    }

    /// <summary>With the wing that holds it, which reaches into the body on this side of it.</summary>
    internal static void Jet(Sculptor s, int side)
    {
        // Side 1 belongs to the jet at z -0.49: its wing spans 0.02 to 0.30 towards the body.
        s.Box(new Vector3(0, 0, 0.16f * side), new Vector3(0.15f, 0.03f, 0.14f), static _ => Colour.Hex("8896A6"));
        (float along, float thick)[] line = [(0.36f, 0), (0.30f, 0.9f), (0.16f, 1), (-0.2f, 1), (-0.34f, 0.85f), (-0.28f, 0.7f), (-0.26f, 0)];
        // Seven points make t * 6 the row's index again; rounding guards against float error. The
        // line turns back from -0.34 to -0.26, which hollows the rear.
        s.Tube(Array.ConvertAll(line, static l => new Vector3(l.along, 0, 0)), 10,
            t => 0.125f * line[(int)MathF.Round(t * 6)].thick,
            static t =>
                t > 0.75f ? Colour.Hex("5CF0FF") with { A = 0 } : t is > 0.4f and < 0.6f ? Colour.Hex("B5761A")
                    : Colour.Hex("F2A51E"));
    }

    /// <summary>A dome of glass: while it is off, light still plays on it.</summary>
    private static void Lamp(Sculptor s, Colour colour) => s.Ball(Vector3.Zero, 0.05f, 8, colour);

    /// <summary>"alien-shark-mouth": rests in the throat and shoots out with the clip "mouth attack".</summary>
    private static void AddInnerMouth(Thing under, SharkBody body)
    {
        var unit = UnitOf(body);
        // Hangs beside the model, not on a bone, so the shark's clips do not move it.
        var mouth = new Thing("alien-shark-mouth", under)
        {
            LocalPosition = body.Place(0.72f, -0.17f),
            LocalScale = new Vector3(unit)
        };
        var critter = Once("inner mouth", InnerMouth.Make);
        var bones = critter.Clips.Rig.MakeBones(mouth);
        var view = mouth.Add<SkinnedView>();
        view.Bind(critter.Mesh, bones);
        view.Material = Skin;
        var player = mouth.Add<ClipPlayer>();
        player.Reach = critter.Reach;
        player.Bind(critter.Clips, bones);
        new Thing("AlienMouthPoint", bones[InnerMouth.Upper], new Vector3(0.2f, 0, 0));
    }
}

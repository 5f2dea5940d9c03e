using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.stone;

namespace SharkTide.Content.world.planting;

/// <summary>Mountains of fire, and what grows on their slopes.</summary>
internal sealed class Volcanoes(Ground ground, Scenery scenery, Rooms rooms)
{
    public const string Mountain = "fire-mountain";

    /// <summary>Lets a mountain into the ground, takes away what it covers, and gives it a foot for its place.</summary>
    public Mesh Raise(Landmark mark, ref Matrix4x4 pose)
    {
        if (mark.on == Landmark.Place.floor) SinkFoot(ref pose);
        var mountain = pose;
        // Here and there a tip of what it covers would stick out of its slope.
        scenery.All.RemoveAll(thing => Rooms.Hides(mountain, thing.Pose.Translation));
        rooms.Mountains.Add(mountain);
        var mesh = SpreadFoot(mountain);
        scenery.Add(new(mesh, scenery.Looks.Of(Mountain, mark.glow, default), mountain));
        return mesh;
    }

    /// <summary>Lower than this a mountain of radius 1 would be a hill.</summary>
    private const float MostSunk = 0.35f;

    /// <summary>Lowers a mountain until its foot runs out into the ground wherever the player sees it. Otherwise it would end there as a steep slab.</summary>
    private void SinkFoot(ref Matrix4x4 mountain)
    {
        var (middle, size, above) = (mountain.Translation, mountain.M22, 0f);
        for (var i = -4; i <= 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            var foot = ground.At(middle.X + sin * FireMountains.EndOfFoot.X * size, MathF.Max(0, middle.Z - cos * FireMountains.EndOfFoot.X * size));
            above = MathF.Max(above, middle.Y + FireMountains.EndOfFoot.Y * size - foot.Y);
        }
        mountain.M42 -= MathF.Min(above, MostSunk * size);
    }

    /// <summary>For a mountain of radius 1: from here to there its slope runs out, and ends so deep in the ground. So high above that it bends.</summary>
    private const float FootBegins = 0.62f, FootEnds = 1.35f, EndInGround = 0.13f, Bend = 0.25f, EndOfSlope = -0.35f;

    /// <summary>The crater stays as it is. Here the foot begins to take the tone of the ground, and here it has that.</summary>
    private const float BesideCrater = 0.25f, ToneBegins = 0.22f, ToneEnds = 0.06f, FootInGround = 0.1f;

    /// <summary>So deep in the ground it stays as it is where that is steep: none of it on the first slope, all of it on the second.</summary>
    private const float StaysInGround = 0.15f, GentleSlope = 0.9f, SteepSlope = 0.75f;

    /// <summary>The tone of its end, with hardly any cracks.</summary>
    private static readonly Colour groundOfMountain = Colour.Hex("702C58").WithAlpha(0.05f);

    /// <summary>A mountain whose foot runs out into the ground, however that rises and falls. A stiff one would stand on that like a tent.</summary>
    private Mesh SpreadFoot(in Matrix4x4 pose)
    {
        var mesh = Bodies.PropMesh(Mountain).Copy();
        (mesh.Colours, mesh.Normals) = ((CornerColour[])mesh.Colours.Clone(), (CornerNormal[])mesh.Normals.Clone());
        Matrix4x4.Invert(pose, out var back);
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            ref var point = ref mesh.Points[i];
            var far = point.WithY(0).Length();
            if (far < BesideCrater) continue;
            // Nothing of it goes on from there: it would come out before the cut ground.
            if (far > FootEnds) point = (point * (FootEnds / far)) with { Y = point.Y };
            var (floor, away) = ((ground.HeightAt(Vector3.Transform(point, pose)) - pose.M42) / pose.M22, Maths.Between(FootBegins, FootEnds, far));
            var high = point.Y - floor;
            high = Maths.Lerp(high, MathF.Min(high, EndOfSlope), Maths.SmoothStep(0, 1, away));
            var facing = ground.OutOfSeen(Vector3.Transform(point, pose));
            // What lies deep in a steep slope stays there: lifted to its surface, it would climb that as a torn sheet.
            var deep = MathF.Max(0, -StaysInGround - high) * Maths.Between(GentleSlope, SteepSlope, facing.Y);
            high = Maths.Lerp(high, (high + MathF.Sqrt(high * high + Bend * Bend)) / 2, Maths.Between(BesideCrater, 2 * BesideCrater, far));
            // Where it is hardly higher than the ground it goes into that: lying on it, it would be a flat tongue with straight edges.
            var isGround = Maths.SmoothStep(0, 1, Maths.Between(ToneBegins, ToneEnds, high));
            point.Y = floor + high - FootInGround * isGround - EndInGround * away * away * away - deep;
            // There it is of the colour of the ground, and in its light, or its outline would be a scrap on that.
            mesh.Colours[i] = Colour.Lerp(mesh.Colours[i].Colour, groundOfMountain, isGround);
            mesh.Normals[i] = Vector3.Lerp(mesh.Normals[i].Direction, Vector3.TransformNormal(facing, back).Unit(), 0.8f * isGround).Unit();
        }
        mesh.MeasureBounds();
        return mesh;
    }

    /// <summary>What grows on the slopes of a mountain, how deep in them its foot is, how far it leans, and how far before them a light hangs.</summary>
    private static readonly string[] onMountain = ["fan-red", "crystals-pink", "fan-pink", "crystals-purple"];
    private const int TuftsOnMountain = 14;
    private const float FootInSlope = 0.3f, CrystalLeans = -0.7f, BeforeSlope = 8;

    /// <summary>Lower than this above the ground grows what grows on the hills.</summary>
    private const float FootOfMountain = 4;

    /// <summary>Tufts on the slope that the player sees. Its wide foot fills the picture of whoever swims before it, with nothing but stone.</summary>
    public void Plant(Rock mountain)
    {
        var (chance, pose) = (new Random((int)mountain.Pose.M41), mountain.Pose);
        for (var i = 0; i < TuftsOnMountain; i++)
        {
            // Further down there is more room.
            var (turn, away) = (chance.Between(-1.2f, 1.2f), pose.M22 * MathF.Sqrt(chance.Between(0.2f, 1.6f)));
            var (middle, plant) = (pose.Translation + new Vector3(MathF.Sin(turn), 0, -MathF.Cos(turn)) * away, chance.Pick(onMountain));
            // So far before the slope that this does not cut the light, and not at its sides, behind which there is open water.
            if (i % 3 == 0 && MathF.Abs(turn) < 0.6f && mountain.TopAt(middle) is var top && IsAboveFoot(middle with { Y = top }))
                scenery.Lights.Add(new Vector3(middle.X, top + 2, middle.Z - BeforeSlope), 2 * BeforeSlope, "orange", setting: new(IsSpare: i > 0));
            for (var k = 0; k < 3; k++)
            {
                var at = middle + new Vector3(chance.Between(-3, 3), 0, chance.Between(-3, 3));
                at.Y = mountain.TopAt(at);
                var size = chance.Between(2.6f, 4.6f);
                if (!IsAboveFoot(at)) continue;
                // Upright crystals would show their root.
                var leans = Matrix4x4.CreateRotationX(Props.Is(plant, Kind.crystal) ? CrystalLeans : 0);
                scenery.Add(plant, Ledges.LightOfCrowd, chance.Standing(Vector3.Zero, size) * leans
                    * Matrix4x4.CreateTranslation(at - new Vector3(0, FootInSlope * size, 0)), new(IsSpare: k > 0));
            }
        }
    }

    private bool IsAboveFoot(Vector3 at) => at.Y > ground.At(at).Y + FootOfMountain;
}

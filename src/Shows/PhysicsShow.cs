/*
 * Sets up a scene for watching collisions: falling debris, a cage hinged to a moving boat and a
 * shark driven through the heap. Build makes the reef and a collider along its floor, then adds
 * the bodies, which are kept in one plane. Debris and cage are left to gravity, while Rocking and
 * ToAndFro move the boat and the shark in each frame.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.world;

namespace SharkTide.Shows;

/// <summary>Bodies at work: crates and balls rain onto the sea floor, a cage swings below a boat, a shark ploughs through it all.</summary>
public static class PhysicsShow
{
    private static Material Skin => Bodies.Skin;

    [Scene("PhysicsShow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -5.6f, -19)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 36;
        SmallReef.Build();
        var line = new Vector2[121];
        // Samples the reef's own floor every 0.5 from -30 to 30, which takes 121 points, so the
        // collider follows the ground that is seen.
        for (var i = 0; i <= 120; i++) line[i] = new Vector2(i * 0.5f - 30, SmallReef.Floor(i * 0.5f - 30));
        new Thing("ground").Add<LandCollider>().SetOutline(line);
        // The fixed seed repeats the same rain at each start. The pieces begin at heights from 3
        // to 3 + 69 * 0.6 = 44.4, so they land one after another.
        var random = new Random(5);
        for (var i = 0; i < 70; i++) Debris(i, new Vector3(random.NextSingle() * 16 - 8, 3 + i * 0.6f, 0), 0.5f + random.NextSingle() * 0.5f);
        Cage();
        Plough();
    }

    private static void Debris(int number, Vector3 at, float size)
    {
        var thing = new Thing("debris", null, at) { Layer = 18 };
        var maker = new MeshMaker();
        // Even numbers are crates and odd ones balls. The size is the crate's edge and the ball's
        // diameter, hence the half for the radius.
        if (number % 2 == 0)
        {
            maker.Box(default, new Vector3(size), Colour.Hex(number % 4 == 0 ? "C98A45" : "A8642F"));
            thing.Add<BoxCollider>().Size = new Vector3(size);
        }
        else
        {
            maker.Ball(default, size * 0.5f, Colour.Hex(number % 3 == 0 ? "E8434F" : "F4D35E"), 16);
            thing.Add<SphereCollider>().Radius = size * 0.5f;
            thing.Get<SphereCollider>()!.Bounce = 0.4f;
        }
        // Asks for the base type, so it finds the box or the sphere, whichever was added above.
        thing.Get<Collider>()!.Friction = 0.4f;
        thing.Add<MeshView>().Mesh = maker.Build("debris");
        thing.Get<MeshView>()!.Material = Skin;
        var body = thing.Add<Body>();
        (body.OwnGravity, body.Drag, body.AngularDrag) = (true, 0.5f, 0.5f);
        (body.FreezePosition, body.FreezeRotation) = (Axes.Z, Axes.XY);
    }

    private static void Cage()
    {
        var boat = new Thing("boat", null, new Vector3(5, 0.2f, 0));
        boat.Add<Body>().Kinematic = true;
        boat.Add<Rocking>();
        View(boat, static m => m.Box(default, new Vector3(3, 0.5f, 1.4f), Colour.Hex("D8D3C4")));
        var cage = new Thing("cage", null, new Vector3(7.5f, -1.5f, 0)) { Layer = 14 };
        View(cage, static m => m.Box(default, new Vector3(1.2f, 1.6f, 1.2f), Colour.Hex("6E7B86")));
        var body = cage.Add<Body>();
        (body.OwnGravity, body.Mass, body.FreezePosition, body.FreezeRotation) = (true, 5, Axes.Z, Axes.XY);
        cage.Add<BoxCollider>().Size = new Vector3(1.2f, 1.6f, 1.2f);
        // Seen from the cage at (7.5, -1.5), the anchor lies at (5, 0), in the boat's hull. The
        // cage starts 2.5 to the side of it and so swings at once.
        var hinge = cage.Add<Hinge>();
        (hinge.Other, hinge.Anchor) = (boat.Get<Body>(), new Vector3(-2.5f, 1.5f, 0));
    }

    private static void Plough()
    {
        var shark = new Thing("shark", null, new Vector3(-14, -6, 0)) { Layer = 18, LocalScale = new Vector3(2) };
        Bodies.Shark(shark, new SharkLook(), "swim");
        shark.GetBelow<ClipPlayer>(withInactive: true)!["swim"]!.Wrap = Wrap.Loop;
        var capsule = shark.Add<CapsuleCollider>();
        (capsule.Axis, capsule.Radius, capsule.Height) = (Axis.X, 0.3f, 1.8f);
        var body = shark.Add<Body>();
        (body.Mass, body.FastCollisions, body.FreezePosition, body.FreezeRotation) = (20, true, Axes.Z, Axes.XY);
        shark.Add<ToAndFro>();
    }

    private static void View(Thing thing, Action<MeshMaker> make)
    {
        var maker = new MeshMaker();
        make(maker);
        var view = thing.Add<MeshView>();
        (view.Mesh, view.Material) = (maker.Build(thing.Name), Skin);
    }
}

/// <summary>A boat moved by hand.</summary>
internal sealed class Rocking : Component
{
    /// <summary>
    /// Swings between x = 2 and 8 in about 7 seconds. The middle, 5, is also where Cage puts the
    /// boat, so change both together.
    /// </summary>
    protected override void Frame() => Thing.Position = Thing.Position.WithX(5 + 3 * MathF.Sin((float)Clock.Now * 0.9f));
}

/// <summary>Swims between two ends and down towards the ground.</summary>
internal sealed class ToAndFro : Component
{
    private int way = 1;

    protected override void Frame()
    {
        // Multiplying by the direction tests the end ahead: beyond 11 going right, beyond -11
        // going left. The start at -14 does not turn it, nor does it flip back just after a turn.
        if (Thing.Position.X * way > 11) way = -way;
        var body = Get<Body>()!;
        // Set anew in each frame, so a collision cannot stop the shark for long, and -2 keeps it
        // pressing towards the ground.
        body.Velocity = new Vector3(way * 7, -2, 0);
        body.AngularVelocity = Vector3.Zero;
        // Covers a fifth of the remaining angle in each frame, so the turn starts fast and eases
        // out. The spin is cleared above because the rotation is set here.
        Thing.Rotation = Maths.Slerp(Thing.Rotation, Maths.FromAngles(0, way > 0 ? 0 : 180, 0), 0.2f);
    }
}

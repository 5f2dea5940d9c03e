/*
 * Builds the narwhal's special ability and the tusk that it uses. Build works on the shark's
 * template: it makes the ability the one that the boost switches, and gives it the tusk prefab's
 * Impaler, the shark's Eater and a mounting point. BuildTusk makes that prefab, with base, tip and
 * colliders under Growth, and the victims, the picture and the wake beside it. Tip, colliders and
 * spiral are all measured by Length, so they change together.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.effects;

namespace SharkTide.Content.player.powers;

/// <summary>The tusk that skewers and is fired.</summary>
internal static class NarwhalPowers
{
    private const string Tusk = "Prefabs/Projectiles/NarwhalTusk";
    private const float Length = 1.5f, Thickness = 0.07f, Turns = 7;

    /// <summary>Its picture grows from between the eyes, and passes above them.</summary>
    private const float Rise = 7;
    private static readonly Vector3 forehead = new(-0.05f, 0.28f, 0);

    [PowerOf(SharkType.narwhal)]
    private static void Build(SharkBuilder shark)
    {
        var ability = shark.Ability(ZELK.Player.SpecialAbility.narwhal, shark.Root.Add<NarwhalAbility>());
        (ability.m_tuskPrefab, ability.m_eater) = (Templates.Get(Tusk)!.Get<Impaler>()!, shark.Root.Get<Eater>()!);
        // Given in shares of the body's length: for a length of 2 the point lies 0.86 ahead and
        // 0.09 up.
        ability.m_tuskParentTransform = shark.Child("TuskPoint", new Vector3(0.43f, 0.045f, 0) * shark.Length);
        // The shark itself more than doubles its size, and the tusk with it.
        ability.m_maxLevelTuskSize = 1.2f;
    }

    [Template(Tusk)]
    private static void BuildTusk(Thing root)
    {
        var body = root.Add<Body>();
        body.Kinematic = body.FastCollisions = true;
        body.FreezePosition = Axes.Z;
        body.Mass = 60;
        var tusk = root.Add<Impaler>();
        var growth = tusk.m_growthTransform = new Thing("Growth", root);
        (tusk.m_impalerStartTransform, tusk.m_impalerEndTransform) = (new Thing("Base", growth), new Thing("Tip", growth, new Vector3(Length, 0, 0)));
        // The victims hang beside Growth and not below it, so a change of its scale does not
        // stretch them.
        tusk.m_reparentTransform = new Thing("Victims", root);
        var seen = new Thing("Seen", root).Add<SeenAtHead>();
        (seen.m_from, seen.m_rise, seen.m_load) = (forehead, Rise, tusk.m_reparentTransform);
        tusk.m_shape = seen.Thing.Show(Spiral());
        tusk.m_deathAnimationSpeedCurveA = Curve.Straight((0, 2.5f), (0.5f, 1), (1, 0));
        AddColliders(tusk, growth);
        var wake = new Thing("Wake", root).Add<TrailView>();
        wake.StartWidth = 0.3f;
        wake.Life = 0.3f;
        wake.Grows = false;
        (wake.StartColour, wake.EndColour) = (Colour.Hex("FFF6DA").WithAlpha(0.8f), Colour.Hex("BFF4FF").WithAlpha(0));
        // This comes last, so that the children made above get the layer too.
        root.SetLayerBelow(GameLayers.Impaler);
    }

    /// <summary>The solid part lies well behind the tip: prey is skewered before it is pushed, and the tip goes into the rock.</summary>
    private static void AddColliders(Impaler tusk, Thing growth)
    {
        var zone = growth.Add<BoxCollider>();
        zone.Size = new Vector3(Length, 0.3f, 0.3f);
        // A box is placed by its middle, so half the length makes it run from the base at 0 to the
        // tip at 1.5.
        zone.Centre = new Vector3(Length / 2, 0, 0);
        zone.IsTrigger = true;
        var solid = growth.Add<SphereCollider>();
        solid.Radius = Thickness;
        // The ball sits at 0.6 * 1.5 = 0.9 and ends at 0.97, which leaves 0.53 of the tusk free in
        // front of it.
        solid.Centre = new Vector3(0.6f * Length, 0, 0);
        solid.On = false;
        (tusk.m_impaleCollider, tusk.m_solidCollider) = (zone, solid);
    }

    /// <summary>Two strands, wound about each other.</summary>
    private static Mesh Spiral()
    {
        // 56 steps over 7 turns give 8 points to a turn; with more turns and the same steps the
        // winding would look angular.
        const int steps = 56;
        var ivory = new Sculptor();
        // The strands start half a turn apart, so they lie on opposite sides of the axis all the
        // way.
        foreach (var (start, colour) in new[] { (0f, Colour.Hex("FFF8E4")), (MathF.PI, Colour.Hex("E8C078")) })
        {
            var path = new Vector3[steps + 1];
            for (var i = 0; i <= steps; i++)
            {
                var t = i / (float)steps;
                var (sin, cos) = MathF.SinCos(start + t * Turns * MathF.Tau);
                // At the base a strand's middle is 0.3 * 0.07 = 0.021 off the axis, less than its
                // own thickness, so the two merge into one ridged tusk; at the tip they meet.
                path[i] = new Vector3(t * Length, 0, 0) + new Vector3(0, sin, cos) * 0.3f * Thickness * (1 - t);
            }
            ivory.Tube(path, 6, static t => Thickness * (1 - 0.94f * t), _ => colour);
        }
        return ivory.Build("tusk");
    }
}

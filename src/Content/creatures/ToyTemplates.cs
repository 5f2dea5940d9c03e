/*
 * Builds two footballs from one common Ball, and sets up the cannon for the HyperSpace scene. Ball
 * returns the body so that a caller can still change how it moves, as the evil one does. The
 * cannon takes its fish from the creature templates, by the names in the ammunition list.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.creatures;

/// <summary>The two footballs, and the cannon that feeds the shark in hyperspace.</summary>
internal static class ToyTemplates
{
    /// <summary>
    /// The chances add up to 2.7, so they are not shares of a whole. Each name must have a template
    /// in the creatures' folder.
    /// </summary>
    private static readonly (string Creature, float Chance)[] ammunition =
        [("Sardine", 1), ("ClownFish", 0.6f), ("MahiMahi", 0.5f), ("Tuna", 0.4f), ("RewardFish", 0.2f)];

    [Template(CreatureBuilder.Folder + "Football")]
    private static void Football(Thing root)
    {
        Ball(root, "football");
        root.Add<Football>();
    }

    [Template(CreatureBuilder.Folder + "FootballEvil")]
    private static void EvilFootball(Thing root)
    {
        // Kinematic overrules what Ball has set for free movement: gravity and knocks no longer
        // drive this one.
        Ball(root, "evil-football").Kinematic = true;
        root.Add<Football_Evil>();
        root.Add<OnCollisionObjectString>().m_collisionStrings = ["IG_TEXTPULSE_EVIL_BALL_1", "IG_TEXTPULSE_EVIL_BALL_2"];
    }

    public static Body Ball(Thing root, string prop)
    {
        root.Layer = GameLayers.SolidEnemy;
        var body = root.Add<Body>();
        body.Mass = 0.3f;
        body.OwnGravity = true;
        // Keeps the ball from leaving the plane of play when it is struck at an angle.
        body.FreezePosition = Axes.Z;
        body.FastCollisions = true;
        body.AngularDrag = 1;
        var skin = root.Add<SphereCollider>();
        skin.Radius = 0.4f;
        skin.Bounce = 0.6f;
        skin.Friction = 0.5f;
        root.Add<ConstantForce>();
        Bodies.Prop(root, prop);
        return body;
    }

    [Scene("HyperSpace")]
    private static void Cannon() => new Thing("FishCannon").Add<FishCannon>().m_fishTypes =
        Array.ConvertAll(ammunition, static a => new FishCannon.Fish(Templates.Get(CreatureBuilder.Folder + a.Creature)!, a.Chance));
}

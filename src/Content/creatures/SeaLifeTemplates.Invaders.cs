/*
 * Builds the enemy sharks that a helmet controls. InvaderBody makes the body before Invader adds
 * the mind, because the helmet hangs from a point on that body. Invader then fetches the edible
 * that Swimmer has made, and adds a name point and a halo. AddHelmet wires up bulbs, two lamps and
 * a spark between them, all held by one MindControlHelmet.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.creatures;

/// <summary>Invaders have the bodies of the player's sharks, and wear the helmet that controls them.</summary>
public static partial class SeaLifeTemplates
{
    private static readonly Colour alarm = Colour.Hex("FF3B1F");

    /// <summary>
    /// Changes a copy, so the look of the player's shark stays as it is. The length comes from the
    /// table, and the list of moves is emptied.
    /// </summary>
    private static Thing InvaderBody(Thing root, SeaLifeEntry fish) =>
        Bodies.Shark(root, SharkLooks.Get(fish.BodyName) with { Length = fish.length, Detail = 1, Moves = [] });

    private static AIGenericFish Invader(CreatureBuilder make, SeaLifeEntry fish)
    {
        var mind = Swimmer<AIEnemyPlayers>(make, fish);
        mind.m_maxHealthPoint = fish.hitPoints;
        // The name rises with the length: at a length of 3 it stands 0.6 + 0.6 = 1.2 above the
        // pivot.
        new Thing("InvaderName", make.Root).LocalPosition = new Vector3(0, 0.6f + fish.length * 0.2f, 0);
        AddHelmet(Bodies.Prop(new Thing("Helmet", make.Root.FindBelow("HatPoint")), "control-helmet"));
        // Its colour says what kind it is, so it never turns golden.
        make.Root.Get<Edible>()!.m_canSwitchToShinyMaterial = false;
        // A tusk then costs it hit points as a bite does; skewered, it would be lost at once.
        make.Root.Get<Edible>()!.m_theImpaleBehaviour = Edible.ImpaleBehaviour.kill;
        var halo = new Thing("Halo", make.Root) { LocalScale = new Vector3(fish.length) };
        make.Root.Add<InvaderArchetypeFeedbackController>().m_archetypeHalo = ParticleView.AddTo(halo, "invaderHalo")!;
        halo.Get<ParticleView>()!.PlaysAtOnce = true;
        return mind;
    }

    private static void AddHelmet(Thing helmet)
    {
        var bulbs = Bodies.Prop(new Thing("Bulbs", helmet), "control-bulbs").Get<MeshView>()!;
        // One material serves the bulbs of every helmet built here, so a setting changed on it
        // shows on them all. It is a copy, which keeps the tint off the common skin.
        bulbs.Material = Bodies.Once("bulbs", static () => Bodies.Skin.OwnCopy().Keyword("TINT_ON").Set("_TintIntensity", 0.8f));
        // The tips lie 0.26 to either side. They carry the lamps and are also the ends of the
        // lightning, so moving one moves both.
        Thing Tip(int side) => new("Tip", helmet) { LocalPosition = new Vector3(side * 0.26f, 0.56f, 0) };
        var (front, back) = (Tip(1), Tip(-1));
        var control = helmet.Add<MindControlHelmet>();
        control.m_bulbsRenderer = bulbs;
        control.m_lightningStart = front;
        control.m_lightningEnd = back;
        (control.m_colorLightOn, control.m_colorLightOff, control.m_lights) = (alarm, Colour.Hex("7AF0FF"), [Lamp(front), Lamp(back)]);
        var line = new Thing("Spark", helmet).Add<LineView>();
        line.StartColour = line.EndColour = Colour.Hex("BFF6FF");
        var spark = line.Add<Lightning>();
        spark.m_line = line;
        spark.m_createLightningChild = false;
        spark.m_step = 0.1f;
        spark.m_amplitude = 0.08f;
    }

    private static Thing Lamp(Thing tip)
    {
        var view = new Thing("Lamp", tip) { LocalScale = new Vector3(0.17f) }.Add<MeshView>();
        (view.Mesh, view.Material) = (Bodies.PropMesh("weak-point"), Bodies.PropLook("weak-point", 0.6f));
        return view.Thing;
    }
}

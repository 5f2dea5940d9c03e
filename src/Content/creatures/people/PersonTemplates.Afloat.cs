/*
 * Builds what floats: the man in the tube, the lovers, the bar and its drinks. Each builder adds a
 * body and a collider first and then calls Bob, which needs that body and adds the Floater. The
 * lovers are the exception, since the same builder also makes the couple that sits aboard
 * something and does not float.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.people;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.creatures.people;

/// <summary>Who and what bobs on the waves.</summary>
public static partial class PersonTemplates
{
    /// <summary>With this lift for each unit of depth a floater settles a quarter of a unit below its pivot.</summary>
    private const float Buoyancy = 40, Draught = 0.25f;

    /// <summary>The couple's middle lies so far above its seat.</summary>
    private const float Sitting = 0.3f;

    /// <summary>
    /// Expects a Body on the root. The draught is added because the floater settles that much
    /// lower: to ride 0.3 above the water it is given 0.55.
    /// </summary>
    private static void Bob(Thing root, float aboveWater, float roll)
    {
        root.Get<Body>()!.Drag = 1.5f;
        root.Get<Body>()!.FreezeRotation = Axes.XY | Axes.Z;
        var floater = root.Add<Floater>();
        floater.m_buoyancy = Buoyancy;
        floater.m_pivotOffsetY = aboveWater + Draught;
        floater.m_bobbingRange = 0.06f;
        floater.m_rollRange = roll;
    }

    private static void TubeMan(CreatureBuilder make, PersonEntry person)
    {
        Figure(make, person, GameLayers.Fish);
        // Figure has made this collider; it is widened here to take in the tube.
        make.Root.Get<CapsuleCollider>()!.Radius = 0.7f;
        make.Clips<TubeManAnimControl>();
        Bob(make.Root, 0.3f, 4);
        var mind = make.Root.Add<AITubeMan>();
        (mind.m_twistRange, mind.m_twistRate) = (110, 35);
    }

    private static void Lovers(CreatureBuilder make, PersonEntry person)
    {
        var (root, isAfloat) = (make.Root, person.mind == PersonEntry.Mind.loversAfloat);
        // One body carries both people, hence twice the mass.
        var body = make.Body(isAfloat ? GameLayers.Fish : GameLayers.PassableEnemy, 2 * Mass);
        make.Ball(0.9f);
        make.Identity();
        Lover(root, 0, "leanLeft", -0.3f);
        Lover(root, 1, "leanRight", 0.3f);
        // The board, the heart and the Floater belong only to the couple at sea.
        if (isAfloat)
        {
            PersonGear.Show(new Thing("board", root) { LocalPosition = new Vector3(0, -Sitting - 0.1f, 0) }, BarThings.Board);
            PersonGear.Show(new Thing("heart", root) { LocalPosition = new Vector3(0, 1.05f, 0) }, BarThings.Heart);
            Bob(root, Sitting + 0.15f, 3);
        }
        else Aboard(body);
        var mind = root.Add<AILovers>();
        (mind.m_eatThroughObstructions, mind.m_buoyancy) = (!isAfloat, Buoyancy);
    }

    private static void Lover(Thing root, int look, string calm, float x)
    {
        var model = Bodies.Person(root, "lover", look);
        (model.LocalPosition, model.LocalRotation) = (new Vector3(x, 0, 0), Maths.About(Vector3.UnitY, 90));
        // There is a way into panic and none back, so a lover once frightened stays so.
        model.Add<StateAnimator>().Chart = new StateChart([calm, "panic"], new StateWay(calm, "panic", Switch: "IsPanic"));
    }

    private static void Bar(CreatureBuilder make, PersonEntry person)
    {
        make.Body(GameLayers.Fish, 6 * Mass);
        // The box is 2.6 high around a centre at 1, so it reaches from 0.3 below the pivot to 2.3
        // above.
        make.Box(new Vector3(3.2f, 2.6f, 1.5f), new Vector3(0, 1, 0));
        make.Identity();
        PersonGear.Show(new Thing("bar", make.Root), BarThings.Bar);
        var barman = Bodies.Person(make.Root, "barman");
        (barman.LocalPosition, barman.LocalRotation) = (new Vector3(0, 1.15f, 0.1f), Maths.About(Vector3.UnitY, 90));
        Bob(make.Root, 0.05f, 2);
    }

    private static void Drink(CreatureBuilder make, PersonEntry person)
    {
        make.Body(GameLayers.Fish, 2);
        make.Ball(0.5f);
        // The shape follows the type that Identity returns, not the entry's name. Any type besides
        // these two becomes a pineapple.
        Action<Sculptor> shape = make.Identity().ID switch
        {
            TypeID.cocktailCoco => BarThings.Coconut,
            TypeID.cocktailCaipirinha => BarThings.Caipirinha,
            _ => BarThings.Pineapple,
        };
        PersonGear.Show(new Thing(person.name + " model", make.Root), shape);
        // Rolls five times as far as the bar, which gets 2.
        Bob(make.Root, 0.05f, 10);
    }
}

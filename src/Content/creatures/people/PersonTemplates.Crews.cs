/*
 * Builds the people who ride on boats. Build picks Fisherman, Harpooner or Finner by the person's
 * mind, and these first call Crew, which makes the common figure, fixes its body and gives it
 * clips. Then they add the AI component for the role and tune it. Voices and the edible are added
 * by Build afterwards.
 */
using AnimEvent = AnimControl.AnimEvent;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.creatures.people;

/// <summary>Who rides on a boat. A seat belongs 0.9 above the deck.</summary>
public static partial class PersonTemplates
{
    private const float ChopLands = 0.26f, HackLands = 0.57f, ChopperReach = 1.6f;

    /// <summary>
    /// A kinematic body is not moved by gravity or knocks, so a rider stays where his seat carries
    /// him.
    /// </summary>
    private static void Aboard(Body body) => (body.Kinematic, body.FreezeRotation) = (true, Axes.XY | Axes.Z);

    private static T Crew<T>(CreatureBuilder make, PersonEntry person, params (AnimID, AnimControl.AnimEventData)[] events)
        where T : AnimControl, new()
    {
        Aboard(Figure(make, person, GameLayers.PassableEnemy));
        var clips = make.Clips<T>(events);
        clips.m_initState = AnimControl.InitialState.idle;
        return clips;
    }

    private static void Fisherman(CreatureBuilder make, PersonEntry person)
    {
        Crew<FishermanAnimControl>(make, person);
        var mind = make.Root.Add<AIFisherman>();
        mind.m_hasSpecialIdleAnims = true;
        mind.m_canEject = !person.staysDry;
        mind.m_eatThroughObstructions = true;
        // Up to the chest, not up to the nose.
        mind.m_buoyancy = 40;
    }

    private static void Harpooner(CreatureBuilder make, PersonEntry person)
    {
        Crew<AnimControl>(make, person);
        make.Root.Add<AIHarpoonMan>().m_eatThroughObstructions = true;
    }

    private static void Finner(CreatureBuilder make, PersonEntry person)
    {
        // The chop is heard at 0.13 and shows its effect at 0.26; the blow on wood belongs to
        // another clip, custom2.
        var clips = Crew<SharkFinnerAnimControl>(make, person,
            (AnimID.attack, new(ChopLands / 2, AnimEvent.sound, (int)Sfx.sfx_scuba_knife_attack)),
            (AnimID.attack, new(ChopLands, AnimEvent.miscFX)),
            (AnimID.custom2, new(HackLands, AnimEvent.sound, (int)Sfx.sfx_KnifeImpactWood)));
        // Finner and butcher share this builder; only the butcher hacks at a carcass while idle.
        clips.m_hackSharkCarcassIdle = person.mind == PersonEntry.Mind.butcher;
        var mind = make.Root.Add<AISharkFinner>();
        (mind.m_playerDamage, mind.m_eatThroughObstructions) = (person.damage, true);
        // Centred 0.6 along x with radius 1.6, the trigger spans -1.0 to 2.2.
        var reach = new Thing("Reach", make.Root) { LocalPosition = new Vector3(0.6f, 0, 0) };
        var blade = new Thing("DamageCollision", reach) { Layer = GameLayers.HitPlayerOnly }.Add<SphereCollider>();
        (blade.IsTrigger, blade.Radius) = (true, ChopperReach);
    }
}

/*
 * Builds the birds and the drifting things, which carry an edible and leave no wreck. Bird gives
 * the root a body, a ball and one model for each way of moving, and tells the mind their names.
 * Adrift uses triggers in place of solid hulls and passes its bites through a TriggerBasedEdible.
 * Entries with a set time of day also get a material that can fade.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.spawning;
using Mind = SharkTide.Content.creatures.vehicles.VehicleEntry.Mind;

namespace SharkTide.Content.creatures.vehicles;

/// <summary>What is simply bitten out of the air.</summary>
public static partial class VehicleTemplates
{
    private static void Bird(CreatureBuilder make, VehicleEntry bird)
    {
        var root = make.Root;
        make.Body(GameLayers.Fish, 8).FreezeRotation = AllAxes;
        // Scaled by hand because size is put on the models and not on the root; Feathers uses the
        // same factor.
        make.Ball(0.4f * bird.size);
        make.Identity();
        Feathers(root, bird, "fly");
        if (bird.mind == Mind.alienBird)
        {
            var alien = root.Add<AIAlienPelican>();
            (alien.m_flySpeedXMin, alien.m_flySpeedXMax) = (bird.speed, bird.speed + 1);
        }
        else
        {
            // A pelican has two models under one root, where the alien bird only flies. The names
            // given to the mind below must match the clips passed to Feathers, since each model is
            // named after its clip.
            Feathers(root, bird, "swim").LocalPosition = new Vector3(0, 0.1f * bird.size, 0);
            var mind = root.Add<AIPelican>();
            mind.m_modelNameSwim = "swim";
            mind.m_animNameSwim = "swim";
            mind.m_modelNameFly = "fly";
            mind.m_animNameFly = "fly";
            // The speed in the table is the lower end: 4 gives a range from 4 to 5.
            mind.m_flySpeedXMin = bird.speed;
            mind.m_flySpeedXMax = bird.speed + 1;
            mind.m_bobbingRangeY = 0.06f;
            // It must be in the picture when it takes fright.
            (mind.m_seeSharkDistX, mind.m_seeSharkDistY) = (bird.range, 2.5f);
        }
        var edible = make.Mouthful<Edible>();
        (edible.m_noBloodOrGibs, edible.m_rotateToAttackerMouth) = (true, Edible.RotateToMouthType.swallowClosest);
        // Behind all who swim where it sits.
        var lane = make.KeepLane();
        (lane.Nearest, lane.Apart, lane.InMouth) = (2.3f, 0.1f, 0.5f);
    }

    /// <summary>A model that is named after the clip that it plays.</summary>
    private static Thing Feathers(Thing root, VehicleEntry bird, string clip)
    {
        // The name is set afterwards so that the mind finds the model by its clip, whatever
        // Creature called it.
        var model = Bodies.Creature(root, bird.BodyName, clip);
        (model.Name, model.LocalScale) = (clip, new Vector3(bird.size));
        return model;
    }

    private static void Adrift(CreatureBuilder make, VehicleEntry entry)
    {
        make.Body(GameLayers.Fish, 10).Kinematic = true;
        // Two triggers of the same shape on different layers: this one with the body on Fish, the
        // next on a child that meets only the player. Neither blocks a shark's way.
        Hull(make.Root, entry.hull, entry.middle).IsTrigger = true;
        Hull(new Thing("Touch", make.Root) { Layer = GameLayers.HitPlayerOnly }, entry.hull, entry.middle).IsTrigger = true;
        make.Identity();
        var model = Model(make.Root, entry).Add<Drifting>().Thing;
        // Things that may be there at any time keep their material and get no controller.
        if (entry.day != NightDatEffect.Environment.DayState.AnyTime)
        {
            // It fades when its time is over.
            var view = model.Get<MeshView>()!;
            view.Material = Bodies.Once("fading " + entry.name, () =>
            {
                // Copied before the shader is changed, so others that use this material stay
                // opaque. The view still has its first material here, as the new one is assigned
                // only after this returns.
                var look = view.Material!.OwnCopy();
                look.Shader = "creature_Alpha";
                return look;
            });
            make.Root.Add<SpawnedObjectPhaseDayController>().m_phaseDayNeeded = entry.day;
        }
        // Whoever flies so high need not also aim his bite.
        make.Root.Add<TriggerBasedEdible>().m_edible = Unfeeling<Edible>(make);
    }
}

/*
 * Runs endless routines around a shark in god mode. The two scenes build the swimming lab and
 * place a Director with the routine to play, while the template places a Director that keeps its
 * default. The Director remembers its own position as the middle, waits for the shark, readies it
 * and passes it to the routine. In the gallery each step goes through Act, which brings the shark
 * back to the middle first.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.spawning;

namespace SharkTide.Shows;

/// <summary>The swimming lab with a shark that nothing hurts: in one scene all shots, blasts and wrecks in turn, in the other small sharks with guns.</summary>
public static class ShotShow
{
    /// <summary>
    /// Shared by the Director, which sets it, and Act, which reads it; it must be set before the
    /// first Act.
    /// </summary>
    private static Vector3 middle;

    [Scene("ShotShow")]
    private static void Gallery() => Stage(OneAfterAnother);

    [Scene("ShooterShow")]
    private static void Shooters() => Stage(Targets);

    /// <summary>"place shows/Shots X Y" shows the same gallery at that place of the real sea.</summary>
    [Template("shows/Shots")]
    private static void InRealSea(Thing root) => root.Add<Director>();

    private static void Stage(Func<ZELK.Player, IEnumerator> acts)
    {
        SwimLab.Build();
        new Thing("Director", null, new Vector3(0, -12, 0)).Add<Director>().Acts = acts;
    }

    private static IEnumerator OneAfterAnother(ZELK.Player shark)
    {
        // Goes round for good. Each act yields a wait, so the loop gives up control even if a data
        // file has no entries.
        while (true)
        {
            foreach (var shot in DataFile.Records<ShotEntry>("hazards/shots.json")) yield return Act(() => Fire(shot, shark));
            // Starts 6 ahead and 2 above with a velocity that covers exactly that in 0.4 seconds,
            // so on a straight line it meets the shark.
            yield return Act(() => Templates.Make(Shots.Bullet, shark.position + new Vector3(6, 2, 0))!.Get<Body>()!.Velocity = new Vector3(-15, -5, 0));
            foreach (var blast in DataFile.Records<BlastEntry>("hazards/blasts.json"))
                yield return Act(() => Blasts.Get(blast.name).SetOff(Ahead(shark), true, false));
            yield return Act(() => Templates.Make(Blasts.Ink, Ahead(shark)));
            yield return Act(() => Templates.Make(Blasts.ToxicCloud, shark.position));
            yield return Act(() => Templates.Make(Blasts.IceRay, shark.position + new Vector3(1, -2, 0))!.Remove(1));
            yield return Act(() => Templates.Make("Shows/Wreck", Ahead(shark)));
            yield return Act(() => Templates.Make(Wreckage.Folder + "Sub", Ahead(shark)));
        }
    }

    private static Vector3 Ahead(ZELK.Player shark) => shark.position + new Vector3(4, 0, 0);

    /// <summary>
    /// Runs the act at once and returns the two seconds' wait for the routine to yield. The act is
    /// a lambda so that it reads the shark's position only after the teleport.
    /// </summary>
    private static object Act(Action act)
    {
        GameLogic.player!.Thing.Teleport(middle, Quaternion.Identity);
        act();
        return Wait.Seconds(2);
    }

    private static void Fire(ShotEntry entry, ZELK.Player shark)
    {
        // The near end is the mouth, the far end 6 units ahead and 1 above, or 5 above for a
        // sinking shot to give it room to fall.
        var (near, far) = (shark.mouthPoint.Position.XY0(), shark.position + new Vector3(6, entry.flight == ShotEntry.Flight.sinking ? 5 : 1, 0));
        var (from, to) = entry.ofPlayer ? (near, far) : (far, near);
        var way = (to - from).Unit();
        // The player's shots get a tuna at the far end as something to hit.
        if (entry.ofPlayer) Templates.Make("creatures/Tuna", far);
        var made = SpawnerManager.Spawn(Shots.Get(entry.name), null, from, Shooting.Along(way), 1, -1);
        // Each kind of projectile is started differently. The last case takes all others at speed
        // 9: along a way of (6, 1) that is about (8.9, 1.5). What was spawned must carry a
        // Projectile.
        switch (made.Get<Projectile>())
        {
            case AIHommingProyectile missile: missile.Init(6, 10); made.Rotation = Maths.Look(way); break;
            case AIAccurateProjectile accurate: accurate.Init(from, to, 10, true); break;
            case var shot: shot!.Init(way * 9, 10, entry.ofPlayer); break;
        }
    }

    /// <summary>
    /// The gallery makes this by its template name, so the two strings must stay the same.
    /// </summary>
    [Template("Shows/Wreck")]
    private static void Wreck(Thing root) => Wreckage.Wreck<MultipleExploder>(root, Wreckage.Plank,
        (Bodies.PropMesh("crate"), new Vector3(-0.6f, 0, 0)), (Bodies.PropMesh("barrel"), new Vector3(0.6f, 0, 0)));

    private static IEnumerator Targets(ZELK.Player shark)
    {
        foreach (var baby in (string[])["Robo", "AlienReef", "Narwhal", "Gloomhop"])
        {
            Templates.Make("Prefabs/Accessories/PF_Baby" + baby, shark.position + Dice.InsideCircle().XY0() * 3);
        }
        while (true)
        {
            // Refills the prey every 0.4 seconds, one at a time, while fewer than five fish are
            // within 7 units. A new one starts at most √(5² + 3²) ≈ 5.8 away, inside that ring.
            var near = World.FindAll<AIGenericFish>().FindAll(fish => Vector3.Distance(fish.Thing.Position, shark.position) < 7);
            if (near.Count < 5) Templates.Make("creatures/Tropical", shark.position + new Vector3(5, Dice.Between(-3, 3), 0));
            yield return Wait.Seconds(0.4f);
        }
    }

    private sealed class Director : Component
    {
        /// <summary>
        /// Set by Stage after the component is added, which is why the routine starts in FirstFrame
        /// and not in Wake. The template sets nothing and so plays the gallery.
        /// </summary>
        public Func<ZELK.Player, IEnumerator> Acts = OneAfterAnother;

        protected override void FirstFrame() => StartRoutine(Begin());

        private IEnumerator Begin()
        {
            middle = Thing.Position;
            // Gives the scene time to bring in its player, which is read without a test right
            // after.
            yield return Wait.Seconds(0.2f);
            var shark = GameLogic.player!;
            shark.Thing.Teleport(middle, Quaternion.Identity);
            (shark.velocity, shark.IsGodMode) = (Vector3.Zero, true);
            yield return Wait.Seconds(0.8f);
            yield return Acts(shark);
        }
    }
}

/*
 * Runs over whole lists instead of single cases: the identities, the template paths and the cards
 * of the sharks. Paths picks templates by folder, and OneOfEach puts one of every edible creature
 * into the sea. The long test then sends them all through stun, frost, fire and bite, and looks
 * for anything left over. Failed checks print names, so a new creature that breaks a rule can be
 * found from the message.
 */
using System.Text.RegularExpressions;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.GameTests;

/// <summary>Everything that lives in the sea, all at once.</summary>
public sealed class RosterTests : FiringRange
{
    /// <summary>Nobody meets these, or they come with a feature of their own.</summary>
    private static readonly TypeID[] withoutTemplate =
    [
        TypeID.unassigned, TypeID.numIDs, TypeID.playerSharkReef, TypeID.playerSharkGreatWhite, TypeID.stingrayCorpse,
        TypeID.alienUnused1, TypeID.alienUnused2, TypeID.alienUnused3,
        TypeID.missionShell,
        TypeID.treasureChest,
    ];

    [Fact]
    public void Every_type_has_a_template()
    {
        Begin();
        var lacking = new List<TypeID>(Enum.GetValues<TypeID>());
        // Collectables and the listed exceptions are struck first; what the templates below do not
        // strike is lacking.
        lacking.RemoveAll(static type => TypeAttributes.IsCollectable(type) || Array.IndexOf(withoutTemplate, type) >= 0);
        foreach (var path in Paths("creatures/", "Prefabs/Projectiles/", "Prefabs/Debris/", "Prefabs/Explosions/"))
        {
            // Parts that are switched off count too. Striking an identity twice does no harm, so
            // several templates may share one.
            foreach (var identity in Templates.Get(path)!.GetAllBelow<TypeAttributes>(withInactive: true)) lacking.Remove(identity.ID);
        }
        Assert.True(lacking.Count == 0, string.Join(' ', lacking));
    }

    private static List<string> Paths(params string[] folders) =>
        new List<string>(Templates.Paths).FindAll(path => Array.Exists(folders, f => path.StartsWith(f, StringComparison.Ordinal)));

    [Fact]
    public void A_shark_can_eat_what_its_card_shows_as_its_prey()
    {
        Begin();
        foreach (var eater in Deza._Instance._SharkStats.AllStats)
        {
            foreach (var icon in eater.eatIconsName)
            {
                // The icon's name may carry a prefix or an ending, but nothing else: GreatWhite
                // finds creatures/EnemySharkGreatWhite, while Crab finds CrabNormal and not
                // CrabSmall.
                var wild = new Regex($"^creatures/(Alien)?(Enemy)?(Shark)?{icon}(Normal|Dick|us)?$", RegexOptions.IgnoreCase);
                var prey = Paths("creatures/").FindAll(wild.IsMatch).ConvertAll(static path => Templates.Get(path)!.Get<Edible>()!);
                // Must be checked first, since the check of all prey passes on an empty list.
                Assert.True(prey.Count > 0, $"{eater.sharkType}: nobody meets a {icon}");
                // Shark types are compared by their order, so the smallest shark that may eat the
                // prey must not come after this one.
                Assert.All(prey, one => Assert.True(one.m_minSharkType <= eater.gameplayType, $"{eater.sharkType}: a {icon} is too large for it"));
            }
        }
    }

    [Theory]
    [InlineData(SharkType.reef, AI.State.chase)]
    [InlineData(SharkType.mako, AI.State.evade)]
    [InlineData(SharkType.greatWhite, AI.State.evade)]
    public void A_barracuda_hunts_only_sharks_that_are_too_small_to_eat_it(SharkType type, AI.State state)
    {
        Begin(type);
        var fish = Put("Barracuda", shark.position + new Vector3(-5, 0, 0));
        Frames(3);
        Assert.Equal(state, fish.Get<AIGenericFish>()!.state);
    }

    /// <summary>Far apart in open water, out of the shark's sight.</summary>
    private static List<Edible> OneOfEach()
    {
        var all = new List<Edible>();
        foreach (var path in Paths("creatures/"))
        {
            // The slash after the folder's name stands at index 9; a later one means a subfolder,
            // which is skipped like anything that cannot be eaten.
            if (path.LastIndexOf('/') > "creatures".Length || !Templates.Get(path)!.Has<Edible>()) continue;
            // The count so far sets the place: 300 for the first, 360 for the second, and so on.
            all.Add(Put(path["creatures/".Length..], new Vector3(300 + 60 * all.Count, -8, 0)).Get<Edible>()!);
        }
        return all;
    }

    [Theory]
    [InlineData(Edible.KillStyle.normal, false)]
    [InlineData(Edible.KillStyle.instagibs, true)]
    public void Every_creature_lives_is_stunned_frozen_burnt_and_eaten_and_leaves_nothing(Edible.KillStyle style, bool burns)
    {
        Begin(SharkType.zadirevo);
        // Bodies that were there before the creatures came are not counted as leftovers at the
        // end.
        var before = World.FindAll<Body>();
        var all = OneOfEach();
        // An earlier step may have killed some, so each step acts only on those still alive, and
        // then waits once for all.
        void Each(Action<Edible> act, float seconds)
        {
            foreach (var one in all) if (one.Alive()) act(one);
            Seconds(seconds);
        }
        Seconds(0.5f);
        // Stun and frost last 0.2 seconds and are given 0.9, so nobody may still be held when the
        // check comes.
        Each(static e => { if (e.CanBeLaserStunned(true)) e.OnLaserStun(0.2f, true); }, 0.9f);
        Each(static e => { if (e.CanBeFrozen()) e.OnFreeze(0.2f); }, 0.9f);
        Assert.Empty(Names(all.FindAll(static e => e.Alive() && e.On && !e.isDying && (e.IsLaserStunned || e.IsFrozen))));
        if (burns) Each(static e => e.OnIgnite(0.3f, null), 0.5f);
        // Eight seconds leave time for corpses and pieces to go as well.
        Each(e => Eat(e, style), 8);
        Assert.Empty(Names(all.FindAll(static e => e.Alive())));
        // Who got out of a cage or off a boat lives on, and bolts go back to their pool by its clock.
        Assert.Empty(Names(World.FindAll<Body>().FindAll(b => !before.Contains(b) && b.Thing.GetAbove<Edible>() == null && !b.Thing.Has<PooledObject>())));
        Assert.Empty(World.FindAll<IceCube>());
    }

    private void Eat(Edible prey, Edible.KillStyle style)
    {
        // An invader has hit points and outlasts single bites, so it is killed first and one bite
        // is enough.
        prey.Get<AIEnemyPlayers>()?.Kill();
        if (style == Edible.KillStyle.normal) prey.Thing.Teleport(shark.mouthPoint.Position);
        var kills = new KillAccumulator(prey.position, 0, true);
        prey.OnBitten(shark.eater, style, kills);
        // Comes after the bite, which puts its kill into the accumulator.
        kills.ProcessKills(true);
    }

    /// <summary>
    /// A set, so a name that fails many times is printed once.
    /// </summary>
    private static HashSet<string> Names<T>(List<T> parts) where T : Component => [.. parts.ConvertAll(static p => p.Thing.Name)];
}

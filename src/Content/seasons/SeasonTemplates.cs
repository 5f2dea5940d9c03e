/*
 * Turns the entries of seasons.json into templates. CreatureBuilder.Register hands each entry to
 * Build, which makes either Santa or a treat that can be eaten; Register then goes through the
 * same entries and adds a place template, filled by Furnish, or a second path for pieces. Gems are
 * split off on purpose: the treat itself gives none, and the spawner data of its place holds the
 * chances. Deathball is a template of its own, outside that table.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;

namespace SharkTide.Content.seasons;

/// <summary>Makes a template of everything that comes with a season, and one of its places where those say what it holds.</summary>
public static partial class SeasonTemplates
{
    /// <summary>
    /// The order matters: Register makes places for all kinds before piece, so a new kind that
    /// needs one must stand before it, and one that does not must stand after.
    /// </summary>
    public enum Kind { egg, bauble, pudding, decoration, pumpkin, piece, santa, huntItem }

    public sealed class Entry : CreatureEntry
    {
        public Kind kind;
        public XmasEdible.XmasDecoType sort;
        public float size = 1.3f;
        public string halo = "FFE890";
        public Luring.Dance dance;
    }

    /// <summary>Six in ten hold coins, one in a hundred a gem.</summary>
    private const float CoinsBelow = 0.6f, GemsBelow = 0.61f;

    [Registers]
    private static void Register()
    {
        foreach (var entry in CreatureBuilder.Register<Entry>("seasons.json", Build))
        {
            if (entry.kind < Kind.piece) Templates.Register(SpawnPlaces.Folder + entry.name, root => Furnish(root, entry));
            // A piece is built a second time under this path, with the same Build, and gets no
            // place template from here.
            if (entry.kind == Kind.piece)
                Templates.Register("Prefabs/LiveEventsCollectables/" + entry.name, root => Build(new CreatureBuilder(root, entry), entry));
        }
    }

    private static void Build(CreatureBuilder make, Entry entry)
    {
        // Santa brings his own body, figure and edible, so none of the treat's steps below may run
        // for him.
        if (entry.kind == Kind.santa) { Santa(make); return; }
        ShowTreat(make, entry);
        var edible = entry.kind switch
        {
            Kind.egg => make.Mouthful<EasterEggEdible>(),
            Kind.bauble => make.Mouthful<ChristmasBaubleEdible>(),
            Kind.pudding => make.Mouthful<ChristmasPuddingEdible>(),
            Kind.decoration => make.Mouthful<XmasEdible>(),
            Kind.pumpkin => make.Mouthful<PumpkinEdible>(),
            Kind.huntItem => make.Mouthful<BottleEdible>(),
            _ => make.Mouthful<Edible>(),
        };
        Mines.MakeMetal(edible).m_allowVortexStun = false;
        // Only a place's draw gives a gem.
        edible.m_gemsForKilling = 0;
        if (edible is XmasEdible sweet) sweet.m_decoType = entry.sort;
    }

    private static void ShowTreat(CreatureBuilder make, Entry entry)
    {
        // The radius is half the size, so the default size of 1.3 gives 0.65. Only the model is
        // scaled, not the root, hence the size is passed on again to the lure.
        make.Hanging(0.5f * entry.size, isFind: entry.kind is Kind.piece or Kind.huntItem);
        var model = Bodies.Prop(new Thing("Model", make.Root) { LocalScale = new Vector3(entry.size) }, entry.body);
        model.Get<MeshView>()!.Material = Bodies.PropLook(entry.body, 0.2f);
        Luring.Add(make.Root, model, entry.dance, entry.size, Colour.Hex(entry.halo));
    }

    private static void Furnish(Thing place, Entry entry)
    {
        switch (entry.kind)
        {
            case Kind.egg: place.Add<EasterEggSpawnerData>().m_coins = entry.coins; break;
            case Kind.pumpkin: place.Add<PumpkinSpawnerData>().m_coins = entry.coins; break;
            case Kind.bauble: Fill(place.Add<ChristmasBaubleSpawnerData>(), entry); break;
            case Kind.pudding: Fill(place.Add<ChristmasPuddingSpawnerData>(), entry); break;
            // Register calls this only for kinds before piece, so what arrives here is a
            // decoration.
            default: Fill(place.Add<BottleSpawnerData>(), entry); break;
        }
    }

    /// <summary>
    /// The two factors are limits on one scale and not separate chances: coins lie below 0.6, and a
    /// gem in the 0.01 between 0.6 and 0.61. Raising CoinsBelow alone would eat up the gems' share.
    /// </summary>
    private static void Fill(RewardSpawnerData data, Entry entry)
    {
        data.m_points = entry.points;
        data.m_coins = entry.coins;
        data.m_gems = entry.gems;
        data.m_health = entry.health;
        (data.m_coinsFactor, data.m_gemsFactor) = (CoinsBelow, GemsBelow);
    }

    /// <summary>The prize of the pumpkin hunt: a football that kills what it rolls into, and pays after its last kill.</summary>
    [Template(CreatureBuilder.Folder + "Deathball")]
    private static void Deathball(Thing root)
    {
        ToyTemplates.Ball(root, "evil-football").Kinematic = true;
        root.Add<Football_Evil>();
        // The trigger sits on a child because it needs a layer of its own, while the ball keeps
        // the layer of its root.
        var reach = new Thing("Reach", root) { Layer = GameLayers.HitAllEdibles }.Add<SphereCollider>();
        (reach.IsTrigger, reach.Radius) = (true, 0.7f);
        var ball = root.Add<Projectile>();
        (ball.m_reaction, ball.m_PersistantProjectileClass) = (Projectile.Reaction.killOnTouch, Projectile.PersistantProjectileClass.deathBall);
        ball.m_collideOnPlayer = false;
        ball.m_DontDestroyOnCollision = true;
        ball.m_damageBlood = ZELK.Player.DamageBlood.none;
        (ball.m_PersistantDeathPoints, ball.m_PersistantDeathCoins) = (2000, 100);
        Blasts.Playing(new Thing("Shine", root), "treasureShine");
    }
}

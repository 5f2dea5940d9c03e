using System.Linq;
using System.Reflection;
using SharkTide.Content.bodies.sharks;
using Player = ZELK.Player;

namespace SharkTide.Content.player.powers;

/// <summary>A shark's template while it gets its powers. Places and lengths are those of size 1; the nose points along x.</summary>
internal sealed class SharkBuilder(Thing root, SharkType type)
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ILookup<SharkType, MethodInfo> builders = (
        from holder in typeof(SharkBuilder).Assembly.GetTypes()
        where holder.Namespace == typeof(SharkBuilder).Namespace
        from method in holder.GetMethods(Statics)
        from shark in method.GetCustomAttribute<PowerOfAttribute>()?.Sharks ?? []
        orderby holder.Name, method.MetadataToken
        select (shark, method)).ToLookup(found => found.shark, found => found.method);

    public Thing Root => root;
    public SharkType Type => type;
    public Player Player { get; } = root.Get<Player>()!;
    public ClipPlayer Clips { get; } = root.GetBelow<ClipPlayer>(withInactive: true)!;
    public SkinnedView Skin { get; } = root.GetBelow<SkinnedView>(withInactive: true)!;
    public float Length { get; } = SharkLooks.Get(type.ToString()).Length;

    /// <summary>Where the mouth is, seen from the root.</summary>
    public Vector3 Mouth => root.FindBelow("MouthPoint")!.Position - root.Position;

    public void GivePowers() { foreach (var method in builders[type]) method.CreateDelegate<Action<SharkBuilder>>()(this); }

    /// <summary>One of the root's sound sources, such as <see cref="Powers.RoarVoice"/>.</summary>
    public SoundSource Voice(int number) => root.GetAll<SoundSource>()[number];

    /// <summary>Below the model, which swings round before the root does.</summary>
    public Thing Child(string name, Vector3 at = default, int layer = GameLayers.Player) => new(name, Clips.Thing, at) { Layer = layer };

    /// <summary>A preset on a child of its own, silent until it is played.</summary>
    public ParticleView Effect(string preset, Vector3 at = default) => ParticleView.AddTo(Child(preset, at), preset)!;

    /// <summary>Its rim pulses between two strengths, so many seconds each way.</summary>
    public void Glow(float dim, float bright, float seconds)
    {
        var glow = root.Add<ZELK.GhostSharkGlowing>();
        glow.m_renderer = [Skin];
        glow.m_minIntensity = dim;
        glow.m_maxIntensity = bright;
        glow.m_glowMaxTime = seconds;
    }

    /// <summary>What the boost switches on and off.</summary>
    public T Ability<T>(Player.SpecialAbility kind, T ability) where T : ZELK.AbilityControl
    {
        (Player.m_specialAbility, Player.m_ability) = (kind, ability);
        return ability;
    }

    /// <summary>The clip tells the components of the root ("OnAnimEvent") when it has run so far, from above 0 to below 1.</summary>
    public void Event(AnimControl.AnimID clip, float share, AnimControl.AnimEvent what, float data = 0)
    {
        var bound = root.Get<AnimControl>()!.m_availableAnims;
        var i = Array.FindIndex(bound, available => available.id == clip);
        var added = new AnimControl.AnimEventData(share * Clips[bound[i].name]!.Length, what, data);
        bound[i] = bound[i] with { animEvents = [.. bound[i].animEvents, added] };
    }

    /// <summary>A ball that kills prey and mines while its object is on; it begins off. Live events count its kills by its name.</summary>
    public TriggerKillEnemies KillObject(string name, Vector3 at, float radius, Edible.DeathCause cause,
        ParticleManager.ID effect = ParticleManager.ID.whipImpact, bool breaksWalls = false)
    {
        var thing = Child(name, at, breaksWalls ? GameLayers.PlayerShot : GameLayers.HitAllEdibles);
        thing.On = false;
        var ball = thing.Add<SphereCollider>();
        (ball.Radius, ball.IsTrigger) = (radius, true);
        var killer = thing.Add<TriggerKillEnemies>();
        killer.causeOfDeath = cause;
        killer.m_vfx = effect;
        killer.m_destroyWall = breaksWalls;
        return killer;
    }
}

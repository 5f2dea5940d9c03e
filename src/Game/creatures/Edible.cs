/// <summary>Can be eaten.</summary>
public partial class Edible : Component
{
    public enum KillStyle { normal, instakill, instagibs }

    public enum DeathCause
    {
        Eaten, BlownUp, Meteor, SelfDestruct, Skewered, AtomicBreath, Stomped, VoidMouth, Drilled, Whip, Saw, HornBlade, RaysOfExtintion,
        HeartBeat, Poisoned,
    }

    /// <summary>Points and coins for whoever eats it.</summary>
    [Stored] public int pointsForKilling, cash;

    [Stored] public float m_healthForKilling;

    public TypeAttributes? TypeAttributes => Get<TypeAttributes>();
    public TypeAttributes.TypeID TypeID => Get<TypeAttributes>() is { } type ? type.ID : global::TypeAttributes.TypeID.unassigned;
    public ObjectStrings? ObjectStrings => Get<ObjectStrings>();

    /// <summary>The one entry of a bite; true when it was eaten.</summary>
    public virtual bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator killAccumulator)
    {
        SpawnerManager.KillObject(Thing, false);
        return true;
    }
}

/// <summary>Can be eaten.</summary>
public partial class Edible : Component
{
    public enum KillStyle { normal, instakill, instagibs }

    /// <summary>The one entry of a bite; true when it was eaten.</summary>
    public virtual bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator killAccumulator)
    {
        SpawnerManager.KillObject(Thing, false);
        return true;
    }
}

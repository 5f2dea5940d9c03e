/*
 * On waking, looks at the components beside it to learn whether its subject is already collected,
 * and if so removes the whole Thing.
 */
using TypeID = TypeAttributes.TypeID;

/// <summary>A marker on the map that is gone once its subject has been collected.</summary>
public sealed class MapObject : Component
{
    protected override void Wake() { if (HaveIBeenCollected()) Thing.Remove(); }

    public bool HaveIBeenCollected()
    {
        if (Get<MissionShellData>() is { } shell)
        {
            return shell.missionToUnlock.Alive() && shell.missionToUnlock.Status != MissionStatus.eUnavailable;
        }
        if (!App.killManager.Alive() || Get<TypeAttributes>() is not { } kind) return false;
        if (kind.ID is >= TypeID.collectableItem1 and <= TypeID.collectableItem15)
        {
            return App.killManager.m_isCollectableCollected[kind.ID - TypeID.collectableItem1];
        }
        // The egg's key stands after the first colon: "a:7" and "a:7:b" both give 7, and a name
        // without a colon counts as not collected.
        return kind.ID == TypeID.easterEgg && Thing.Name.Split(':') is [_, var egg, ..]
            && SpawnerManager.IsSpawnerPermanentlyDeleted("SP_EasterEgg_" + egg);
    }
}

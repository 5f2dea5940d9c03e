/// <summary>Lowers a cage of divers on a rope, and does not come back once the cage is gone.</summary>
public class AISharkCageBoat : AI
{
    [Stored] public Thing m_ropePrefab = null!, m_cagePrefab = null!;
    [Stored] public float m_cageDepth = 20, m_cageScale = 1;
    [Stored] public string m_ropeTopName = "RopePointTop", m_ropeBottomName = "RopePointBottom";

    private GenericRope? m_rope;
    private SharkCage? m_objCage;
    private bool m_cageDestroyed;

    protected override void FirstFrame()
    {
        var top = Thing.FindBelow(m_ropeTopName)!;
        // This may change the depth, so it has to come before the cage's place is worked out.
        SharkCageSpawnerData.CheckOverrideCageDepth(Thing, ref m_cageDepth);
        // The cage starts straight below the top of the rope, in the plane where z is 0.
        var at = new Vector3(top.Position.X, -m_cageDepth, 0);
        var cage = SpawnerManager.Spawn(m_cagePrefab, null, at, Quaternion.Identity, m_cageScale, -1);
        m_objCage = cage.Get<SharkCage>()!;
        m_objCage.Init(this);
        // The hinge bears the cage; it joins the body under the rope's top to the cage's own. The
        // rope is a separate object strung between the two points.
        top.GetBelow<Body>()!.Add<Hinge>().Other = cage.Get<Body>();
        m_rope = SpawnerManager.Spawn(m_ropePrefab, null, Vector3.Zero, Quaternion.Identity, 1, -1).Get<GenericRope>()!;
        m_rope.SetTransforms(top, cage.FindBelow(m_ropeBottomName)!);
        Get<SpawnedObject>()?.SetCullingDependent(cage.GetBelow<View>());
    }

    protected override void Frame()
    {
        if (m_rope.Alive()) m_rope.sagFactor = 1;
        if (m_objCage.Alive() || m_cageDestroyed) return;
        // Remembered so that the boat asks for its removal once, not in each frame after the loss.
        m_cageDestroyed = true;
        if (Get<SpawnedObject>() is { } link) link.requestKill = true;
    }

    protected override void Removed()
    {
        if (World.IsUnloading) return;
        if (m_rope.Alive()) SpawnerManager.KillObject(m_rope.Thing, false);
        if (!m_objCage.Alive()) return;
        // The cage hears of the loss while it still exists, so this comes before it is killed.
        m_objCage.OnParentBoatDestroyed();
        SpawnerManager.KillObject(m_objCage.Thing, false);
    }
}

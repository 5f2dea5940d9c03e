/// <summary>A diver who aims at the shark and shoots spears.</summary>
public class AIDiverSpearGun : AIDiver
{
    [Stored] public Thing m_spearPrefab = null!;
    [Stored] public float m_spearSpeed = 10;

    private DiverSpearGunMovementControl m_diverMovementControl = null!;
    private Thing m_muzzlePoint = null!;

    protected override void FirstFrame()
    {
        m_diverMovementControl = Get<DiverSpearGunMovementControl>()!;
        m_muzzlePoint = Thing.FindBelow("MuzzlePoint")!;
        base.FirstFrame();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // He takes aim afresh in each frame of the attack clip, before the base call, so that it
        // works with the current direction. If the target is gone, he points straight ahead.
        if (ClipNow == AnimControl.State.attack)
        {
            m_diverMovementControl.aimingDirection =
                m_targetObject.Alive() ? (m_targetObject.Position - Thing.Position).Unit() : Thing.Right;
        }
        base.Frame();
    }

    public override void OnAnimEvent(AnimControl.AnimEventData data)
    {
        // The spear leaves at the clip's shoot event, by which time the target may have gone; then
        // no shot is fired.
        if (data.animEvent == AnimControl.AnimEvent.shoot && m_targetObject.Alive()) FireAt(m_targetObject);
    }

    private void FireAt(Thing target)
    {
        // For a shark with IsRuroru the middle of its collider is the goal instead of its
        // position, provided it has a collider.
        var isMonster = GameLogic.player is { IsRuroru: true } shark && shark.Thing == target;
        var goal = isMonster && target.Get<Collider>() is { } body ? body.WorldBounds.Centre : target.Position;
        // Measured from the diver, as the aiming direction is, while the spear itself starts at
        // the muzzle. The same unit vector gives both its turn and its velocity.
        var way = (goal - Thing.Position).Unit();
        var turn = Maths.About(Vector3.UnitZ, Util.ToAngleDegreesXY(way));
        var spear = SpawnerManager.Spawn(m_spearPrefab, null, m_muzzlePoint.Position, turn, 1, -1);
        spear.Get<Projectile>()!.Init(way * m_spearSpeed, m_playerAttackDamage, false);
        Surroundings.Play(Sfx.sfx_torpidolauch, Thing.Position);
    }
}

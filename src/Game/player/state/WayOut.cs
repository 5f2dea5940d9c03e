using Area = AreaTransitionManager.Area;

namespace ZELK;

/// <summary>
/// The last resort of a shark that lies within solid rock, where nothing touches it any more: after some moments it is back where it was last
/// in the open.
/// </summary>
internal sealed class WayOut(Player shark)
{
    private const float SecondsBetweenLooks = 1;
    private const int LooksUntilSure = 3;

    /// <summary>Nobody swims so far between two looks: who is there all the same was put there, and that place is as good as any.</summary>
    private const float Farthest = 60;

    private Vector3? lastOpen;
    private float untilNextLook;
    private int looksInRock;

    /// <summary>Doors, portals and powers may lead through rock.</summary>
    private bool IsOnItsOwn => !shark.isDead && !shark.isInCinematic && !PortalController.IsTravelling && Player.CurrentArea != Area.Hyperspace;

    public void Update()
    {
        if ((untilNextLook -= Clock.Delta) > 0) return;
        untilNextLook = SecondsBetweenLooks;
        if (!IsOnItsOwn)
        {
            looksInRock = 0;
            return;
        }
        if (lastOpen is not { } open || looksInRock == 0 && Vector3.Distance(open, shark.position) > Farthest || IsInTheOpen(open))
        {
            (lastOpen, looksInRock) = (shark.position, 0);
            return;
        }
        if (++looksInRock < LooksUntilSure) return;
        looksInRock = 0;
        ZELKLogger.LogInfo($"{shark.SharkType} lay in rock at {shark.position}, and is back at {open}");
        shark.Thing.Teleport(open);
        shark.ResetVelocity();
        if (GameLogic.gameCamera is { } camera) camera.Snap();
    }

    /// <summary>Each look goes along another line: one that meets a seam of the land may see through it.</summary>
    private bool IsInTheOpen(Vector3 open)
    {
        var aside = 0.3f + 0.4f * looksInRock;
        return CrossWallsAbility.IsInWater(shark.position.WithZ(aside), open.WithZ(aside));
    }
}

using Area = AreaTransitionManager.Area;

namespace ZELK;

/// <summary>Which way the shark came: how far it swam, and where it was last safe.</summary>
internal sealed class Logbook(Player shark)
{
    private Vector3 m_previousPos;
    private bool m_isLiveEventLoading = true;

    /// <summary>Where <see cref="LastGood"/> lies; it is of no use in another area.</summary>
    private Area m_lastGoodArea;

    public Vector3 LastGood { get; set; }
    public Vector3 LastUnderwater { get; set; }
    public float LastStep { get; set; }
    public bool HasMoved => shark.position != m_previousPos;

    /// <summary>The way from the loading place does not count.</summary>
    public void BeginRun()
    {
        m_isLiveEventLoading = false;
        Skip();
    }

    /// <summary>The way to here is no way that it swam.</summary>
    public void Skip() => m_previousPos = shark.position;

    public void CountWay()
    {
        var place = shark.position;
        if (shark.cinematicState == Player.CinematicState.none && !m_isLiveEventLoading)
        {
            LastStep = Vector3.Distance(place, m_previousPos);
            GameLogic.distTravelledThisTime += LastStep;
            if (place.Y < 0) GameLogic.distSwamThisTime += LastStep;
        }
        m_previousPos = place;
    }

    /// <summary>A shark that is put back on the land dries out again.</summary>
    public void RememberPlace(bool isSafe)
    {
        if (shark.position.Y >= 0) return;
        LastUnderwater = shark.position;
        if (isSafe) (LastGood, m_lastGoodArea) = (shark.position, Player.CurrentArea);
    }

    /// <summary>A safe place in another area is of no use; then the last one under water does, or the spot where it died.</summary>
    public Vector3 GetPlaceForRescue()
    {
        if (m_lastGoodArea == Player.CurrentArea) return LastGood;
        return LastUnderwater != Vector3.Zero ? LastUnderwater : shark.position;
    }
}

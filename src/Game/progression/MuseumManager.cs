/// <summary>Counts what the player has eaten, kind by kind.</summary>
public sealed partial class MuseumManager
{
    public void IncreaseTimesEaten(TypeAttributes? attrib)
    {
        if (attrib.Alive()) GameLogic.LiveEventSession?.EatEnemy(attrib);
    }

    public void ResetIsNewForAllFish() { }
}

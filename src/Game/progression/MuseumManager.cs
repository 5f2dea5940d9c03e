/// <summary>Counts what the player has eaten, kind by kind.</summary>
public sealed partial class MuseumManager
{
    /// <summary>One kind of creature, or a few that count as one.</summary>
    [Record]
    public sealed partial class MuseumFish
    {
        /// <summary>The save knows it by this name: no full stop in it.</summary>
        public string EnglishName = "";
        public int TimesEaten;
        public bool IsNew;
    }

    public MuseumFish[] items = [];

    public void IncreaseTimesEaten(TypeAttributes? attrib)
    {
        if (attrib.Alive()) GameLogic.LiveEventSession?.EatEnemy(attrib);
    }

    public void ResetIsNewForAllFish() { }
}

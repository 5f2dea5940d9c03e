using Stat = GameStats.StatsType;

/// <summary>Writes the player's statistics, in their order, into the labels named "Amount" below it.</summary>
public sealed class Menu_InfoStats : UIMenu
{
    protected override void FirstFrame()
    {
        var labels = Thing.GetAllBelow<Label>().FindAll(static label => label.Thing.Name == "Amount");
        for (var i = 0; i < GameStats.eMaxStats; i++)
        {
            var value = Deza._Instance._GameStats.GetStat((Stat)i);
            labels[i].Text = (Stat)i is Stat.bestSurvivalTime or Stat.totalTime
                ? ZELK.ZELKUtilities.FormatSeconds(value) : Amounts.Of(value);
        }
    }
}

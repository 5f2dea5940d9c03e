/// <summary>A cage that is bitten flies apart.</summary>
public class SharkCageEdible : Edible
{
    public override bool OnBitten(Eater? eater, KillStyle killStyle, KillAccumulator? killAccumulator)
    {
        var isEaten = base.OnBitten(eater, killStyle, killAccumulator);
        // Raised whatever the base call returned, so a refused bite also asks the cage to explode.
        if (Get<SharkCage>() is { } cage) cage.m_requestExplode = cage.m_explodeDueToEating = true;
        return isEaten;
    }
}

/// <summary>A creature that has a last word: its kill text rises from the mouth that eats it.</summary>
public abstract class AIKillStrings : AI
{
    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        if (!eater.Alive()) return;
        base.OnBitten(eater, killAccumulator);
        var mouth = eater.mouthPoint;
        if (!eater.isPlayer || !mouth.Alive()) return;
        if (Get<ObjectStrings>()?.StrSingleKill(false, false, false, -1) is { } text) Surroundings.Say(text, mouth.Position);
    }
}

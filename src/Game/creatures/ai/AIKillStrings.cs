/// <summary>A creature that has a last word: its kill text rises from the mouth that eats it.</summary>
public abstract class AIKillStrings : AI
{
    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        if (!eater.Alive()) return;
        base.OnBitten(eater, killAccumulator);
        if (!eater.isPlayer || Get<ObjectStrings>()?.StrSingleKill(false, false, false, -1) is not { } text) return;
        if (eater.mouthPoint is { } mouth) ScreenMessage.Float(text, mouth.Position);
    }
}

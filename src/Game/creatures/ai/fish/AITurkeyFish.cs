/// <summary>It gobbles as it lunges.</summary>
public class AITurkeyFish : AIHangingBiter
{
    protected override Sfx Cry => Sfx.sfx_TurkeyGobble;
}

/// <summary>It gobbles as it lunges.</summary>
public class AITurkeyFish : AIHangingBiter
{
    protected override SoundPlayer.SoundEffect Cry => SoundPlayer.SoundEffect.sfx_TurkeyGobble;
}

namespace ZELK;

/// <summary>Hits, fire, ice, poison and shocks.</summary>
public partial class Player
{
    /// <summary>The one entry of everything that hurts the shark.</summary>
    public void OnAttackDamage(float damage, Thing? go, DamageBlood damageBlood, bool countBitten) { }

    public bool OnIceTouch(float damageRate, float damageTime, Colour damageTint, Thing? go, bool freezePlayer, string sender) => false;
    public bool OnPoisonTouch(float damageRate, float damageTime, Colour damageTint, Thing? go) => false;
    public void StopPoisoning(bool invincible) { }
    public void TryIgniteForSeconds(string attacker, float damagePerSecond, float igniteTimeSeconds) { }
    public void TryShockForSeconds(string attacker, float shockDamageRate, float shockDuration) { }
    public void CheckStruggleEscape(float linearSpeed, float desiredPitch) { }
    private void UpdateTimedStackingDamage() { }
}

namespace ZELK;

/// <summary>What the shark is safe from, and the shield that shows it.</summary>
public partial class Player
{
    public bool FireImmunity => false;
    public bool IceImmunity => false;
    public bool ElectricityImmunity => false;
    public bool ExplosionImmunity => false;
    public bool RoboMineImmunity => false;
    public bool ProjectileImmunity => false;
    public bool BeachAndDeepWaterImmunity => false;
    public void InstantiateFireShield() { }
    public void EnableShield(bool value) { }
    public void EnableShield(bool value, string color) { }
    public void FlashFireShield() { }
    public void ActivateMoonShield() { }
    public bool HasFlakJacket() => false;
    public void UseFlakJacket() { }
    public bool HasCrabFork() => false;
    private void UpdateFireImmunityByTime() { }
    private void UpdateElectricityImmunityByTime() { }
}

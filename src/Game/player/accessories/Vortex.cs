/// <summary>Sucks in what swims ahead. It does not yet.</summary>
public class Vortex : Component
{
    public bool controlPressed { protected get; set; }
    public bool isSuctionActive => false;

    /// <summary>The shark's own vortex works, or is being started.</summary>
    public bool isActive => false;

    /// <summary>Where something that is sucked in belongs after so many seconds.</summary>
    public Vector3 GetSuctionPos(float time, float randomiser, float radiusScale, float timeScale) => Thing.Position;

    public virtual void RequestEnable() { }
    public virtual void RequestDisable() { }
    public virtual void OnPlayerDead() { }
    public void OnPlayerCameBackToLife() { }
}

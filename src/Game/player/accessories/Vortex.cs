/// <summary>Sucks in what swims ahead. It does not yet.</summary>
public class Vortex : Component
{
    public bool controlPressed { protected get; set; }
    public bool isSuctionActive => false;

    /// <summary>The shark's own vortex works, or is being started.</summary>
    public bool isActive => false;

    /// <summary>Where something that is sucked in belongs after so many seconds.</summary>
    public Vector3 GetSuctionPos(float time, float randomiser, float radiusScale, float timeScale) => Thing.Position;

    /// <summary>Sends a body towards that place, more slowly on the last unit.</summary>
    public void MoveObjectToSuctionPos(Body body, float moveSpeed, float time, float randomiser, float radiusScale, float timeScale)
    {
        var way = GetSuctionPos(time, randomiser, radiusScale, timeScale) - body.Thing.Position;
        (body.Velocity, body.AngularVelocity) = (way.Unit() * moveSpeed * MathF.Min(way.Length(), 1), Vector3.Zero);
    }

    public virtual void RequestEnable() { }
    public virtual void RequestDisable() { }
    public virtual void OnPlayerDead() { }
    public void OnPlayerCameBackToLife() { }
}

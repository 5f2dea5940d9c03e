/// <summary>Marks on the map where the invaders of this run come from.</summary>
public sealed class UIHudMapSharkInvaders : Component
{
    [Stored] public Thing SharkInvaderIcon = null!;

    public void SetupSharkInvaderIcons(List<SharkInvadersManager.Invader> invaders)
    {
        foreach (var invader in invaders)
        {
            if (invader.mSpawner.OrNone() is not { } place || invader.mDef is not { } who) continue;
            var marker = Templates.Make(SharkInvaderIcon, under: Thing);
            marker.Get<MapPin>()!.m_point = place.Thing.Position;
            // The question comes first: it clears the mark of a place whose invader is back.
            var canSpawn = place.CanSpawn();
            marker.Get<UIHudMapSharkInvaderObject>()!.SetUpSharkInvaderObject(who.avatar, who.GetName(), canSpawn, place.HasBeenKilled);
        }
    }
}

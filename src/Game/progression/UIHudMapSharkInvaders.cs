/// <summary>Marks on the map where invaders come from. Not available yet.</summary>
public sealed class UIHudMapSharkInvaders : Component
{
    public void SetupSharkInvaderIcons(List<SharkInvadersManager.Invader> invaders) { }
}

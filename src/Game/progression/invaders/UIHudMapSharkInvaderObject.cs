/// <summary>One invader on the map: grey while it is away, and scratched out when the player has seen to that.</summary>
public sealed class UIHudMapSharkInvaderObject : Component
{
    [Stored] public Image m_avatarSprite = null!;
    [Stored] public Label m_name = null!;
    [Stored] public UIColorFX AvatarColor = null!, FrontRingColor = null!, BackGroundColor = null!, BackRingColor = null!;
    [Stored] public Thing ScratchAnim = null!;

    public void SetUpSharkInvaderObject(int avatar, string name, bool canSpawn, bool killed)
    {
        (m_avatarSprite.Sprite, m_name.Text) = (Atlas.GetSuperSharkAvatar(avatar), name);
        AvatarColor.saturation = FrontRingColor.saturation = BackGroundColor.saturation = BackRingColor.saturation = canSpawn ? 0 : -1;
        ScratchAnim.On = killed && !canSpawn;
    }
}

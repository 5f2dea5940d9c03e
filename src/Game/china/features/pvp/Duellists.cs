namespace QZM;

/// <summary>Shows the sharks of a match, facing each other.</summary>
public static class Duellists
{
    /// <summary>Degrees towards the viewer. Less than in the row: at the side of the picture one sees more of the nose anyway.</summary>
    private const float Turned = 10;

    /// <summary>In what the player's shark wears now.</summary>
    public static void ShowOwn(SharkLoader loader, SharkType shark)
    {
        loader.showShark(shark, QZMSharkPosition.left(shark));
        Turn(loader, Turned);
    }

    /// <summary>As it was dressed for its match.</summary>
    public static void ShowLeft(SharkLoader loader, QZMPlayerVO side) => Put(loader, side, QZMSharkPosition.left(side.sharkType), Turned);

    public static void ShowRight(SharkLoader loader, QZMPlayerVO side) =>
        Put(loader, side, QZMSharkPosition.right(side.sharkType), 180 - Turned);

    private static void Put(SharkLoader loader, QZMPlayerVO side, Vector3 at, float heading)
    {
        if (side.canDisplayShark) loader.showShark(side.sharkType, at, PVPUIManager.parseEquipments(side.equipments));
        else loader.showTip();
        Turn(loader, heading);
    }

    private static void Turn(SharkLoader loader, float heading)
    {
        if (loader.shark.OrNone() is not { } shark || shark.Get<Menu_Shark>() is not { } dressed || dressed.m_model.OrNone() is not { } model) return;
        shark.LocalAngles = new Vector3(0, heading - model.LocalAngles.Y, 0);
        CallBackBaby(shark);
        dressed.OnAccessoriesAttached += () => CallBackBaby(shark);
    }

    /// <summary>A shark's own baby swims ahead of it, which is between the two here: it comes along below.</summary>
    private static void CallBackBaby(Thing shark)
    {
        if (shark.GetAllBelow<Accessory>().Find(static worn => worn.m_attachType == Accessory.AttachType.primaryBaby) is not { } baby) return;
        var ahead = baby.Thing.Position - shark.Position;
        baby.Thing.Position = shark.Position + ahead * new Vector3(-0.5f, 1.9f, 1);
    }
}

namespace QZM;

/// <summary>Shows the sharks of a match as they were dressed for it, facing each other.</summary>
public static class Duellists
{
    public static void ShowLeft(SharkLoader loader, QZMPlayerVO side) => Put(loader, side, QZMSharkPosition.left(side.sharkType));

    public static void ShowRight(SharkLoader loader, QZMPlayerVO side)
    {
        Put(loader, side, QZMSharkPosition.right(side.sharkType));
        if (loader.shark.OrNone()?.Get<Menu_Shark>()?.m_model.OrNone() is not { } model) return;
        // Models are turned a little towards the viewer, and so is their mirror image.
        loader.shark!.LocalAngles = new Vector3(0, 180 - 2 * model.LocalAngles.Y, 0);
    }

    private static void Put(SharkLoader loader, QZMPlayerVO side, Vector3 at)
    {
        if (side.canDisplayShark) loader.showShark(side.sharkType, at, PVPUIManager.parseEquipments(side.equipments));
        else loader.showTip();
    }
}

namespace QZM;

/// <summary>Shows the sharks of a match, facing each other.</summary>
public static class Duellists
{
    /// <summary>Degrees towards the viewer. Less than in the row: at the side of the picture one sees more of the nose anyway.</summary>
    private const float Turned = 10;

    /// <summary>
    /// Where its squad swims, in lengths of the shark: ahead of it, above it and behind the plane in which it lies. One is before its tail, which
    /// would hide that one's face.
    /// </summary>
    private static readonly Vector3[] squad = [new(-0.47f, 0.13f, -0.12f), new(0.34f, 0.28f, 0.3f), new(-0.58f, -0.24f, 0.2f), new(0.52f, -0.22f, 0.2f)];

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
        if (side.canDisplayShark) loader.showShark(side.sharkType, at, PVPUIManager.parseEquipments(side.equipments), side.playerVo == QZMPlayerVO.OwnSide);
        else loader.showTip();
        Turn(loader, heading);
    }

    private static void Turn(SharkLoader loader, float heading)
    {
        if (loader.shark.OrNone() is not { } shark || shark.Get<Menu_Shark>() is not { } dressed || dressed.m_model.OrNone() is not { } model) return;
        shark.LocalAngles = new Vector3(0, heading - model.LocalAngles.Y, 0);
        Gather(dressed, model, heading);
        dressed.OnAccessoriesAttached += () => Gather(dressed, model, heading);
    }

    /// <summary>Each has half of the picture for its whole family.</summary>
    private static void Gather(Menu_Shark shark, Thing model, float heading)
    {
        var babies = shark.Thing.GetAllBelow<Accessory>().FindAll(static worn => worn.m_attachType == Accessory.AttachType.secondaryBaby);
        var length = Deza._Instance._SharkStats.GetStats(shark.m_sharkType)!.actualModelSizeMetres * model.LocalScale.X;
        var ahead = new Vector3(heading < 90 ? length : -length, length, length);
        for (var i = 0; i < babies.Count; i++) babies[i].Thing.Position = shark.Thing.Position + squad[i % squad.Length] * ahead;
        CallBackBaby(shark.Thing);
    }

    /// <summary>A shark's own baby swims ahead of it, which is between the two here: it comes along below.</summary>
    private static void CallBackBaby(Thing shark)
    {
        if (shark.GetAllBelow<Accessory>().Find(static worn => worn.m_attachType == Accessory.AttachType.primaryBaby) is not { } baby) return;
        var ahead = baby.Thing.Position - shark.Position;
        baby.Thing.Position = shark.Position + new Vector3(ahead.X * -0.5f, ahead.Y * 1.9f, MathF.Abs(ahead.Z));
    }
}

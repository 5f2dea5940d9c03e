/// <summary>The squad of baby sharks around a model of the menus.</summary>
public sealed partial class AttachPointController
{
    private readonly Accessory?[] m_secondaryBabies = new Accessory?[4];

    /// <summary>A baby to look at, in one of four places behind the shark; none for any other place.</summary>
    public Accessory? EquipSecondaryBaby(SharkType sharkType, Accessory template, int slotIndex)
    {
        if (slotIndex < 0 || slotIndex >= m_secondaryBabies.Length) return null;
        if (GetAttachPoint(Accessory.AttachType.secondaryBaby).OrNone() is not { } point || template.GetTransformData(sharkType) is not { } sits) return null;
        var baby = Copy(template, point);
        LifeOf(baby.Thing).ForEach(static part => part.Remove());
        PutPartsOnSharksLayer(baby.Thing);
        baby.Thing.LocalPosition = Deza._Instance._SharkStats.GetStats(sharkType)!.m_sharkSquadPivots[slotIndex] + sits.m_pos;
        baby.Thing.Rotation = Maths.FromAngles(sits.m_rot);
        baby.Thing.LocalScale = new Vector3(sits.m_scale);
        return m_secondaryBabies[slotIndex] = baby;
    }

    /// <summary>What a baby swims and eats with: one that is only looked at has none of it.</summary>
    private static List<Component> LifeOf(Thing baby) => baby.GetAllBelow<Component>(withInactive: true)
        .FindAll(part => part is Impaler || part.Thing == baby && part is Body or BabyShark or Splasher or Eater or MovementControl);

    public string? RemoveSecondaryBaby(string? shopItemId)
    {
        for (var i = 0; i < m_secondaryBabies.Length; i++)
        {
            if (m_secondaryBabies[i].OrNone() is not { } baby || baby.m_shopItemId != shopItemId) continue;
            m_secondaryBabies[i] = null;
            baby.Thing.RemoveNow();
            return shopItemId;
        }
        return null;
    }
}

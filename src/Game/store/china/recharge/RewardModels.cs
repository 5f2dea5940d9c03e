using static IAPRechargeRewards_CN;

namespace QZM;

/// <summary>Makes the models of recharge rewards, which only pose.</summary>
internal static class RewardModels
{
    /// <summary>A pet or something to wear; none when it has no model.</summary>
    public static Thing? Accessory(RechargeRewardInfo tier, Thing parent, float scale)
    {
        if (Make("Prefabs/Accessories/PF_" + tier.itemKey.Replace(" ", ""), tier, parent, scale) is not { } model) return null;
        if (tier.itemType == RechargeItemType.ItemType) model.LocalAngles = tier.itemRotation;
        else model.SetLayerBelow(GameLayers.Player);
        return model;
    }

    /// <summary>It loses its behaviour before it wakes: a shark of the run would take itself for the player.</summary>
    public static Thing? Make(string path, RechargeRewardInfo tier, Thing parent, float scale)
    {
        if (Templates.Get(path) is not { } template) return null;
        var cradle = new Thing("Cradle") { On = false };
        var model = Templates.Make(template, under: cradle);
        // Of a shark with two bodies only the one of the day is shown: so the player finds it again in the menu.
        if (model.GetBelow<WeresharkController>(withInactive: true) is { } forms) (forms.m_wereshark_shark.On, forms.m_wereshark_wolf.On) = (true, false);
        foreach (var part in model.GetAllBelow<Component>(withInactive: true))
        {
            if (part is not (View or ClipPlayer)) part.RemoveNow();
        }
        model.Tag = parent.Tag;
        model.SetParent(parent, keepWorldPose: false);
        (model.LocalPosition, model.LocalScale) = (tier.itemPosition, new Vector3(tier.itemScale * scale));
        cradle.RemoveNow();
        return model;
    }
}

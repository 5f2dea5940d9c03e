/// <summary>The kind of a shop item; saves hold the numbers.</summary>
public enum ItemType
{
    eInvalid = 0,
    Antidote = 1,
    OneOffPurchase = 5,
    Accessory = 6,
    BabyShark = 7,
    FlakJacket = 8,
    SecondaryBabyShark = 9,
    Switchable = 11,
    Skin = 12,
    Consumable = 13,
}

/// <summary>The tab of the shop that an item stands on.</summary>
public enum Category { Unassigned = -1, Packs, Skins, Babies, Hat, Face, Neck, Fin, Body, Belly, Misc, Count }

/*
 * Shows wearable things on shark models, one scene for each way of comparing them. The scenes set
 * up a camera, mostly through Look, work out a grid position from a running index, and call Model,
 * which builds a shark and attaches the items. BuildBabies makes the prefabs of the baby sharks
 * instead, and BuildShelf lays its grid out in canvas units so that pictures and sharks line up.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.player.accessories;

namespace SharkTide.Shows;

/// <summary>Everything that can be worn, each on a shark of its own; and one set of things on sharks of all shapes.</summary>
public static class WardrobeShow
{
    /// <summary>
    /// Column is used as the length of each shark, while Row is the distance between rows in Place.
    /// </summary>
    private const float Column = 2.6f, Row = 2.1f;

    [Scene("WardrobeShow")]
    public static void Build()
    {
        Look(new Vector3(0, -6, -17));
        var i = 0;
        foreach (var item in Wardrobe.Names)
        {
            Model(SharkType.reef, Place(i++, 7, 5.4f), item);
        }
    }

    /// <summary>The shop's picture of each thing, above the shark that wears it.</summary>
    [Scene("ShelfShow")]
    public static void BuildShelf()
    {
        const float away = 21, column = 192, row = 265;
        // World units for one canvas unit at the sharks' distance: half of the 40 degree view is
        // 20, so the view is 2 * 21 * tan 20 = 15.3 units high, and a 1080th of that is about
        // 0.0142. The distance and the angle must match the camera below, or the sharks slide away
        // from their pictures.
        var unit = 2 * away * MathF.Tan(20 * Maths.ToRadians) / 1080;
        var eye = new Thing("Camera", null, new Vector3(0, -6, -away)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 40;
        var sheet = Ui.Full(Ui.Canvas("Show"), "Sheet").Thing;
        var i = 0;
        foreach (var item in Wardrobe.Names)
        {
            // Ten columns and four rows around the middle: item 13 is in column 3 of row 1, at
            // (-288, 132.5). The index may only go up in the second part, since the first still
            // needs the old value.
            var at = new Vector2((i % 10 - 4.5f) * column, (1.5f - i++ / 10) * row);
            Ui.Image(sheet, Sprites.Get("Textures/ShopIcons/" + item)!, at + new Vector2(0, 60), new Vector2(120));
            Model(SharkType.reef, new Vector3(at.X * unit, -6 + (at.Y - 65) * unit, 0), item);
        }
    }

    [Scene("FittingRoom")]
    public static void BuildFitting() => Fit("Party hat", "Venetian Mask", "Tie", "Jet Pack", "Crab Fork");

    [Scene("GearRoom")]
    public static void BuildGear() => Fit("Laser", "Spike Mail", "Magnet", "Skateboard");

    [Scene("GadgetRoom")]
    public static void BuildGadgets() => Fit("Missile Hat", "Cloak", "Gold Fireworks", "Vortex250");

    [Scene("BabyShow")]
    public static void BuildBabies()
    {
        Look(new Vector3(0, -6, -17));
        var i = 0;
        foreach (var item in Settings_ShopItems.Load().mShopItems)
        {
            // The index grows only for babies, so skipped items leave no gaps.
            if (item.itemtype is not (ItemType.BabyShark or ItemType.SecondaryBabyShark)) continue;
            var baby = Templates.Make(ShopManager.GetAccessoryPrefab(item)!.Thing, Place(i++, 7, 5.4f));
            baby.LocalScale = new Vector3(2);
        }
    }

    private static void Fit(params string[] items)
    {
        Look(new Vector3(0, -6, -17));
        SharkType[] sharks =
        [
            SharkType.reef, SharkType.mako, SharkType.hammerhead, SharkType.tiger, SharkType.greatWhite, SharkType.megalodon,
                SharkType.alien,
            SharkType.mosasaur, SharkType.xeno, SharkType.moby, SharkType.dino, SharkType.ruroru, SharkType.vizizader,
                SharkType.vudivuzed,
            SharkType.kraken, SharkType.zadirevo, SharkType.hammerheadEvolved, SharkType.tigerEvolved,
        ];
        // The 18 sharks fill four rows of five, the last with three.
        for (var i = 0; i < sharks.Length; i++) Model(sharks[i], Place(i, 5, 5.4f), items);
    }

    /// <summary>Each skin on every shark it is made for, below that shark as it was born.</summary>
    [Scene("SkinShow")]
    public static void BuildSkins()
    {
        // These four places replace the default tour of Look, which is too close for a camera that
        // stands 30 units back.
        Look(new Vector3(0, -10.5f, -30), new(-5.1f, -4.2f, -10.5f), new(5.1f, -4.2f, -10.5f), new(-5.1f, -12.2f, -10.5f), new(5.1f, -12.2f, -10.5f));
        var i = 0;
        foreach (var item in Settings_ShopItems.Load().mShopItems)
        {
            if (item.itemtype != ItemType.Skin) continue;
            // A skin can name two sharks, and each gets a pair of models; none stands for an empty
            // field.
            foreach (var shark in (ReadOnlySpan<SharkType>)[item.sharkExclusivityID, item.vaderEdulvedExclusiveID])
            {
                if (shark == SharkType.none) continue;
                // Pair 7 is in column 1 of row 1, at x -5.1 and y -5.4, with the dressed shark at
                // y -7.1. Rows are 4 apart to leave room for both.
                var at = new Vector3(i % 6 * 3.4f - 8.5f, -1.4f - i / 6 * 4, 0);
                Model(shark, at);
                Model(shark, at - new Vector3(0, 1.7f, 0), item.id);
                i++;
            }
        }
    }

    private static void Look(Vector3 from, params Vector3[] places)
    {
        var eye = new Thing("Camera", null, from) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 40;
        eye.Add<ShowTour>().Places = places.Length > 0 ? places : [new(-5.2f, -2.5f, -9), new(5, -2.5f, -9), new(-5.2f, -6.6f, -9), new(5, -6.6f, -9), from];
    }

    /// <summary>
    /// Centre of a cell in a grid that reaches 1.9 times left to either side. With 7 across and
    /// left 5.4 the cells are 2.93 wide, so index 3 is at x 0, and index 7 starts the second row at
    /// y -3.52.
    /// </summary>
    private static Vector3 Place(int i, int across, float left) =>
        new((i % across + 0.5f) * 2 * left * 1.9f / across - left * 1.9f, -1 - i / across * Row - 0.2f * Row, 0);

    /// <summary>
    /// The with expression changes the length on a copy of the looks, so all sharks here are
    /// equally long whatever their kind. Spaces are dropped from an item's name to find its prefab:
    /// "Party hat" becomes PF_Partyhat.
    /// </summary>
    private static void Model(SharkType type, Vector3 at, params string[] items)
    {
        var root = new Thing(type.ToString(), null, at);
        Bodies.Shark(root, SharkLooks.Get(type.ToString()) with { Length = Column }, "idle");
        var places = root.Add<AttachPointController>();
        foreach (var item in items) places.SpawnAttachment(type, Templates.Get("Prefabs/Accessories/PF_" + item.Replace(" ", ""))!);
    }
}

/*
 * Checks that each skin in the shop's settings gives its shark another mesh and that taking it off
 * brings back the former mesh and material. All pairs the skins with their sharks, and Wear builds
 * a shark and puts skins on it; the tests of bodies use both as well.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.GameTests;

public sealed class SkinTests : FreshGame
{
    /// <summary>Each skin of the shop with every shark that it is made for.</summary>
    internal static IEnumerable<(string skin, SharkType shark)> All()
    {
        foreach (var item in Settings_ShopItems.Load().mShopItems)
        {
            if (item.itemtype != ItemType.Skin) continue;
            yield return (item.id, item.sharkExclusivityID);
            // A skin made for two sharks is returned twice, once with each.
            if (item.vaderEdulvedExclusiveID != SharkType.none) yield return (item.id, item.vaderEdulvedExclusiveID);
        }
    }

    internal static AttachPointController Wear(Thing root, SharkType shark, params ReadOnlySpan<string> skins)
    {
        Bodies.Shark(root, SharkLooks.Get(shark.ToString()));
        var places = root.Add<AttachPointController>();
        // Template names have no spaces, so a skin "a b" is sought as PF_ab.
        foreach (var skin in skins) places.SpawnAttachment(shark, Templates.Get("Prefabs/Accessories/PF_" + skin.Replace(" ", ""))!);
        return places;
    }

    [Fact]
    public void Each_skin_gives_its_shark_a_body_and_takes_it_along_when_it_goes()
    {
        var worn = new HashSet<Mesh>();
        foreach (var (skin, shark) in All())
        {
            var places = Wear(new Thing(skin), shark);
            var view = places.Thing.GetBelow<SkinnedView>()!;
            var (body, material) = (view.Mesh!, view.Material);
            places.SpawnAttachment(shark, Templates.Get("Prefabs/Accessories/PF_" + skin.Replace(" ", ""))!);
            // Add returns false for a mesh seen before, so no two pairs may share one.
            Assert.True(view.Mesh != body && worn.Add(view.Mesh!), skin);
            places.RemoveAttachment(Accessory.AttachType.skin);
            Assert.Equal((body, material), (view.Mesh, view.Material));
        }
    }
}

/// <summary>Gives a body one of several looks that fit the same bones, so that no two people of a crowd need be twins.</summary>
public sealed class MeshChoice : Component
{
    [Stored] public Mesh[] Meshes = [];

    protected override void Wake() { if (Meshes.Length > 0 && Get<SkinnedView>() is { } view) view.Mesh = Dice.Pick(Meshes); }
}

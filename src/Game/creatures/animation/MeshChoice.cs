/// <summary>Gives a body one of several looks that fit the same bones, or a thing one of several shapes, so that no two of a crowd need be twins.</summary>
public sealed class MeshChoice : Component
{
    [Stored] public Mesh[] Meshes = [];

    protected override void Wake()
    {
        if (Meshes.Length == 0) return;
        if (Get<SkinnedView>() is { } body) body.Mesh = Dice.Pick(Meshes);
        else if (Get<MeshView>() is { } thing) thing.Mesh = Dice.Pick(Meshes);
    }
}

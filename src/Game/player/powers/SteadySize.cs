/// <summary>Keeps its object at size 1 in the world, however its carrier grows: the reach of a jet is measured in the sea's units.</summary>
public sealed class SteadySize : Component
{
    protected override void Wake() => Frame();
    protected override void FirstFrame() => Frame();

    protected override void Frame()
    {
        var size = Thing.Parent?.Scale.X ?? 1;
        if (size > 0 && Thing.LocalScale.X != 1 / size) Thing.LocalScale = new Vector3(1 / size);
    }
}

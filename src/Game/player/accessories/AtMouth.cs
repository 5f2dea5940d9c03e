/// <summary>Keeps a part of a worn thing at the mouth of whichever shark wears it, looking ahead: to the sea as well as in the picture.</summary>
[FrameOrder(-34)]
public sealed class AtMouth : Component
{
    private Thing? wearer, mouth;

    protected override void FirstFrame()
    {
        wearer = Thing.GetAbove<AttachPointController>()?.Thing;
        mouth = wearer.Alive() ? wearer.FindBelow("MouthPoint") : null;
    }

    protected override void Frame() => Follow();
    protected override void AfterFrame() => Follow();

    private void Follow()
    {
        if (wearer.Alive() && mouth.Alive()) (Thing.Position, Thing.Rotation) = (mouth.Position, wearer.Rotation);
    }
}

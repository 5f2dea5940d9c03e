/// <summary>Keeps a part of a worn thing at the mouth of whichever shark wears it, looking ahead.</summary>
public sealed class AtMouth : Component
{
    private Thing? wearer, mouth;

    protected override void FirstFrame()
    {
        wearer = Thing.GetAbove<AttachPointController>()?.Thing;
        mouth = wearer.Alive() ? wearer.FindBelow("MouthPoint") : null;
    }

    protected override void AfterFrame()
    {
        if (wearer.Alive() && mouth.Alive()) (Thing.Position, Thing.Rotation) = (mouth.Position, wearer.Rotation);
    }
}

/// <summary>For a fish that bites small sharks, and treats one that can eat it otherwise.</summary>
public sealed class KnowsItsEater : Component
{
    [Stored] public AIGenericFish.PlayerReaction Reaction;

    protected override void FirstFrame()
    {
        if (Get<Edible>()!.m_minSharkType <= Surroundings.PlayingShark) Get<AIGenericFish>()!.m_playerReaction = Reaction;
    }
}

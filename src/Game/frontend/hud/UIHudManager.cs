/// <summary>What the player sees over the sea during a run.</summary>
public sealed partial class UIHudManager : Component
{
    private static UIHudManager? instance;

    public static UIHudManager? Instance => instance.OrNone();

    public ScreenMessage? ScreenMessage { get; private set; }

    protected override void Wake()
    {
        instance = this;
        ScreenMessage = Thing.GetBelow<ScreenMessage>(withInactive: true);
    }

    public void AddGold(int amount) { }
    public void AddGems(int amount) { }
}

/// <summary>The sharks that swim behind the menu.</summary>
public partial class SharksCarouselManager : Component
{
    private static SharksCarouselManager? instance;

    /// <summary>
    /// Stays null until a carousel has woken, so callers have to test it.
    /// </summary>
    public static SharksCarouselManager? Instance => instance.OrNone();

    protected override void Wake() => instance = this;

    public void LoadSharks() { }
    public void ActivateSharks(SharkType except, bool value) { }
    /// <summary>
    /// The index is the enum's own number, so it follows the order of SharkType.
    /// </summary>
    public int GetSharkIndex(SharkType shark) => (int)shark;
    public void ScrollToShark(int index) { }
}

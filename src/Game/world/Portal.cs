/// <summary>One of the two doors of a cave.</summary>
public partial class Portal : Component
{
    public Thing insidePoint => Thing.FindBelow("InsidePoint") ?? Thing;
    public Thing insideGuidePoint => Thing.FindBelow("InsideGuidePoint") ?? Thing;
    public Thing outsidePoint => Thing.FindBelow("OutsidePoint") ?? Thing;
}

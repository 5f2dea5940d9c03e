/// <summary>Puts the rules of the clean-up and its gauge into the message that carries it.</summary>
public sealed class Popup_Additive_SDCMessage : Component
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SDCMessage";
    public const float ArrowLow = -47, ArrowHigh = 50;

    private Thing? popupGO;

    protected override void FirstFrame()
    {
        popupGO = Get<Popup_Message>()!.AddBody(prefabPath);
        Popup_TrophyRoad_REZ.FillGauge(popupGO.FindBelow("Amount")!.Get<Area>()!, ArrowLow, ArrowHigh, popupGO.FindBelow("VacuumIcon")!.Children);
    }

    protected override void Removed() => DestroyAdditive();

    public void DestroyAdditive()
    {
        popupGO.OrNone()?.Remove();
        popupGO = null;
    }
}

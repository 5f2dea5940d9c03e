/// <summary>What a message shows in the sharks' home, in place of its text. It is added to the message's own object.</summary>
public abstract class Popup_Additive_Base_SharkRadio : Component
{
    public Thing? popupGO;

    protected Popup_Message Popup => Thing.Get<Popup_Message>()!;

    public void DestroyAdditive()
    {
        if (popupGO.Alive()) popupGO.Remove();
        popupGO = null;
    }

    /// <summary>Hangs a copy of the template into the message, which grows around it.</summary>
    protected Thing AddContent(string path) => popupGO = Popup.AddBody(path);
}

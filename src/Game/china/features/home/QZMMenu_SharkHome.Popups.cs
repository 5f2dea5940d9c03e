public sealed partial class QZMMenu_SharkHome
{
    /// <summary>Opens a message whose content is a new <typeparamref name="T"/>. Set it up in the same frame.</summary>
    public static T ShowPopWnd<T>(string title, Action? onClosed = null) where T : Popup_Additive_Base_SharkRadio, new()
    {
        T? content = null;
        var popup = PopupManager.Instance.OpenShowMessage(title, "", _ =>
        {
            Discard(content);
            onClosed?.Invoke();
        });
        Discard(popup.Thing.Get<T>());
        return content = popup.Thing.Add<T>();
    }

    private static void Discard(Popup_Additive_Base_SharkRadio? content)
    {
        if (!content.Alive()) return;
        content.DestroyAdditive();
        content.Remove();
    }
}

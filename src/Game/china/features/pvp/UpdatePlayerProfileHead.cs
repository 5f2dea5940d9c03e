/// <summary>One head to choose in the window for the player's name.</summary>
public sealed class UpdatePlayerProfileHead : Component
{
    [Stored] public Image m_profilesHead = null!;
    [Stored] public Thing m_profilesSelect = null!;

    private Action<UpdatePlayerProfileHead>? m_action;

    public string profileName { get; private set; } = "";
    public bool isSelect { get; private set; }

    public void Configure(Sprite sprite, Action<UpdatePlayerProfileHead>? action)
    {
        m_profilesHead.Sprite = sprite;
        profileName = sprite.Name;
        // The mark is set from isSelect, so a head that is configured again keeps its selection.
        m_profilesSelect.On = isSelect;
        // Null keeps the callback given earlier, so a call that changes just the picture need not
        // repeat it.
        m_action = action ?? m_action;
    }

    public void SetProfileSelect(bool select) => m_profilesSelect.On = isSelect = select;

    public void OnClick() => m_action?.Invoke(this);
}

/// <summary>Lights a border while a gamepad has selected one of some buttons.</summary>
public sealed class MenuEquipItemBorder : Component
{
    [Stored] public Image m_image = null!;
    [Stored] public Button[] m_buttons = [];

    protected override void Frame()
    {
        var isSelected = UIJoystickLayer.HasJoypad && Array.Exists(m_buttons, static button => button.IsSelected);
        if (m_image.On != isSelected) m_image.On = isSelected;
    }
}

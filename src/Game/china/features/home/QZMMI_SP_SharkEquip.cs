namespace QZM;

/// <summary>Dresses a shark for a task in the pub. Not available yet.</summary>
public partial class QZMMI_SP_SharkEquip : Component
{
    public void OnButton_Buy(MenuEdit_ItemView view) { }
    public void OnButton_Equip(MenuEdit_ItemView view) { }
    public void OnButton_Upgrade(MenuEdit_ItemView view) { }
    public void OnButton_ItemsAreaUsingJoypad(MenuEdit_ItemView view) { }
}

namespace QZM;

/// <summary>Where the edition could change the window of missions. It leaves it as it is.</summary>
public static class QZMMissionsPopup
{
    public static void sharkInfoM(Thing parent) { }
    public static void replaceM(Thing parent, string goName) { }
}

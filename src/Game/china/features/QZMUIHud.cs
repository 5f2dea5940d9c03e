namespace QZM;

/// <summary>What a match between players adds to the display. There are none.</summary>
public static partial class QZMUIHud
{
    public static void createOnMenu(Label? timeLabel, Action<float> showTime) { }
}

namespace QZM;

/// <summary>Tells the edition's trackers what happens. None is connected.</summary>
public static partial class QZMTracking
{
    public static void saveMe(int gemAmount) { }
}

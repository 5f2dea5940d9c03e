namespace QZM;

/// <summary>The menu of the matches between players, with its counter of points.</summary>
public partial class MenuPoint : UIMenu
{
    public Vector3 poinTargetPosition { get; set; }
}

namespace QZM;

/// <summary>A screen of the edition with the counter of points.</summary>
public abstract class MenuPoint : Menu
{
    public QZMPointAmount pointAmount { get; private set; } = null!;

    public Vector3 poinTargetPosition => pointAmount.poinTargetPosition;

    protected override void Wake()
    {
        base.Wake();
        pointAmount = QZMPointAmount.createOn(Thing);
    }
}

namespace QZM;

/// <summary>The counter of points.</summary>
public sealed class QZMPointAmount : Component
{
    [Stored] public QZMQuantities pointAmount = null!;

    /// <summary>On the icon, where flying points land.</summary>
    [Stored] public Tween tween = null!;

    public Vector3 poinTargetPosition => tween.Thing.Position;

    public static QZMPointAmount createOn(Thing parent) => Templates.Make<QZMPointAmount>(PrefabPath.QZMPointAmountName, under: parent)!;

    protected override void FirstFrame() => updateAmount();

    /// <summary>Counts to a balance that has changed, and shows any other at once. One that is not known shows as 0.</summary>
    public void updateAmount()
    {
        var points = QZMManager.Instance.pointController;
        pointAmount.setQuantities(Math.Max(0, (int)points.pointAmount), points.makeClean());
    }
}

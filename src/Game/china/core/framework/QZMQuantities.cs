namespace QZM;

/// <summary>Makes the label of its object count up or down to an amount.</summary>
public sealed class QZMQuantities : Component
{
    private const float limitTime = 0.8f;

    private int curAmount, tarAmount, oriAmount;
    private float totalTime;
    private Label? label;

    public int amount => tarAmount;

    protected override void Wake()
    {
        label = Get<Label>();
        Count();
    }

    /// <summary>Without <paramref name="step"/> the amount stands there at once.</summary>
    public void setQuantities(int amount, bool step)
    {
        tarAmount = amount;
        if (step) (oriAmount, totalTime) = (curAmount, 0);
        else
        {
            (curAmount, totalTime) = (amount, limitTime);
            Count();
        }
    }

    protected override void Frame() { if (curAmount != tarAmount) Count(); }

    private void Count()
    {
        totalTime += Clock.Delta;
        curAmount = totalTime >= limitTime ? tarAmount
            : (int)Math.Floor(oriAmount + ((double)tarAmount - oriAmount) * (totalTime / limitTime));
        Write(label, Amounts.Of(curAmount));
    }
}

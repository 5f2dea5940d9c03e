namespace QZM;

/// <summary>Leads to the privilege cards. Its reminder is not available yet.</summary>
public partial class CardButton : Component
{
    public static bool hasExclamation = true;
}

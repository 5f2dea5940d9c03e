namespace QZM;

/// <summary>Leads to where the evolved form is tried and bought. Not available yet.</summary>
public partial class VaderEduEnter : Component
{
    public static VaderEduEnter? createOn(Thing parent, UIMenu menu) => null;
}

namespace QZM;

/// <summary>Leads to the pub. Not available yet.</summary>
public partial class SharkPubEnter : Component
{
    public static SharkPubEnter? createOn(Thing parent, UIMenu menu) => null;

    public QZMHomeButton? m_QZMHomeButton;
}

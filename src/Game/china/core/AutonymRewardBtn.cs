namespace QZM;

/// <summary>Offers a reward for giving one's real name. Not available yet.</summary>
public partial class AutonymRewardBtn : Component
{
    public static AutonymRewardBtn? createOn(Thing parent, UIMenu menu) => null;
}

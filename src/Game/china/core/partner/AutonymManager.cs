namespace QZM;

/// <summary>The client of the real-name service. Not available yet.</summary>
public partial class AutonymManager : QZMMonoSingleton<AutonymManager>
{
    public void reportBehaviourOff(string userID) { }
}

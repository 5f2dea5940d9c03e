/// <summary>Keeps a tip of the loading screen away when it does not apply.</summary>
public sealed class TipDisabler : Component
{
    public enum TipType { General = 0, CloudSave = 1, Collectable = 2, Thief_ELF = 3, SharkInvaders = 4, REZ = 5 }

    [Stored] public TipType m_tipType;
    [Stored] public string m_collectableName = "";

    /// <summary>Decides for itself; otherwise only the loading screen asks.</summary>
    [Stored] public bool m_autoDisable;

    /// <summary>
    /// Asked once, on the first frame; a later change of the answer does not bring the tip back or
    /// take it away.
    /// </summary>
    protected override void FirstFrame() { if (m_autoDisable && ShouldDisableTip()) Thing.On = false; }

    /// <summary>
    /// True means that the tip must stay away. It changes nothing itself, so a caller has to act on
    /// the answer.
    /// </summary>
    public bool ShouldDisableTip()
    {
        switch (m_tipType)
        {
            case TipType.General: return false;
            case TipType.CloudSave: return !PersistenceManager.IsCloudSaveActive;
            case TipType.Collectable:
                // An empty name disables the tip before the manager is asked.
                return m_collectableName == "" || !Deza._Instance._CollectablesManager.IsCollectableActive(m_collectableName);
            case TipType.Thief_ELF: return !RemoteConfigManager.Instance.GetVariableBoolean("RemoteConfigSwitch.Xmas", false);
            case TipType.SharkInvaders: return !SharkInvadersManager.Instance.IsAvailable();
            case TipType.REZ: return !REZManager.Instance.mIsREZRun;
        }
        // Reached only by a stored number outside the enum, such as 6; the log names the object to
        // correct.
        ZELK.ZELKLogger.LogError(
            "ShouldDisableTip(..) Unknown TipType: " + m_tipType + " on " + Thing.Name + ". Disabling as precaution.", Thing);
        return true;
    }
}

namespace QZM;

/// <summary>The player's last matches, a row for each.</summary>
public sealed class Popup_PVPBattleRecord : Component
{
    /// <summary>The first row, of which the others are copies.</summary>
    [Stored] public Thing m_qzmPVPBattleRecordView = null!;

    protected override void FirstFrame()
    {
        var (matches, first) = (QZMPVPManager.Instance.historyMatchList, m_qzmPVPBattleRecordView);
        for (var i = 1; i < matches.Count; i++) Templates.Make(first, under: first.Parent).Get<QZMPVPBattleRecordView>()!.Setup(matches[i]);
        if (matches.Count > 0) first.Get<QZMPVPBattleRecordView>()!.Setup(matches[0]);
        UIJoystickLayer.BeginAt(first);
    }
}

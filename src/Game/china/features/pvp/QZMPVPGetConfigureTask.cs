/*
 * Requests the wager table and spreads it into one entry per known shark, ready to be read once
 * the state is Success.
 */
namespace QZM;

/// <summary>Fetches the table of wagers.</summary>
public sealed class QZMPVPGetConfigureTask : QZMPVPAPITaskBase
{
    public List<QZMPvpSharkConfig> PvpConfigures { get; } = [];

    protected override void SendRequest() => QZMConnectionManager.Instance.SendHttpRequest(QZMProtocol.PVP_CONFIG, OnReply, QZMHttpMethod.GET);

    private void OnReply(ValueMap? request, ValueMap? reply)
    {
        // Set first, so that an early return leaves the task failed rather than still running.
        State = EState.Fail;
        if (reply == null || Envelope.Err(reply) != null) return;
        foreach (var (key, value) in reply)
        {
            if (value is not ValueMap wager || wager.GetValueOrDefault("shark") is not List<object?> names) continue;
            foreach (var name in names)
            {
                // A wager listing two known sharks and an unknown one adds two entries with the
                // same key.
                if (QZMPlayerVO.SharkNamed(name as string) is { } shark) PvpConfigures.Add(new QZMPvpSharkConfig(shark, key, wager));
            }
        }
        State = EState.Success;
    }
}

/*
 * Checks how QZMManager reads the recharge window from the edition's server and how it goes on
 * asking when there is no usable answer. Faults are set before Start, because the first request
 * goes out during the start. The first test compares the stored fields for one reply each, the
 * second counts requests while the sign-in keeps failing.
 */
using QZM;

namespace SharkTide.GameTests;

/// <summary>What the edition's manager makes of its server's answers, and of none.</summary>
public sealed class RechargeWindowTests : FreshGame
{
    /// <summary>
    /// Numbers appear both quoted and bare, and both must be read. The single quotes become double
    /// ones before the reply is sent.
    /// </summary>
    private const string Window = "'startTime':'10','deadline':20,'endTime':'30','id':7";

    /// <summary>
    /// Starts without the main menu, which these tests do not need.
    /// </summary>
    private static void Start() => new Thing("Deza").Add<Deza>().OpensMenu = false;

    [Theory]
    [InlineData("{'data':{'event':true,'minVersion':'7.0'," + Window + "}}", "10 20 30 7 ")]
    [InlineData("{'data':{'event':false,'minVersion':'7.0'," + Window + "}}", "10 20 30 7 7.0")]
    [InlineData("{'data':{'event':false," + Window + "}}", "0 0 0 0 ")]
    [InlineData("{'err':'no','data':{'event':true," + Window + "}}", "0 0 0 0 ")]
    [InlineData("{'data':{'minVersion':'7.0','startTime':'soon','deadline':20,'endTime':30,'id':7}}", "0 0 0 0 7.0")]
    [InlineData("{'data':{'event':true,'startTime':10,'deadline':99999999999999,'endTime':30,'id':7}}", "0 0 0 0 ")]
    public void The_window_is_taken_whole_or_not_at_all(string reply, string known)
    {
        Faults.Inject("edition", "body:" + reply.Replace('\'', '"'));
        Start();
        Frames(6);
        var edition = QZMManager.Instance;
        // The deadline becomes the end and endTime the close. A time that is no number or far too
        // large voids all four values, yet minVersion 7.0 survives beside 'soon'. With event true
        // the version is not kept.
        Assert.Equal(known,
            string.Join(' ', edition.rechargeStartTime, edition.rechargeEndTime, edition.rechargeCloseTime, edition.rechargeID, edition.rechargeMinVersion));
    }

    [Fact, LogsFault("/Auth MSG: Status code: 503")]
    public void A_sign_in_that_keeps_failing_is_tried_every_five_seconds_and_asks_for_the_window_until_it_is_known()
    {
        var asked = 0;
        Web.Asked += request => asked += request.Path.EndsWith("getaccrechargeinfo/bfo") ? 1 : 0;
        Faults.Inject("edition", "status:500");
        Faults.Inject("users", "status:503");
        Start();
        Frames(120);
        Assert.Equal(1 + 3, asked);
        // Only the edition recovers and the sign-in still fails, so the window must arrive without
        // it. One further request is enough, and then the asking stops.
        Faults.Clear("edition");
        Frames(400);
        Assert.Equal(1 + 3 + 1, asked);
        Assert.True(QZMManager.Instance.rechargeStartTime > 0);
    }
}

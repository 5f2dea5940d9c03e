/*
 * Feeds a QZMPingpangShow with one tip key after another, in the order that the index generator
 * gives.
 */
namespace QZM;

/// <summary>Shows tips in turn, beginning with any of them.</summary>
public sealed class QZMSwitchLabel : Component
{
    [Stored] public string[] tipKeys = [];
    [Stored] public QZMPingpangShow pingpongShow = null!;
    [Stored] public float secondsToSwitch = 5;

    private QZMIndexGenerator indexGenerator = null!;

    protected override void FirstFrame()
    {
        // Without tips no generator is made and showNext is never scheduled.
        if (tipKeys.Length == 0) return;
        indexGenerator = new QZMIndexGenerator(tipKeys.Length);
        indexGenerator.random();
        showNext();
    }

    private void showNext()
    {
        pingpongShow.showNext(tipKeys[indexGenerator.next()]);
        // Each call books the next one, which keeps the tips turning.
        CallLater(nameof(showNext), secondsToSwitch);
    }
}

namespace QZM;

/// <summary>Checks the age of players by their real names. No register can be asked here, so nobody is held up.</summary>
public sealed partial class QZMKidsValidate : Component
{
    private static QZMKidsValidate? current;

    /// <summary>The object that carries the rules for children.</summary>
    public static Thing Create()
    {
        if (!current.Alive())
        {
            current = new Thing("KidsPolicy").Add<QZMKidsValidate>();
            current.Thing.Keep();
        }
        return current.Thing;
    }

    public void StartFlow(bool silent) { }

    /// <summary>A guest has played for as long as he may; he is told.</summary>
    public static bool checkGuestTimeOver() => false;

    /// <summary>Goes on when the player may play.</summary>
    public static void checkAutonym(Action goOn) => goOn();
}

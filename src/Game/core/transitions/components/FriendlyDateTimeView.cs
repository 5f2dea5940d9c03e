/// <summary>A place where a date could be shown; shows nothing.</summary>
[Unplaced("it shows nothing")]
public class FriendlyDateTimeView : Component;

/// <summary>A place where a date could be shown; shows nothing.</summary>
public class FriendlyDateTimeView : Component;

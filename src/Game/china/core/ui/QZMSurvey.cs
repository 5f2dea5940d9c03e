namespace QZM;

/// <summary>The way to a questionnaire on the web; its children are the parts of its button.</summary>
[Unplaced("there is no questionnaire")]
public sealed class QZMSurvey : Component
{
    private const float PlayWidth = 182, ExtrasX = -30;

    /// <summary>Its neighbours make room for it.</summary>
    public void showButton()
    {
        setActiveChildren(true);
        if (World.Find("Play_Main")?.Get<BoxCollider>() is { } play) play.Size = play.Size with { X = PlayWidth };
        if (World.Find("Extras")?.Get<BoxCollider>() is { } extras) extras.Centre = extras.Centre with { X = ExtrasX };
    }

    public void setActiveChildren(bool active) { foreach (var child in Thing.Children) child.On = active; }

    public void showSurvey(Thing? clicked)
    {
        Thing.On = false;
        QZMTracking.Instance.survey();
        ZELKNativeBinding.OpenPage(EditionLinks.Survey(VYNManager.VYNProfileID));
    }
}

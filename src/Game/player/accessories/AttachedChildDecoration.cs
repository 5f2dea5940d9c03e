/// <summary>An extra part of a skin or a companion's gift, which sits at a named point of the shark's model.</summary>
public sealed class AttachedChildDecoration : Component
{
    [Stored, Optional("the decoration is all there is")] public Thing? m_prefab;
    [Stored] public string m_anchorPointName = "";

    /// <summary>The further part is made only while the game is in this state.</summary>
    [Stored] public FlowManager.EState m_gameStateToInstance = FlowManager.EState.LoadingFrontEnd;
    [Stored] public Vector3 m_localPosition, m_localRotation, m_localScale;

    private Thing? m_instance;
    private bool isMade;

    /// <summary>Moves it to its point of this model, if there is one.</summary>
    public void Attach(Thing model)
    {
        if (model.FindBelow(m_anchorPointName) is not { } anchor) return;
        Thing.Parent = anchor;
        Place(Thing);
    }

    protected override void Frame()
    {
        if (isMade || !m_prefab.Alive() || m_anchorPointName == "" || !Deza._Instance.Alive()) return;
        if (Deza._FlowManager.State != m_gameStateToInstance) return;
        if (Thing.FindBelow(m_anchorPointName) is not { } anchor) return;
        (m_instance, isMade) = (Templates.Make(m_prefab, under: anchor), true);
        Place(m_instance);
    }

    private void Place(Thing part)
    {
        part.LocalPosition = m_localPosition;
        part.LocalAngles = m_localRotation;
        part.LocalScale = m_localScale;
    }
}

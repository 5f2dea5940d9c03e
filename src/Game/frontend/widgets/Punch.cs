/// <summary>Jumps a little whenever its label shows something new.</summary>
[FrameOrder(101)]
public sealed class Punch : Component
{
    private const float RestPerFrame = 0.8f, Still = 0.004f;

    [Stored] public Label? m_label;
    [Stored] public float m_size = 0.14f;

    private string? shown;
    private float strength;

    protected override void Frame()
    {
        if (!m_label.Alive()) return;
        // Compares the string object, not its letters, so a newly built string with equal text
        // also counts as a change.
        if (!ReferenceEquals(shown, m_label.Text))
        {
            // The first text seen sets no jump, since nothing has changed yet.
            strength = shown == null ? 0 : m_size;
            shown = m_label.Text;
        }
        else if (strength == 0) return;
        Thing.LocalScale = new Vector3(1 + strength);
        // Shrinks per frame, not per second: 0.14, 0.112, 0.0896 and so on.
        strength = strength < Still ? 0 : strength * RestPerFrame;
    }
}

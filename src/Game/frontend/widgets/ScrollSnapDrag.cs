/// <summary>Lets the pointer pull the strip of the <see cref="ScrollSnapContent"/> on its object.</summary>
public sealed class ScrollSnapDrag : Component, IDragged
{
    private ScrollSnapContent strip = null!;
    private float heldAt;

    protected override void Wake() => strip = Get<ScrollSnapContent>()!;

    public void DragBegan(Pointer pointer)
    {
        // The gap between pointer and content, kept for the whole drag so that the strip does not
        // jump to the pointer. Held at 500 with the content at -200 it is 700; a pointer at 450
        // then gives -250.
        if (strip.m_content.Alive()) heldAt = pointer.Position.X - strip.m_content.Offset.X;
        strip.StartDrag();
    }

    public void Dragged(Pointer pointer)
    {
        if (strip.m_content.Alive()) strip.m_content.Offset = strip.m_content.Offset with { X = pointer.Position.X - heldAt };
    }

    /// <summary>
    /// From here the strip's own Frame pulls the nearest element in.
    /// </summary>
    public void DragEnded(Pointer pointer) => strip.EndDrag();
}

/// <summary>Something that a <see cref="UISelectorTemplate{T}"/> can stop at.</summary>
public interface IUISelectorItem
{
    bool CanBeSelected();
}

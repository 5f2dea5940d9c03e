/// <summary>Something that one view at a time presents.</summary>
public interface IModel<T>
{
    MonoView<T>? View { get; set; }

    /// <summary>Where the view's template lies.</summary>
    string ViewResourcePath { get; }
}

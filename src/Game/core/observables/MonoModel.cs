/// <summary>A component that a view presents.</summary>
public abstract class MonoModel<T> : Component, IModel<T>
{
    [Stored] public string viewResourcePath = "";

    public virtual MonoView<T>? View { get; set; }
    public virtual string ViewResourcePath => viewResourcePath;
}

/// <summary>A plain object that a view presents.</summary>
public abstract class Model<T> : IModel<T>
{
    protected string viewResourcePath = "";

    public virtual MonoView<T>? View { get; set; }
    public virtual string ViewResourcePath => viewResourcePath;
}

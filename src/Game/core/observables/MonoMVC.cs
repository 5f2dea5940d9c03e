/// <summary>Brings models and their views together.</summary>
public static class MonoMVC
{
    /// <summary>Makes the view that a model names, below the model's object.</summary>
    public static TView InstantiateView<TView, TModel>(TModel model)
        where TView : MonoView<TModel> where TModel : MonoModel<TModel>
    {
        var path = model.ViewResourcePath;
        var view = Templates.Make<TView>(path);
        if (!view.Alive()) throw new InvalidOperationException("The provided path does not reference correct Observer type: " + path);
        view.Model = model;
        view.Thing.Parent = model.Thing;
        model.View = view;
        return view;
    }
}

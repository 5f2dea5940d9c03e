using SharkTide.Content.bodies.people;

namespace SharkTide.Content.bodies;

public static partial class Bodies
{
    /// <summary>
    /// A person of the given type ("swimmerMale", "diverKnife", "fishermanCaptain" ...) below an object. The middle of the body
    /// lies on the object, the feet 0.9 below. Types with several looks take the one asked for.
    /// </summary>
    public static Thing Person(Thing under, string type, int look = 0, string? startsWith = null)
    {
        var person = People.Get(type, look) ?? throw new ArgumentException($"Nobody knows a '{type}'");
        var critter = Made(person);
        var model = Moving(under, critter, startsWith ?? critter.Clips.Clips[0].Name);
        PersonGear.Give(model, person);
        return model;
    }

    /// <summary>A person whose copies each take one of the looks of the type.</summary>
    public static Thing AnyPerson(Thing under, string type)
    {
        var model = Person(under, type);
        var meshes = new Mesh[People.LooksOf(type)];
        for (var i = 0; i < meshes.Length; i++) meshes[i] = Made(People.Get(type, i)!).Mesh;
        if (meshes.Length > 1) model.Add<MeshChoice>().Meshes = meshes;
        return model;
    }

    private static fish.Critter Made(PersonLook person) => Once("person " + person.Name, () => PersonMaker.Make(person));
}

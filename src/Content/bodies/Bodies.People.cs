using SharkTide.Content.bodies.people;

namespace SharkTide.Content.bodies;

public static partial class Bodies
{
    /// <summary>
    /// A person of the given type ("swimmerMale", "diverKnife", "fishermanCaptain" ...) below an object. The middle of the body
    /// lies on the object, the feet 0.9 below. Types with several looks take the one asked for.
    /// </summary>
    public static Thing Person(Thing under, string type, int look = 0)
    {
        var person = People.Get(type, look) ?? throw new ArgumentException($"Nobody knows a '{type}'");
        var critter = Once("person " + person.Name, () => PersonMaker.Make(person));
        return Moving(under, critter, critter.Clips.Clips[0].Name);
    }
}

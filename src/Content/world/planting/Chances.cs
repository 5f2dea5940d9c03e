namespace SharkTide.Content.world.planting;

/// <summary>What chance decides. One seed gives one garden: on the order of these questions hangs all that is asked later.</summary>
internal static class Chances
{
    public static float Between(this Random chance, float low, float high) => low + (high - low) * chance.NextSingle();

    /// <summary>The one value, or one between two.</summary>
    public static float Among(this Random chance, float[] range) => chance.Between(range[0], range[^1]);

    /// <summary>More often near than far.</summary>
    public static float Depth(this Random chance, float near, float far, float power) => near + (far - near) * MathF.Pow(chance.NextSingle(), power);

    public static string Pick(this Random chance, string[] names) => names[chance.Next(names.Length)];

    /// <summary>Upright on the ground.</summary>
    public static Matrix4x4 Standing(this Random chance, Vector3 at, float size) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(chance.Between(0, MathF.Tau))
        * Matrix4x4.CreateRotationZ(chance.Between(-0.12f, 0.12f)) * Matrix4x4.CreateTranslation(at - new Vector3(0, 0.05f * size, 0));

    /// <summary>Flat things that grow up along a wall: turned any other way they would be seen from their edge, as loose strands.</summary>
    public static Matrix4x4 Spread(this Random chance, Vector3 at, float size) => Matrix4x4.CreateScale(size)
        * Matrix4x4.CreateRotationZ(chance.Between(-0.45f, 0.45f)) * Matrix4x4.CreateRotationX(-0.35f) * Matrix4x4.CreateTranslation(at);

    /// <summary>Grows out of a wall towards the player.</summary>
    public static Matrix4x4 Facing(this Random chance, Vector3 at, float size) => Matrix4x4.CreateScale(size)
        * Matrix4x4.CreateRotationY(chance.Between(0, MathF.Tau)) * Matrix4x4.CreateRotationX(-1.15f) * Matrix4x4.CreateTranslation(at);
}

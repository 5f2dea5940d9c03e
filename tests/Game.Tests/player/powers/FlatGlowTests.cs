/*
 * Turns a shark to the right, up, left and down with its power or rush going, and checks that the
 * flat meshes below it look along the Z axis, towards the player. IsFlat picks the meshes without
 * thickness in X or Z, and Side turns the axis they lack into a world direction.
 */
namespace SharkTide.GameTests;

public sealed class FlatGlowTests : PowerGame
{
    private const float LongestPower = 4;

    [Theory]
    [InlineData(SharkType.vizizader)]
    [InlineData(SharkType.vudivuzed)]
    [InlineData(SharkType.mosasaurEvolved)]
    [InlineData(SharkType.kraken)]
    [InlineData(SharkType.kraken, true)]
    [InlineData(SharkType.zadirevo, true)]
    [InlineData(SharkType.hammerheadEvolved, true)]
    public void Flat_lights_of_a_power_face_the_player_whichever_way_the_shark_swims(SharkType type, bool rushes = false)
    {
        var shark = SwimWithHud(type, 1150, -30);
        if (rushes) StartRush(shark);
        foreach (var way in new[] { Vector3.UnitX, Vector3.UnitY, -Vector3.UnitX, -Vector3.UnitY })
        {
            // Only the place is reset; the rotation stays, so the shark has to turn from its last
            // heading.
            shark.Thing.Teleport(new Vector3(1150, -30, 0), shark.Thing.Rotation);
            Steer(way.X, way.Y);
            Seconds(1);
            if (!rushes) FirePower();
            Frames(8);
            Assert.True(Vector3.Dot(shark.Thing.Right, way) > 0.95f, $"It swims {shark.Thing.Right}");
            var lights = shark.Thing.GetAllBelow<MeshView>().FindAll(IsFlat);
            Assert.NotEmpty(lights);
            // Either face may look at the player, hence the absolute value; 0.95 allows a tilt of
            // about 18 degrees.
            Assert.All(lights, light => Assert.True(MathF.Abs(Side(light).Z) > 0.95f, $"{way}: its flat side looks {Side(light)}"));
            Steer(0, 0);
            if (!rushes) Seconds(LongestPower);
        }
    }

    private static Vector3 Size(MeshView view) => view.Mesh!.High - view.Mesh.Low;

    private static bool IsFlat(MeshView view) => Size(view) is var size && MathF.Min(size.X, size.Z) == 0;

    private static Vector3 Side(MeshView view) => view.Thing.DirectionToWorld(Size(view).Z == 0 ? Vector3.UnitZ : Vector3.UnitX);
}

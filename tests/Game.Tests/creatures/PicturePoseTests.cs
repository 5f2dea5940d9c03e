namespace SharkTide.GameTests;

/// <summary>What pictures show otherwise than it lies in the sea. Needs a screen, if only a virtual one.</summary>
public sealed class PicturePoseTests : Lab
{
    private const float Away = -30, Deep = -8;

    public PicturePoseTests()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        shark.Get<Body>()!.Kinematic = true;
    }

    /// <summary>The same look for a picture and, right after it, for everybody else.</summary>
    private static (T picture, T sea) Look<T>(Func<T> look)
    {
        var seen = look();
        // Whoever listens last finds all poses taken.
        void Listen(bool forPicture) { if (forPicture) seen = look(); }
        Stage.Posing += Listen;
        Window.Open("test", 64, 36);
        try { Frames(1); }
        finally { Window.Close(); }
        Stage.Posing -= Listen;
        return (seen, look());
    }

    [Theory]
    [InlineData(4, 7)]
    [InlineData(-4, 7)]
    public void A_diver_who_aims_out_of_a_cage_is_seen_upright(float x, float y)
    {
        var diver = Templates.Make<AICageDiverSpearGun>("creatures/SharkCageSpearMan", new Vector3(Away, Deep, 0))!;
        // He turns while he swims to his place.
        diver.Init(null, new Thing("Place", null, new Vector3(Away + 1, Deep, 0)));
        shark.Thing.Teleport(new Vector3(Away + x, Deep + y, 0));
        Seconds(2);
        var model = diver.Thing.GetBelow<ClipPlayer>()!.Thing;
        var (picture, sea) = Look(() => Vector3.Transform(Vector3.UnitY, model.Rotation).Y);
        Assert.True(picture > 0.95f && sea < 0.7f, $"{picture}, {sea}");
    }

    [Theory]
    [InlineData("EnemySharkGreatWhite", 1.5f, 0, true)]
    [InlineData("EnemySharkGreatWhite", -1.5f, 0, true)]
    [InlineData("EnemySharkGreatWhite", 0, 0.2f, true)]
    [InlineData("EnemySharkGreatWhite", 0, 7, false)]
    [InlineData("ElectricEel", 0.5f, 0, true)]
    public void Who_swims_into_the_shark_to_bite_it_is_seen_beside_it(string creature, float x, float y, bool isInside)
    {
        var biter = Put(creature, new Vector3(Away, Deep, 0));
        biter.Get<Body>()!.Kinematic = true;
        shark.Thing.Teleport(new Vector3(Away + x, Deep + y, 0));
        Seconds(0.5f);
        var model = biter.GetBelow<SkinnedView>()!.Thing;
        var (picture, sea) = Look(() => model.Position - biter.Position);
        Assert.True(isInside ? Vector3.Distance(picture, sea) > 0.15f : picture == sea, $"{picture}, {sea}");
    }
}

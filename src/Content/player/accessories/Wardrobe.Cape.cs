/*
 * Makes a cape that bends: a chain of bones from the shoulders backwards, a cloth mesh whose
 * points are tied to those bones by FoldAt, and a looping clip that swings them. AddCape joins the
 * three on the skin and hangs an anchor on the last bone, from which the stars fall. Rig and
 * FoldAt both count from Shoulders and FoldLength, so bones and cloth stay in step when these
 * change.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

public static partial class Wardrobe
{
    private const string Stardust = "Prefabs/Effects/PF_CapeStars";

    /// <summary>From the shoulders to the hem, seen from the middle of the body, and the folds between.</summary>
    private const float Shoulders = 0.56f, Hem = -1.75f, FoldLength = 0.5f;
    private const int FoldsOfCape = 4;

    /// <summary>
    /// The cape of a skin for heroes: it lies over the back, lets the fin through and flaps behind it. In a run stars fall from its hem.
    /// </summary>
    public static void AddCape(Thing skin)
    {
        var clips = Bodies.Once("cape clips", static () =>
        {
            var folds = new BoneRest[FoldsOfCape];
            // Each bone hangs on the one before; the first has parent -1. Along X they come to lie
            // at 0.06, -0.44, -0.94 and -1.44.
            for (var i = 0; i < FoldsOfCape; i++)
                folds[i] = new("Fold" + i, i - 1, new Vector3(i == 0 ? Shoulders - FoldLength : -FoldLength, i == 0 ? BodyHigh : 0, 0));
            return new ClipSet(new Rig(folds), new Clip("flap", 1.2f, Wrap.Loop, static (pose, time) =>
            {
                // One full circle in the 1.2 s of the clip, so it loops without a jump. Each fold
                // lags behind the one before and swings wider, by 6, 9 and 12 degrees, which sends
                // a wave to the hem.
                var p = time / 1.2f * MathF.Tau;
                // The shoulders hold still.
                for (var i = 1; i < FoldsOfCape; i++) pose.Turn(i, 5 * MathF.Sin(p - i), 0, -5 + 3 * (i + 1) * MathF.Sin(p - i * 1.1f));
            }));
        });
        var cloth = Bodies.Once("cape", () =>
        {
            var s = new Sculptor { HasBones = true, Bones = static p => FoldAt(p.X) };
            Cape(s);
            return s.Build("cape", roomToBend: 1);
        });
        var bones = clips.Rig.MakeBones(skin);
        var view = skin.Add<SkinnedView>();
        view.Bind(cloth, bones);
        view.Material = Bodies.Skin;
        var player = skin.Add<ClipPlayer>();
        player.Reach = 2.5f;
        player.Bind(clips, bones, "flap");

        // The decoration finds its place by this name, so the Thing and the component must use the
        // same one.
        const string anchor = "BodyPoint";
        new Thing(anchor, bones[^1], new Vector3(-FoldLength, 0, 0));
        var place = skin.Add<AttachedChildDecoration>();
        (place.m_anchorPointName, place.m_localScale) = (anchor, Vector3.One);
        (place.m_prefab, place.m_gameStateToInstance) = (Templates.Get(Stardust), FlowManager.EState.InGame);
    }

    private static Pull FoldAt(float x)
    {
        // At x = -0.69 this is 1.5: halfway between folds 1 and 2. Ahead of 0.06 it is held at 0,
        // so the shoulders follow the first bone alone; near the hem both indices stop at the
        // last.
        var fold = MathF.Max((Shoulders - FoldLength - x) / FoldLength, 0);
        var whole = Math.Min((int)fold, FoldsOfCape - 1);
        return Pull.Between(whole, Math.Min(whole + 1, FoldsOfCape - 1), fold - whole);
    }

    private static void Cape(Sculptor s)
    {
        Cloth(s, 0, Glossy("5A22B8", 0.5f), Glossy("FFC62E", 1));
        Cloth(s, -0.02f, Glossy("E8305E", 0.5f), Glossy("FFC62E", 1));
        BothSides(s, () => s.Ball(new Vector3(Shoulders - 0.04f, -0.3f, -BodyWide - 0.02f), 0.09f, 6, Glossy("FFC62E", 1)));
    }

    /// <summary>Its upper side, or the lining, which is a little smaller and looks inwards.</summary>
    private static void Cloth(Sculptor s, float bulge, Colour cloth, Colour seam)
    {
        const int rows = 15, columns = 17;
        s.NewSurface();
        s.Sheet(rows, columns, (r, c) =>
        {
            // Is 1 in the first row, the hem, and 0 in the last, the shoulders.
            var along = 1 - r / (rows - 1f);
            // The lining runs through its columns the other way, which turns its faces inwards.
            var across = (c / (columns - 1f) * 2 - 1) * (bulge < 0 ? -1 : 1);
            var angle = across * Maths.Lerp(118, 84, along) * Maths.ToRadians;
            // Waves grow with the distance from the shoulders, where along is 0 and the cloth lies
            // smooth.
            var wide = 0.06f + bulge + 0.05f * along * MathF.Cos(across * 13);
            var at = new Vector3(Maths.Lerp(Shoulders, Hem, along) - 0.14f * along * MathF.Cos(across * 13), MathF.Cos(angle) * (BodyHigh + wide),
                -MathF.Sin(angle) * (BodyWide + wide));
            return (at, r == 0 || r == rows - 1 || c == 0 || c == columns - 1 ? seam : cloth);
        });
    }

    [Template(Stardust)]
    private static void StarsOfHem(Thing root) => ParticleView.AddTo(root, "capeStars")!.PlaysAtOnce = true;
}

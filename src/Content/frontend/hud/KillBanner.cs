/*
 * Builds the banner that drops in when an invader is eaten, together with the states and clips
 * that move it. AddTo makes a root that carries the components, and below it Face, which holds
 * both fighters and the texts. The chart turns the triggers for intro and hide into the states
 * Away and Win, and the clips of the same names move Face alone. Hud.Build gives Face to GivesWay,
 * so that the words of a rush make room for it.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.frontend.hud;

/// <summary>Drops in below the score when the player has eaten an invader: the two of them, and the title of the streak.</summary>
internal static class KillBanner
{
    /// <summary>
    /// The name of the playing state comes from the state component, so chart, clip and component
    /// agree on one key.
    /// </summary>
    private const string Away = "Away", Win = UIHudSharkInvadersKillFeedBackState.Playing;
    /// <summary>
    /// Above is measured inside the scaled root, so Face really starts 390 * 0.85 = 331.5 higher.
    /// </summary>
    private const float Seconds = 2.8f, Slide = 0.22f, Above = 390, Size = 0.85f;

    private static readonly StateChart chart = new([Away, Win],
        new StateWay(Away, Win, UIHudSharkInvaders.ID_ANM_PLAY_INTRO, Fade: 0),
        new StateWay(Win, Away, UIHudSharkInvaders.ID_ANM_PLAY_HIDE, Fade: 0),
        // A wish to hide that finds nothing to hide must not wait for the next kill.
        new StateWay(Away, Away, UIHudSharkInvaders.ID_ANM_PLAY_HIDE, Fade: 0),
        new StateWay(Win, Away, Fade: 0));

    /// <summary>
    /// The rig has a single bone, so index 0 in both clips means Face. The list given to Bind below
    /// must keep the same order.
    /// </summary>
    private static readonly ClipSet clips = new(new Rig(new BoneRest("Face", -1, Vector3.Zero)),
        new Clip(Away, 1, Wrap.Hold, static (pose, _) => pose.Move(0, new Vector3(0, Above, 0))),
        new Clip(Win, Seconds, Wrap.Hold, static (pose, time) =>
        {
            // Runs from 1 to 0 in the first 0.22 seconds and back to 1 in the last. Squared, it
            // gives a height of 390 at time 0, 97.5 at 0.11 and 0 from 0.22 on; at 2.69 it is 97.5
            // again. Past the end the clamp keeps Face above.
            var away = 1 - Maths.Clamp01(MathF.Min(time, Seconds - time) / Slide);
            pose.Move(0, new Vector3(0, Above * away * away, 0));
            // Half a sine wave between 0.22 and 0.528 seconds: Face swells to 1.14 just after
            // landing and is back at 1.
            pose.Grow(0, 1 + 0.14f * MathF.Sin(MathF.PI * Maths.Between(Slide, 2.4f * Slide, time)));
        }));

    public static void AddTo(Thing widgets)
    {
        var root = Ui.Area(widgets, "InvaderBanner", new Vector2(0, 246), new Vector2(900, 220)).Thing;
        root.LocalScale = new Vector3(Size);
        var (banner, face) = (root.Add<UIHudSharkInvaders>(), Ui.Area(root, "Face", default, new Vector2(900, 220)).Thing);
        banner.m_playerView = Fighter(face, -1, Card("5CC8F5", "1E68C0"), Icons.Fin);
        banner.m_invaderView = Fighter(face, 1, Card("F0685C", "8C1838"), ModePictures.Invader);
        // 165 is also where Fighter puts the invader's avatar, so the scratch lies over it.
        Picture(banner.m_invaderView.Thing, ModePictures.Scratch, new Vector2(165, 0), 70);
        Picture(face, ModePictures.Jaws, new Vector2(0, -40), 140);
        banner.m_eatsLabel = OfferParts.Line(face, "Eats", 32, new Vector2(0, -44), 100);
        banner.m_multikillLabel = OfferParts.Line(face, "Streak", 76, new Vector2(0, 80), 800);
        var player = root.Add<ClipPlayer>();
        player.Bind(clips, [face], Away);
        // Face starts hidden, and the clips must pose it all the same, so that it is in its place
        // above when it is first shown.
        player.PosesUnseen = true;
        (banner.m_animator = root.Add<StateAnimator>()).Chart = chart;
        var state = root.Add<UIHudSharkInvadersKillFeedBackState>();
        (state.m_banner, state.m_face) = (banner, face.Hidden());
    }

    /// <summary>
    /// side is -1 for the left and 1 for the right, and mirrors the whole plate. The avatar stands
    /// towards the outer end, the name a little inwards, and the kills at 270, beyond the edge of
    /// the plate at 215.
    /// </summary>
    private static ResultsSuperSharksView Fighter(Thing face, int side, Skin skin, Sprite avatar)
    {
        var plate = Ui.Panel(face, skin, new Vector2(side * 235, -44), new Vector2(430, 96), side < 0 ? "Player" : "Invader").Thing;
        var view = plate.Add<ResultsSuperSharksView>();
        view.m_avatarSprite = Picture(plate, avatar, new Vector2(side * 165, 8), 120, "Avatar");
        view.m_name = OfferParts.Line(plate, "Name", 38, new Vector2(side * -25, 0), 230);
        view.m_kills = OfferParts.Line(plate, "Kills", 52, new Vector2(side * 270, 0), 100, Texts.Golden);
        return view;
    }
}

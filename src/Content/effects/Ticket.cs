/*
 * Builds a ticket that tears in two: each half is a card on its own bone and shows its part of one
 * shared picture. The clip drives both bones and names FinishAnimation as the event at its end.
 * Half 0 is the left one in the rig, the clip and the loop that makes the cards, so these three
 * must keep the same order.
 */
using SkiaSharp;

namespace SharkTide.Content.effects;

/// <summary>The ticket that is torn at the gate of the sunken liner.</summary>
internal static class Ticket
{
    private const float Width = 2.4f, Height = 2.4f, SecondsOfTearing = 0.7f;

    private static readonly Rig rig = new(new BoneRest("Left", -1, new Vector3(-Width / 4, 0, 0)), new BoneRest("Right", -1, new Vector3(Width / 4, 0, 0)));

    private static readonly Clip tear = new("ticketAnimation", SecondsOfTearing, Wrap.Hold, static (pose, time) =>
    {
        // At half time share is 0.5, and the left half gets a move of (-0.45, -0.6), a turn of 35
        // and a scale of 0.75.
        var share = time / SecondsOfTearing;
        for (var half = 0; half < 2; half++)
        {
            var way = half == 0 ? -1 : 1;
            pose.Move(half, new Vector3(way * share * 0.9f, -share * share * 2.4f, 0));
            pose.Turn(half, 0, 0, -way * share * 70);
            pose.Grow(half, 1 - share * share);
        }
    }, new ClipEvent(SecondsOfTearing, nameof(TicketAnimation.FinishAnimation)));

    [Template("Prefabs/Effects/PF_TicketAnimation")]
    private static void Build(Thing root)
    {
        var bones = rig.MakeBones(root);
        var picture = Paint();
        for (var half = 0; half < 2; half++)
        {
            var maker = new MeshMaker();
            maker.Card(Vector3.Zero, Width / 2, Height, Colour.White);
            var view = bones[half].Add<MeshView>();
            view.Mesh = maker.Build("half a ticket");
            // Both cards show half the picture's width, the left from 0 and the right from 0.5.
            view.Material = new Material("picture", "ticket").Set("_MainTex", picture).Place("_MainTex", new Vector2(0.5f, 1), new Vector2(half * 0.5f, 0));
        }
        var player = root.Add<ClipPlayer>();
        player.PosesUnseen = true;
        player.Bind(new ClipSet(rig, tear), bones);
        root.Add<StateAnimator>();
        root.Add<TicketAnimation>();
    }

    private static Picture Paint()
    {
        using var bitmap = Sprites.Get("Textures/ShopIcons/Titanic Ticket")!.ToBitmap(3);
        // Only bare bytes are handed on, so the colour type is fixed to RGBA first.
        using var rgba = new SKBitmap(new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        bitmap.CopyTo(rgba, SKColorType.Rgba8888);
        return Picture.FromPixels(rgba.Width, rgba.Height, rgba.Bytes);
    }
}

namespace SharkTide.Engine;

/// <summary>
/// Rules the light of the whole scene while it runs. Its first material names two skies by their pictures, "_MainTex" and
/// "_NextTex" (see <see cref="SkyLook.Picture"/>), and "_BlendValue" says how far the second one has come. A third one may lie
/// over both, "_VeilTex", in the tone of "_Color" and as dense as that.
/// </summary>
[FrameOrder(50)]
public sealed class SkyView : View
{
    /// <summary>Also sets the colour of the water; off where something else rules the fog.</summary>
    [Stored] public bool RulesWater;

    /// <summary>Which of the materials holds the sky.</summary>
    [Stored] public int Slot;

    public override Bounds Bounds => new(Thing.Position, Thing.Position);

    protected internal override void AfterFrame()
    {
        if (!Visible || Slot >= Materials.Length || SkyLook.Of(Materials[Slot].GetPicture("_MainTex")) is not { } now) return;
        var material = Materials[Slot];
        var next = SkyLook.Of(material.GetPicture("_NextTex")) ?? now;
        Stage.Globals.Show(now, next, material.GetNumber("_BlendValue"), RulesWater);
        if (SkyLook.Of(material.GetPicture("_VeilTex")) is { } veil) Stage.Globals.Veil(veil, material.GetColour("_Color"));
    }

    internal override void Collect(Eye eye, DrawList list) { }
}

/// <summary>Takes the place of something eaten: its body goes down the throat, its other parts drift away.</summary>
public partial class Corpse : EdibleBase
{
    /// <summary>How many of the loose pieces carry effects.</summary>
    public enum FXAmount { none, one, half, full }

    /// <summary>The part that stays together as the body; all others become loose pieces.</summary>
    [Stored] public string m_corpseRootName = "";

    /// <summary>
    /// Lowered to one on weaker devices when the corpse is set up.
    /// </summary>
    [Stored] public FXAmount m_fxAmount = FXAmount.full;
    [Stored] public float m_floatTimeMin = 1, m_floatTimeMax = 2;
    private Thing? m_rootPiece;
    private bool m_useSwallowShader, m_noBlood;
    [Stored, Optional("most corpses leave nothing else behind")] public Thing? m_extraGameObjectToSpawn;

    /// <summary>
    /// An eater that is gone reads as null here, so callers can test it with a plain pattern.
    /// </summary>
    [NeverGone] public Eater? attacker => m_attacker.OrNone();

    /// <summary>
    /// Whoever makes the corpse calls this at once with the eaten object, which must still exist:
    /// parent and pose are taken from it. The local position and rotation are where the way down
    /// the throat starts.
    /// </summary>
    public void Init(Thing initTransform, bool initRotateToMouth, bool initIsBeingSwallowed, bool initSwallowDownThroat,
        bool initCanFade, bool initUseSwallowShader, bool initNoBlood, Eater? initAttacker, float initSwallowSpeedScale,
        Vector3 initLocalPos, Quaternion initLocalRot)
    {
        m_transform = Thing;
        // The old pose need not survive the new parent, because the next line overwrites it.
        Thing.SetParent(initTransform.Parent, keepWorldPose: false);
        Util.CopyFrom(Thing, initTransform, includeScale: true);
        if (Get<Body>() is { } body) body.Kinematic = true;
        // A corpse is dying from the start; it never passes through a bite of its own.
        m_isDying = true;
        m_attacker = initAttacker;
        m_swallowSpeedScale = initSwallowSpeedScale;
        m_dyingLocalPos = initLocalPos;
        m_dyingLocalRot = initLocalRot;
        m_rotateToMouth = initRotateToMouth;
        m_isBeingSwallowed = initIsBeingSwallowed;
        m_swallowDownThroat = initSwallowDownThroat;
        m_canFade = initCanFade;
        m_useSwallowShader = initUseSwallowShader;
        m_noBlood = initNoBlood;
        if (App.LowOrMediumDevice && m_fxAmount > FXAmount.one) m_fxAmount = FXAmount.one;
        LoosenPieces();
    }

    private void LoosenPieces()
    {
        // One group for the whole corpse, so that its pieces share a single fading material.
        var group = new CorpseGib.SharedData();
        var views = Util.GetModelRenderers(Thing) ?? [];
        View? root = null;
        for (var i = 0; i < views.Length; i++)
        {
            var piece = views[i].Thing;
            // The named part stays and is remembered. A renderer on the corpse object itself is
            // neither body nor loose piece, since loosening it would carry the whole corpse away.
            if (piece.Name == m_corpseRootName)
            {
                m_rootPiece = piece;
                root = views[i];
            }
            else if (piece != Thing) piece.GetOrAdd<CorpseGib>().Loosen(this, group, CarriesEffects(i), m_noBlood);
        }
        // From here on fading and cutting off touch the body alone; the loose pieces fade by
        // themselves.
        if ((m_canFade || m_useSwallowShader) && root.Alive()) m_modelRenderers = [root];
    }

    /// <summary>
    /// The index counts all renderers, the body's included. Of five, half picks 0, 2 and 4.
    /// </summary>
    private bool CarriesEffects(int index) => m_fxAmount switch
    {
        FXAmount.one => index == 0,
        FXAmount.half => index % 2 == 0,
        FXAmount.full => true,
        _ => false,
    };

    /// <summary>
    /// The extra object is made where the corpse is in its first frame, and stays there without a
    /// parent.
    /// </summary>
    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (m_extraGameObjectToSpawn.Alive()) Templates.Make(m_extraGameObjectToSpawn, position, Quaternion.Identity);
    }

    protected override void Frame() { if (!App.paused) base.Frame(); }

    protected override void UpdateDying()
    {
        // The cut follows the mouth, so it is set anew in each dying frame, before the base moves
        // the body on. Without a living eater or a mouth the body keeps its last cut.
        if (m_useSwallowShader && m_isBeingSwallowed && m_attacker.Alive() && m_attacker.mouthPoint is { } mouth)
        {
            m_attacker.swallowShaderActive = true;
            foreach (var view in m_modelRenderers ?? [])
            {
                // Each view gets the point on its own material, so that others with the same looks
                // are not cut off too.
                if (view.Alive() && view.Materials.Length > 0) CutOffAt(mouth, view.OwnMaterial).Set("_mouthPoint", new Vector4(mouth.Position, 1));
            }
        }
        base.UpdateDying();
    }
}

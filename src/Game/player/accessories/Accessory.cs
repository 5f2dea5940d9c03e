/// <summary>Something a shark wears or takes along. The template holds its place, its looks and its effects.</summary>
public partial class Accessory : Component
{
    public enum AttachType
    {
        unassigned = -2, invalid = -1,
        hat, glasses, neck, dorsalFin, body, face, belly, body2, secondaryBaby, skin, primaryBaby, numAttachTypes,
    }

    /// <summary>How it sits on one kind of shark, seen from the point where it is worn.</summary>
    [Record]
    public sealed class TransformData
    {
        public float m_scale = 1;
        public Vector3 m_pos;

        /// <summary>Degrees.</summary>
        public Vector3 m_rot;

        public Vector3[] m_sharkSquadOffsets = new Vector3[4];
    }

    [Stored] public AttachType m_attachType = AttachType.hat;

    // Special kinds of things.
    [Stored]
    public bool m_isAntidoteSyringe, m_isFlakJacket, m_isLaserHat, m_isJetPack, m_isVortex, m_isSkateboard, m_isFirework,
        m_isScrews;

    /// <summary>It shows the same colours as a wounded or frozen shark.</summary>
    [Stored] public bool m_canTint = true;

    [Stored]
    public TransformData m_transformReef = new(), m_transformMako = new(), m_transformHammerhead = new(), m_transformTiger = new(),
        m_transformGreatWhite = new(), m_transformAlien = new(), m_transformMosasaur = new(), m_transformXeno = new(),
        m_transformMoby = new(), m_transformDino = new(), m_transformRuroru = new(), m_transformDadodizovi = new(),
        m_transformVudivuzed = new(), m_transformKraken = new(), m_transformSharkzurite = new(),
        m_transformHammerheadEvolved = new(), m_transformMosasaurEvolved = new(), m_transformVizizaderEvolved = new(),
        m_transformTigerEvolved = new(), m_transformXenoEvolved = new(), m_transformAbysvaderEdulved = new();

    [Stored] public GameplayEffects m_gameplayEffects = new();

    // A skin: what the shark is covered with, and how much larger that makes it.
    [Stored, Optional("only skins have one")] public Material? m_skinMaterial;

    /// <summary>Gives the shark's body, and the material that it wears now, what belongs to this skin.</summary>
    [Stored, Optional("plain colours fit every body")] public Action<SkinnedView>? m_fitSkin;
    [Stored] public float m_skinScale = 1;
    [Stored] public Colour m_skinColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>The player chose its three colours; the shop's item knows them.</summary>
    [Stored] public bool m_editableSkinColor;

    private Colour m_tintColor = Colour.White;
    private float m_tintBlend;
    private View? m_modelRenderer;

    /// <summary>The item of the shop; set on the template before a run.</summary>
    [field: Stored] public string? m_shopItemId { get; set; }

    protected override void Wake()
    {
        m_modelRenderer = Thing.GetBelow<View>(withInactive: true);
        // Two items colour the sea green, but only around the day of their saint.
        if (!Thing.Name.Contains("PaddyHat") && !Thing.Name.Contains("Shamrock")) return;
        m_gameplayEffects.m_tintWater = RemoteConfigManager.Instance.GetVariableBoolean("RemoteConfigSwitch.SaintPatrick", false);
    }

    /// <summary>None for sharks that wear nothing.</summary>
    public TransformData? GetTransformData(SharkType shark) => shark switch
    {
        SharkType.reef => m_transformReef,
        SharkType.mako => m_transformMako,
        SharkType.hammerhead => m_transformHammerhead,
        SharkType.tiger => m_transformTiger,
        SharkType.greatWhite or SharkType.megalodon => m_transformGreatWhite,
        SharkType.alien => m_transformAlien,
        SharkType.mosasaur => m_transformMosasaur,
        SharkType.xeno => m_transformXeno,
        SharkType.moby => m_transformMoby,
        SharkType.dino => m_transformDino,
        SharkType.ruroru => m_transformRuroru,
        SharkType.vizizader => m_transformDadodizovi,
        SharkType.vudivuzed => m_transformVudivuzed,
        SharkType.kraken => m_transformKraken,
        SharkType.zadirevo => m_transformSharkzurite,
        SharkType.hammerheadEvolved => m_transformHammerheadEvolved,
        SharkType.mosasaurEvolved => m_transformMosasaurEvolved,
        SharkType.vizizaderEvolved => m_transformVizizaderEvolved,
        SharkType.tigerEvolved => m_transformTigerEvolved,
        SharkType.xenoEvolved => m_transformXenoEvolved,
        SharkType.abysvaderEdulved => m_transformAbysvaderEdulved,
        _ => null,
    };

    /// <summary>Asked for in every frame; only a change is work.</summary>
    public void SetTint(Colour colour, float blend)
    {
        if (!m_modelRenderer.Alive() || colour == m_tintColor && blend == m_tintBlend) return;
        (m_tintColor, m_tintBlend) = (colour, blend);
        if (m_modelRenderer.Material == null) return;
        m_modelRenderer.OwnMaterial.Set("_Tint", colour).Set("_TintIntensity", blend)
            .Keyword("TINT_ON", blend != 0 && colour != Colour.White);
    }
}

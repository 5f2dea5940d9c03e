/*
 * Gives two sharks skins that change, and offers the painting helpers to other classes. AddPaint
 * starts with a clear picture, so the body keeps its own colours until another is set. For the
 * sharkeleon, Copying ties three borrowed abilities to a skin, a rim colour and particles each,
 * and Cloaking adds an area that knows the hostile kinds. For abysvaderEdulved, Abyss sets the
 * skin of the deep and makes sure of an EnemyRecruitment, which VudivuzedPowers.Recruiting fills
 * in later, as its class comes later by name.
 */
using System.Linq;
using SharkTide.Content.effects;
using Kind = ZELK.Player.SpecialAbility;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.player.powers;

/// <summary>The sharks that change their skin. A skin is a picture of the flank, painted over the body's own colours.</summary>
internal static class SkinPowers
{
    private const string Eye = "Prefabs/Effects/PF_SharkinatorEye";
    private const float CloakRadius = 12, AbyssBegins = -150;

    /// <summary>
    /// One pixel with alpha 0, used both as the first picture and as the one that ChangeAbility
    /// holds as the original.
    /// </summary>
    private static readonly Picture unpainted = Picture.FromPixels(1, 1, [0, 0, 0, 0]);

    /// <summary>
    /// Each test says where the marks lie. In the first, the wave swings 0.5 / 11, about 0.045, to
    /// each side of y = 0.42, and x * 14 makes seven full zigzags from tail to nose.
    /// </summary>
    private static readonly Picture
        horror = Flank("6A4C9C", "C8B8E0", "E8FF4C", static (x, y) => MathF.Abs(Maths.PingPong(x * 14, 1) - 0.5f - (y - 0.42f) * 11) < 0.3f),
        pyro = Flank("4A1A18", "FF9A2A", "FFC02A", static (x, y) => MathF.Abs(MathF.Sin(x * 34 + 2.5f * MathF.Sin(y * 22))) < 0.3f),
        ice = Flank("6CC8F5", "FFFFFF", "F0FCFF", static (x, y) => Maths.PingPong(x * 26, 1) + Maths.PingPong(y * 16, 1) < 0.55f),
        abyss = Flank("0C1238", "1C3C78", "6CFFF0", static (x, y) => MathF.Sin(x * 70) * MathF.Sin(y * 44) > 0.72f);

    [PowerOf(SharkType.sharkeleon)]
    private static void Copying(SharkBuilder shark)
    {
        AddPaint(shark);
        shark.Glow(0.6f, 1.5f, 0.3f);
        var change = shark.Root.Add<ChangeAbility>();
        (change.m_renderer, change.m_originalTexture) = (shark.Skin, unpainted);
        var shock = Elements.Shock(shark.Root, 2, ElementalPowers.HorrorSparks);
        shock.m_multiplyShockRadiusByPlayerSize = true;
        change.m_abilities =
        [
            Copy(shark, Kind.shock, shock, horror, "auraSparks", ElementalPowers.HorrorSparks),
            Copy(shark, Kind.flamethrowerMouth, Elements.Flame(shark.Clips.Thing, shark.Mouth), pyro, "auraEmbers", Colour.Hex("FF6A1A")),
            Copy(shark, Kind.freeze, Elements.Freeze(shark.Clips.Thing, shark.Mouth), ice, "auraFlakes", Colour.Hex("8FE4FF")),
        ];
    }

    private static ChangeAbility.AbilityData Copy(SharkBuilder shark, Kind kind, ZELK.AbilityControl ability, Picture skin, string aura, Colour rim)
    {
        // The sign plays as soon as its object is on, so switching that object is enough; the
        // burst is handed over as a view and waits to be played.
        var sign = shark.Effect(aura);
        sign.PlaysAtOnce = true;
        ability.Thing.On = sign.Thing.On = false;
        return new()
        {
            m_abilityType = kind, m_abilityGameObject = ability.Thing, m_texture = skin, m_fresnelColor = rim,
            m_particle = shark.Effect("copyBurst"), m_particleSkill = sign.Thing,
        };
    }

    [PowerOf(SharkType.sharkeleon)]
    private static void Cloaking(SharkBuilder shark)
    {
        var area = Elements.Mount(shark.Root, "CloakingArea", default);
        // This layer meets creatures, and no shots.
        area.Layer = GameLayers.Breath;
        var ball = area.Add<SphereCollider>();
        (ball.Radius, ball.IsTrigger) = (CloakRadius, true);
        // The list is drawn from the enum by name, so a new kind whose name fits is cloaked
        // against without a change here.
        area.Add<CloakingAbility>().m_enemiesToCloaking = [.. Enum.GetValues<TypeID>().Where(IsHostileShark)];
    }

    /// <summary>
    /// The missile is ruled out first, as its name contains "enemy" too. The reef's alien shark
    /// fits neither pattern and is named outright.
    /// </summary>
    private static bool IsHostileShark(TypeID kind) => kind != TypeID.enemyRoboMissile && kind.ToString() is var name
        && (name.Contains("enemy", StringComparison.OrdinalIgnoreCase) || name.StartsWith("sharkInvader", StringComparison.Ordinal)
            || kind == TypeID.alienSharkReef);

    [PowerOf(SharkType.abysvaderEdulved)]
    private static void Abyss(SharkBuilder shark)
    {
        var deep = shark.Root.Add<AbyssalChangeSkin>();
        (deep.m_changeSkin, deep.m_abyssStartDepth) = (AddPaint(shark), AbyssBegins);
        // This must follow AddPaint, which gives the skin its own copy of the material; set
        // before, the picture would also land on the material that was copied.
        shark.Skin.Material!.Set("_NewTex", abyss);
        deep.m_recruitment = shark.Root.GetBelow<EnemyRecruitment>(withInactive: true) ?? shark.Child("Recruitment").Add<EnemyRecruitment>();
    }

    public static ChangeSkin AddPaint(SharkBuilder shark)
    {
        // The picture covers one body length in x and half of one in y, centred on the body. That
        // is the 2 to 1 shape of the 256 by 128 pixels that Flank paints, so marks are not
        // stretched.
        var across = new Vector2(1, 2) / shark.Length;
        shark.Skin.Material = shark.Skin.Material!.OwnCopy().Keyword("PAINTED_OVER").Set("_MainTex", unpainted)
            .Place("_MainTex", across, new Vector2(0.5f));
        var change = shark.Root.Add<ChangeSkin>();
        change.m_renderer = shark.Skin;
        return change;
    }

    /// <summary>x runs from the tail to the nose, y from above the back to below the belly.</summary>
    public static Picture Flank(string back, string belly, string marks, Func<float, float, bool> isMarked)
    {
        var (above, below, mark) = (Colour.Hex(back), Colour.Hex(belly), Colour.Hex(marks));
        // Marks stop at y = 0.54, just where the back starts to blend into the belly, so the belly
        // stays plain.
        return Picture.Paint(256, 128, (x, y) => y < 0.54f && isMarked(x, y) ? mark : Colour.Lerp(above, below, Maths.Between(0.53f, 0.58f, y)));
    }

    // ---- the eye of the metal skin

    public static void AddFlashingEye(Thing skin) => skin.Add<SharkinatorEye>().m_eyeGO = Templates.Get(Eye)!;

    [Template(Eye)]
    private static void BuildEye(Thing root) => ParticleView.AddTo(root, "eyeFlash");
}

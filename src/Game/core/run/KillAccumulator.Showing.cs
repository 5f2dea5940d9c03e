/*
 * Turns kills into rising points, texts and sounds. ProcessKills shows what was gathered for a
 * bite through Show and then calls ResetKills, so the next bite starts empty. ProcessNonEdibleKill
 * resets first and works from its arguments instead. Texts and points go to GameLogic.Messages and
 * are dropped while there is none.
 */
using ZELK.MissionSystem;
using TypeID = TypeAttributes.TypeID;

public sealed partial class KillAccumulator
{
    private const float SpeedOfPoints = 2, SpeedOfQuips = 0.5f;

    /// <summary>Shows and sounds what was gathered, and forgets it. True when there was a kill.</summary>
    public bool ProcessKills(bool showObjectStrings)
    {
        if (m_biteKills < 1) return false;
        // The kills are forgotten even when showing them throws or there is no shark; the
        // exception itself still reaches the caller.
        try
        {
            if (GameLogic.player is { } shark) Show(shark, showObjectStrings);
        }
        finally { ResetKills(); }
        return true;
    }

    private void Show(ZELK.Player shark, bool showObjectStrings)
    {
        // Comes first because it may move m_damageSourcePosition, where the points and the quip
        // appear.
        BringOnScreen();
        if (m_shoalBonus && m_killedObjectStrings.Alive()) CelebrateShoal(shark, m_killedObjectStrings);
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_Bite1, shark.audioSourceMouth);
        ShowPoints(m_bitePoints, m_damageSourcePosition);
        // A negative type means that no kind is known, so only the bite and the points are
        // presented.
        if (!showObjectStrings || m_killedType < 0) return;
        SayWhatWasEaten(shark);
        if (m_attrib.Alive()) PlayKillSounds(shark, m_attrib);
    }

    /// <summary>Points of something far away appear on an ellipse around the middle, in its direction.</summary>
    private void BringOnScreen()
    {
        if (GameLogic.gameCamera is not { } camera || camera.IsOnScreen3D(m_damageSourcePosition)) return;
        var view = camera.ScreenWorldBounds;
        // Depth is removed before taking the unit vector, or it would shorten the way across the
        // screen.
        var way = (m_damageSourcePosition - view.GetCentre()).WithZ(0).Unit();
        var (width, height) = (view.x1 - view.x0, view.y1 - view.y0);
        // In a view 40 wide and 20 high, something far to the right lands 10 from the centre, and
        // something straight above lands 5: halfway to the edge.
        m_damageSourcePosition = view.GetCentre() + new Vector3(way.X * width / 4, way.Y * height / 4, 0);
    }

    private void CelebrateShoal(ZELK.Player shark, ObjectStrings strings)
    {
        // Not from the mouth, which bites at the same moment.
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_achievement_sound, shark.mouthPoint.Position);
        // IsTimeFor is asked last, only when the text could really appear. The bonus points below
        // are shown either way.
        if (GameLogic.Messages.OrNone() is { } messages && strings.StrShoalBonus(false) is { } text && messages.IsQuiet && messages.IsTimeFor("shoal"))
        {
            messages.ShowMessage(ScreenMessage.EPresetStyle.BigInfo, text, messages.m_defaultColor, messages.m_defaultMaterial);
        }
        ShowPoints(m_shoalBonusPoints, shark.mouthPoint.Position);
        m_shoalBonusPoints = 0;
    }

    private void SayWhatWasEaten(ZELK.Player shark)
    {
        if (!m_killedObjectStrings.Alive()) return;
        var isCollectable = TypeAttributes.IsCollectable((TypeID)m_killedType);
        // Counts from the first collectable: collectableItem1 gives 0, the next type 1. Anything
        // else passes -1.
        var index = isCollectable ? m_killedType - (int)TypeID.collectableItem1 : -1;
        if (m_killedObjectStrings.StrSingleKill(false, false, shark.isSkateBoardInUse, index) is not { } text
            || GameLogic.Messages.OrNone() is not { } messages) return;
        if (isCollectable)
        {
            messages.ShowMessage(ScreenMessage.EPresetStyle.BigInfo, text, messages.m_defaultColor, messages.m_defaultMaterial);
        }
        else if (!ShowWolfMessage(shark)) Float(text, m_damageSourcePosition, SpeedOfQuips);
    }

    /// <summary>
    /// The same for the kill of something that cannot be eaten, such as a boat. It shows its points; whoever killed it has paid
    /// them.
    /// </summary>
    public void ProcessNonEdibleKill(Thing target, int pointsForKilling)
    {
        // Drops what was gathered before, so that m_attrib and the sounds belong to this target.
        ResetKills();
        m_attrib = target.Get<TypeAttributes>();
        if (GameLogic.player is not { } shark) return;
        var points = shark.GetPointsEarned(pointsForKilling);
        MissionEventManager.Instance.FireKillEvent(m_attrib, shark.GetDeathCause());
        Deza._Instance._MuseumManager.IncreaseTimesEaten(m_attrib);
        ShowPoints(points, shark.mouthPoint.Position);
        // ShowWolfMessage shows its text as part of the test; when it does, the target's own text
        // is left out.
        if (!ShowWolfMessage(shark) && target.Get<ObjectStrings>()?.StrSingleKill(false, false, false, -1) is { } text)
        {
            // Floats as fast as the points; the quips are four times slower.
            Float(text, target.Position, SpeedOfPoints);
        }
        if (m_attrib.Alive()) PlayKillSounds(shark, m_attrib);
    }

    /// <summary>The werewolf has a word of its own now and then.</summary>
    private static bool ShowWolfMessage(ZELK.Player shark)
    {
        if (!shark.IsWolf) return false;
        // With luck spread evenly from 0 to 1, 40 percent of kills stay without a word. In a gold
        // rush 40 percent bring the moon rush text and 20 percent the fangtastic one; otherwise
        // fangtastic and moonday get 30 percent each.
        var luck = Util.Rand01();
        var key = luck > 0.6f && shark.IsGoldRush ? "IG_TEXTPULSE_WERESHARK_MOONRUSH"
            : luck <= 0.4f ? null
            : luck < 0.7f ? "IG_TEXTPULSE_SK_WERESHARK_FANGTASTIC" : "IG_TEXTPULSE_SK_WERESHARK_MOONDAY";
        if (key == null) return false;
        Float(Localization.Get(key), shark.position, SpeedOfQuips);
        return true;
    }

    private static void ShowPoints(int points, Vector3 at)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.ShowPoints(points, new Vector3(0, SpeedOfPoints, 0), at);
    }

    private static void Float(string text, Vector3 at, float speed)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.SayAt(at, text, speed);
    }
}

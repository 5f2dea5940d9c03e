/*
 * Looks up the bonus of a head at a level and puts it to two uses: text for the screens, and
 * numbers in cameraGamePlayEffects for the run. Both start from BonusOf, whose null leads to the
 * text for no bonus, or to no effect. For the player's chosen head both take the highest level on
 * record, so using up copies does not weaken it. RefreshCameraGamePlayEffects has to run again
 * when the choice or that record changes.
 */
using System.Globalization;
using System.Linq;
using Bonus = System.Collections.Generic.Dictionary<QZM.QZMSharkCameraManager.CameraHeadProperty, float>;

namespace QZM;

/// <summary>What a head does in a run, and how that is said. Products stay single: through a double 0.01 would be 0 percent.</summary>
public sealed partial class QZMSharkCameraManager
{
    private const float Percent = 100;

    /// <summary>
    /// Indexed by the number of a CameraHeadProperty, so the order here has to follow that enum.
    /// </summary>
    private static readonly string[] propertyKeys =
    [
        TextKey.sharkPhotoTip21, TextKey.sharkPhotoTip22, TextKey.sharkPhotoTip23, TextKey.sharkPhotoTip24, TextKey.sharkPhotoTip25,
        TextKey.sharkPhotoTip26, TextKey.sharkPhotoTip27, TextKey.sharkPhotoTip28, TextKey.sharkPhotoTip29, TextKey.sharkPhotoTip30,
    ];

    /// <summary>Null when the head has no such level.</summary>
    public Bonus? BonusOf(AllHeadNameCate head, int level) => ConfigOf(head)?.m_properties.ElementAtOrDefault(level - 1);

    private Bonus? ChosenBonus => BonusOf((AllHeadNameCate)userPropertyIndex, HighestLevel((AllHeadNameCate)userPropertyIndex));

    /// <summary>A level's bonus, a line for each property; or that there is none.</summary>
    public string BonusText(AllHeadNameCate head, int level, bool needColor = true) => BonusOf(head, level) is { } bonus
        ? GetHeadPropertyDesc(bonus, needColor, true) : Localization.Get(TextKey.sharkPhotoTip6);

    public string ChosenBonusText => BonusText((AllHeadNameCate)userPropertyIndex, HighestLevel((AllHeadNameCate)userPropertyIndex));

    public string GetHeadPropertyDesc(Bonus props, bool needColor, bool neednewline)
    {
        var format = Localization.Get(needColor ? TextKey.sharkPhotoTip5 : TextKey.sharkPhotoTip18);
        return string.Join(neednewline ? "\n" : "",
            props.Select(pair => string.Format(format, Localization.Get(propertyKeys[(int)pair.Key]), ValueText(pair.Key, pair.Value))));
    }

    private static string ValueText(CameraHeadProperty property, float value)
    {
        var isSeconds = property == CameraHeadProperty.super;
        // super is shown as it is and the others times 100, so 0.125 becomes 12.5. G7 rounds off
        // the inexact tail of a single.
        var number = (isSeconds ? value : value * Percent).ToString("G7", CultureInfo.InvariantCulture);
        return (property == CameraHeadProperty.gravity ? "-" : "+") + number
            + Localization.Get(isSeconds ? TextKey.sharkPhotoTip32 : TextKey.sharkPhotoTip31);
    }

    public void RefreshCameraGamePlayEffects()
    {
        // Cleared first, so that nothing of an earlier choice stays when the new one has no bonus
        // or other properties.
        cameraGamePlayEffects.Reset();
        foreach (var (property, value) in ChosenBonus ?? []) Apply(cameraGamePlayEffects, property, value);
    }

    private static void Apply(Accessory.GameplayEffects effects, CameraHeadProperty property, float value)
    {
        // The cast cuts the fraction: 0.125 becomes 12.
        var percent = (int)(value * Percent);
        switch (property)
        {
            case CameraHeadProperty.speed: effects.m_boostSpeedBonus = percent; break;
            // Here and for gravity the bonus is a reduction, so a positive value is stored as
            // negative: 0.1 gives -10.
            case CameraHeadProperty.bold: effects.m_healthDrain = -percent; break;
            case CameraHeadProperty.score: effects.m_pointsMultiplier = percent; break;
            case CameraHeadProperty.reward: effects.m_survivalBonus = percent; break;
            case CameraHeadProperty.energy: effects.m_boostBonus = percent; break;
            case CameraHeadProperty.coin: effects.m_gold = percent; break;
            // Taken as whole seconds, without the factor of 100: 2.5 gives 2.
            case CameraHeadProperty.super: effects.m_goldRushDuration = (int)value; break;
            case CameraHeadProperty.food: effects.m_food = percent; break;
            case CameraHeadProperty.gravity: effects.m_gravityScale = -percent; break;
            case CameraHeadProperty.regain: effects.m_spawnerResetCoolDownModifier = percent; break;
        }
    }
}

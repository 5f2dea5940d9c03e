/*
 * Names the text keys of the home as constants, in groups for radio, pub and photos, each split by
 * the part of the message it fills. The number in a constant is the number in its key, written
 * there with at least two digits. The class is partial, so these constants share one set of names
 * with the key builders, and a name may occur only once among them.
 */
namespace QZM;

/// <summary>The numbered texts of the sharks' home: radio, pub and photos.</summary>
public static partial class TextKey
{
    /// <summary>
    /// Titles, tips and descriptions of the radio all begin with "QZM_HOME_RADIO_TIP", so a search
    /// for that beginning finds three groups. Search for "RADIO_TIP_TITLE" to get the titles alone.
    /// </summary>
    public const string sharkRadioTipTitle1 = "QZM_HOME_RADIO_TIP_TITLE01";
    public const string sharkRadioTipTitle2 = "QZM_HOME_RADIO_TIP_TITLE02";
    public const string sharkRadioTipTitle3 = "QZM_HOME_RADIO_TIP_TITLE03";
    public const string sharkRadioTipTitle4 = "QZM_HOME_RADIO_TIP_TITLE04";

    /// <summary>
    /// Keys pad the number: 1 becomes "TIP01". Code that builds such a key from an int needs the
    /// format D2, since plain interpolation would give "TIP1", which is another key.
    /// </summary>
    public const string sharkRadioTip1 = "QZM_HOME_RADIO_TIP01";
    public const string sharkRadioTip2 = "QZM_HOME_RADIO_TIP02";
    public const string sharkRadioTip3 = "QZM_HOME_RADIO_TIP03";
    public const string sharkRadioTip4 = "QZM_HOME_RADIO_TIP04";
    /// <summary>
    /// Numbers may skip: there is no tip 5 here. Do not count through a group from its first to its
    /// last number or close the gap by renumbering, because each number is tied to its text.
    /// </summary>
    public const string sharkRadioTip6 = "QZM_HOME_RADIO_TIP06";
    public const string sharkRadioTip7 = "QZM_HOME_RADIO_TIP07";

    /// <summary>
    /// Descriptions have their own run of numbers, up to 22, while the titles end at 4 and the tips
    /// at 7. A description therefore need not have a title or tip of the same number.
    /// </summary>
    public const string sharkRadioTipDesc1 = "QZM_HOME_RADIO_TIP_DESC01";
    public const string sharkRadioTipDesc2 = "QZM_HOME_RADIO_TIP_DESC02";
    public const string sharkRadioTipDesc5 = "QZM_HOME_RADIO_TIP_DESC05";
    public const string sharkRadioTipDesc6 = "QZM_HOME_RADIO_TIP_DESC06";
    public const string sharkRadioTipDesc8 = "QZM_HOME_RADIO_TIP_DESC08";
    public const string sharkRadioTipDesc9 = "QZM_HOME_RADIO_TIP_DESC09";
    public const string sharkRadioTipDesc10 = "QZM_HOME_RADIO_TIP_DESC10";
    public const string sharkRadioTipDesc11 = "QZM_HOME_RADIO_TIP_DESC11";
    public const string sharkRadioTipDesc12 = "QZM_HOME_RADIO_TIP_DESC12";
    public const string sharkRadioTipDesc15 = "QZM_HOME_RADIO_TIP_DESC15";
    public const string sharkRadioTipDesc16 = "QZM_HOME_RADIO_TIP_DESC16";
    public const string sharkRadioTipDesc17 = "QZM_HOME_RADIO_TIP_DESC17";
    public const string sharkRadioTipDesc18 = "QZM_HOME_RADIO_TIP_DESC18";
    public const string sharkRadioTipDesc19 = "QZM_HOME_RADIO_TIP_DESC19";
    public const string sharkRadioTipDesc20 = "QZM_HOME_RADIO_TIP_DESC20";
    public const string sharkRadioTipDesc22 = "QZM_HOME_RADIO_TIP_DESC22";

    /// <summary>
    /// The constants say "Pub" where the keys say "BAR_TASK", so look in the text table for the
    /// latter. The numbers start at 2.
    /// </summary>
    public const string sharkPubTip2 = "QZM_HOME_BAR_TASK_TIP02";
    public const string sharkPubTip3 = "QZM_HOME_BAR_TASK_TIP03";
    public const string sharkPubTip4 = "QZM_HOME_BAR_TASK_TIP04";
    public const string sharkPubTip6 = "QZM_HOME_BAR_TASK_TIP06";
    public const string sharkPubTip7 = "QZM_HOME_BAR_TASK_TIP07";
    public const string sharkPubTip9 = "QZM_HOME_BAR_TASK_TIP09";
    public const string sharkPubTip10 = "QZM_HOME_BAR_TASK_TIP10";
    public const string sharkPubTip12 = "QZM_HOME_BAR_TASK_TIP12";
    public const string sharkPubTip13 = "QZM_HOME_BAR_TASK_TIP13";
    public const string sharkPubTip14 = "QZM_HOME_BAR_TASK_TIP14";
    public const string sharkPubTip15 = "QZM_HOME_BAR_TASK_TIP15";
    public const string sharkPubTip17 = "QZM_HOME_BAR_TASK_TIP17";
    public const string sharkPubTip18 = "QZM_HOME_BAR_TASK_TIP18";
    public const string sharkPubTip19 = "QZM_HOME_BAR_TASK_TIP19";
    public const string sharkPubTip20 = "QZM_HOME_BAR_TASK_TIP20";
    public const string sharkPubTip22 = "QZM_HOME_BAR_TASK_TIP22";
    public const string sharkPubTip23 = "QZM_HOME_BAR_TASK_TIP23";
    public const string sharkPubTip24 = "QZM_HOME_BAR_TASK_TIP24";
    public const string sharkPubTip25 = "QZM_HOME_BAR_TASK_TIP25";
    public const string sharkPubTip26 = "QZM_HOME_BAR_TASK_TIP26";
    public const string sharkPubTip27 = "QZM_HOME_BAR_TASK_TIP27";
    public const string sharkPubTip28 = "QZM_HOME_BAR_TASK_TIP28";
    public const string sharkPubTip29 = "QZM_HOME_BAR_TASK_TIP29";
    /// <summary>
    /// The numbers jump from 29 to 37 here.
    /// </summary>
    public const string sharkPubTip37 = "QZM_HOME_BAR_TASK_TIP37";
    public const string sharkPubTip38 = "QZM_HOME_BAR_TASK_TIP38";
    public const string sharkPubTip39 = "QZM_HOME_BAR_TASK_TIP39";
    public const string sharkPubTip40 = "QZM_HOME_BAR_TASK_TIP40";
    public const string sharkPubTip42 = "QZM_HOME_BAR_TASK_TIP42";
    public const string sharkPubTip43 = "QZM_HOME_BAR_TASK_TIP43";
    public const string sharkPubTip44 = "QZM_HOME_BAR_TASK_TIP44";
    public const string sharkPubTip45 = "QZM_HOME_BAR_TASK_TIP45";
    public const string sharkPubTip47 = "QZM_HOME_BAR_TASK_TIP47";
    public const string sharkPubTip48 = "QZM_HOME_BAR_TASK_TIP48";

    /// <summary>
    /// Button keys have "BAR_BTN" without "TASK", so they cannot be made from a tip's key by
    /// swapping only the last word. Both buttons share their number with a tip: 2 and 13.
    /// </summary>
    public const string sharkPubBtn2 = "QZM_HOME_BAR_BTN02";
    public const string sharkPubBtn13 = "QZM_HOME_BAR_BTN13";

    /// <summary>
    /// Titles exist for 10 and 12 only, and neither number has a photo tip below.
    /// </summary>
    public const string sharkPhotoTitle10 = "QZM_HOME_PHOTO_TITLE10";
    public const string sharkPhotoTitle12 = "QZM_HOME_PHOTO_TITLE12";

    /// <summary>
    /// Of the three photo groups this is the longest, and it has gaps as well: after 2 comes 5,
    /// after 14 comes 17, and 33 is absent.
    /// </summary>
    public const string sharkPhotoTip1 = "QZM_HOME_PHOTO_TIP01";
    public const string sharkPhotoTip2 = "QZM_HOME_PHOTO_TIP02";
    public const string sharkPhotoTip5 = "QZM_HOME_PHOTO_TIP05";
    public const string sharkPhotoTip6 = "QZM_HOME_PHOTO_TIP06";
    public const string sharkPhotoTip7 = "QZM_HOME_PHOTO_TIP07";
    public const string sharkPhotoTip9 = "QZM_HOME_PHOTO_TIP09";
    public const string sharkPhotoTip13 = "QZM_HOME_PHOTO_TIP13";
    public const string sharkPhotoTip14 = "QZM_HOME_PHOTO_TIP14";
    public const string sharkPhotoTip17 = "QZM_HOME_PHOTO_TIP17";
    public const string sharkPhotoTip18 = "QZM_HOME_PHOTO_TIP18";
    public const string sharkPhotoTip21 = "QZM_HOME_PHOTO_TIP21";
    public const string sharkPhotoTip22 = "QZM_HOME_PHOTO_TIP22";
    public const string sharkPhotoTip23 = "QZM_HOME_PHOTO_TIP23";
    public const string sharkPhotoTip24 = "QZM_HOME_PHOTO_TIP24";
    public const string sharkPhotoTip25 = "QZM_HOME_PHOTO_TIP25";
    public const string sharkPhotoTip26 = "QZM_HOME_PHOTO_TIP26";
    public const string sharkPhotoTip27 = "QZM_HOME_PHOTO_TIP27";
    public const string sharkPhotoTip28 = "QZM_HOME_PHOTO_TIP28";
    public const string sharkPhotoTip29 = "QZM_HOME_PHOTO_TIP29";
    public const string sharkPhotoTip30 = "QZM_HOME_PHOTO_TIP30";
    public const string sharkPhotoTip31 = "QZM_HOME_PHOTO_TIP31";
    public const string sharkPhotoTip32 = "QZM_HOME_PHOTO_TIP32";
    public const string sharkPhotoTip34 = "QZM_HOME_PHOTO_TIP34";

    /// <summary>
    /// Buttons 7 and 9 share their number with a tip, button 10 with a title, and button 11 with
    /// neither. Code that pairs texts by number has to allow for a missing partner.
    /// </summary>
    public const string sharkPhotoBtn7 = "QZM_HOME_PHOTO_BTN07";
    public const string sharkPhotoBtn9 = "QZM_HOME_PHOTO_BTN09";
    public const string sharkPhotoBtn10 = "QZM_HOME_PHOTO_BTN10";
    public const string sharkPhotoBtn11 = "QZM_HOME_PHOTO_BTN11";
}

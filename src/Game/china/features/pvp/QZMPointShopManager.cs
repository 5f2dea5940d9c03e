/*
 * Keeps the list of goods for the point shop and fills it from the server. requestShopInfo matches
 * each offer to an item by name and gives it key and price, while checkPoint makes sure that a
 * balance is known. resortItems orders the goods for display, and getItemAt reads them by
 * position. The balance itself is held by QZMManager's point controller.
 */
using static QZM.QZMPopupMessage;

namespace QZM;

/// <summary>The eight things that are sold for points. The server knows their keys and prices.</summary>
public sealed partial class QZMPointShopManager : QZMMonoSingleton<QZMPointShopManager>
{
    public const int ItemCount = 8;

    private readonly PointShopItem[] items =
    [
        new PointShopItemEquipment("ZELKD Chain"), new PointShopItemEquipment("Punk Wig"), new PointShopItemEquipment("Moustache"),
        new PointShopItemEquipment("Baby Gloomhop"), new PointShopItemEquipment("Fireworks Accessory"),
        new PointShopItemEquipment("Baby Astronaut"), new PointShopItemEquipment("Baby Hushblade"),
        new PointShopItemShark(SharkType.sharkeleon),
    ];

    public bool isReady => Array.TrueForAll(items, static item => item.isReady);

    private static QZMPointController Points => QZMManager.Instance.pointController;

    /// <summary>The id of a shop item, or the name of a shark.</summary>
    public bool isItem(string id) => Find(id) != null;

    public PointShopItem? getItemAt(int index) => index is >= 0 and < ItemCount ? items[index] : null;
    /// <summary>
    /// Sorts in place, so an index taken before the call may mean another item after it.
    /// </summary>
    public void resortItems() => Array.Sort(items, static (a, b) => a.isShownBefore(b));

    public void checkPoint(Action<bool>? callback)
    {
        if (Points.hasPoint) callback?.Invoke(true);
        else Points.requestPoint(callback);
    }

    /// <summary>Asks until one reply has named everything, and then no more.</summary>
    public void requestShopInfo(Action<bool>? callback)
    {
        if (isReady) { callback?.Invoke(true); return; }
        QZMProtocolManager.Instance.pointShopInfo.request(QZMPVPManager.Instance.UserID, (_, reply) =>
        {
            // A reply without items gives an empty table here, so nothing is parsed and the
            // callback just reports the present state.
            foreach (var (key, value) in Envelope.Data(reply)?.GetValueOrDefault("items") as ValueMap ?? [])
            {
                if (value is ValueMap offer) Find(Envelope.Text(offer, "name"))?.parseItem(key, offer);
            }
            callback?.Invoke(isReady);
        });
    }

    public static void Refuse(string messageKey) => show(TextKey.pointShop, messageKey, ContentIconType.Insular);

    /// <summary>
    /// Null for an unknown or missing name, so offers that are not in the list are passed over.
    /// </summary>
    private PointShopItem? Find(string? id)
    {
        foreach (var item in items) if (item.isSameID(id)) return item;
        return null;
    }
}

using System.Globalization;
using SharkTide.Outside.edition;

namespace SharkTide.Outside.partner;

/// <summary>Every order that was paid in this profile.</summary>
public sealed class Ledger
{
    /// <summary>An order is complete once the game has said that its goods are safe.</summary>
    public enum Stage { Paid, Complete }

    public sealed class Order
    {
        public string Id = "", PropId = "", ProductId = "";
        public int Fen;

        /// <summary>Unix seconds.</summary>
        public long Time;
        public Stage State;
    }

    private readonly StateFile<List<Order>> file = new("ledger.json");

    public List<Order> Orders => file.Value;

    /// <summary>23 digits: the time, and chance, which keeps them apart also after a lost ledger or under a clock that is set back.</summary>
    public static string NewId() => string.Create(CultureInfo.InvariantCulture,
        $"{EditionClock.LocalNow:yyyyMMddHHmmss}{BitConverter.ToUInt32(Dice.NewId().ToByteArray()) % 1_000_000_000:D9}");

    /// <summary>Calls back once it is on the disk, or with false: then it does not count.</summary>
    public void Enter(Order order, Action<bool> done)
    {
        Orders.Add(order);
        file.Save(isSafe =>
        {
            if (!isSafe) Orders.Remove(order);
            done(isSafe);
        });
    }

    public void Complete(List<Order> orders)
    {
        foreach (var order in orders) order.State = Stage.Complete;
        if (orders.Count > 0) file.Save();
    }
}

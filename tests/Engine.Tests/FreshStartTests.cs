/*
 * Checks that Loop.Reset gives static members their first values again. Purse has several kinds of
 * statics, which FreshStart handles once their assembly is included; the generic Only registers
 * its own reset. The test changes them, resets, and compares.
 */
using System.Threading;

namespace SharkTide.EngineTests;

public sealed class FreshStartTests : FreshGame
{
    private static class Purse
    {
        public static readonly List<int> Coins = [1, 5, 10];
        public static int Sum = 5;
        public static int Untold;
        public static List<string> Owners = ["shark"];
        public static string? Name { get; set; } = "purse";
        public static event Action? Changed;
        public static int Listeners => Changed?.GetInvocationList().Length ?? 0;
        public static int Worth() => Sum + Coins[0];
    }

    private static class Only<T>
    {
        private static T? value;

        public static T? Value
        {
            get => value;
            set
            {
                // The static exists once for each T, so it is registered when first filled. A
                // reset makes it null again, so the next value registers anew, which the second
                // round below relies on.
                if (Only<T>.value == null) FreshStart.Once(static () => Only<T>.value = default);
                Only<T>.value = value;
            }
        }
    }

    [Fact]
    public void Statics_begin_anew_and_tables_stay_the_same_object()
    {
        FreshStart.Include(typeof(FreshStartTests).Assembly);
        // Code that ran often is compiled again with the readonly fields as constants.
        for (var round = 0; round < 3; round++)
        {
            for (var i = 0; i < 50000; i++) Purse.Worth();
            // Gives the runtime time to swap in the recompiled method in the background.
            Thread.Sleep(60);
        }
        var table = Purse.Coins;
        Purse.Sum = 7;
        Purse.Untold = 8;
        Purse.Owners.Add("crab");
        Purse.Name = null;
        Purse.Changed += static () => { };
        Only<string>.Value = "this one";

        Loop.Reset();

        // Worth is 5 + 1 = 6, so the recompiled code sees the restored Sum.
        Assert.Equal((5, 0, 6, "purse", 0), (Purse.Sum, Purse.Untold, Purse.Worth(), Purse.Name, Purse.Listeners));
        Assert.Equal(["shark"], Purse.Owners);
        // Compiled code may hold on to this very list, so a reset must not replace it.
        Assert.Same(table, Purse.Coins);
        Assert.Null(Only<string>.Value);
        Only<string>.Value = "again";
        Loop.Reset();
        Assert.Null(Only<string>.Value);
    }
}

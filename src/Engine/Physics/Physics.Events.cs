namespace SharkTide.Engine;

/// <summary>Tells objects what they touch and who is inside their triggers.</summary>
public static partial class Physics
{
    private enum News { Began, Stays, Left }

    private static void TellPairs()
    {
        SortTogether();
        for (var i = 0; i < together.Count; i++) if (!together[i].IsTrigger) TellContact(together[i]);
        for (var i = 0; i < together.Count; i++) if (together[i].IsTrigger) TellTrigger(together[i]);
        DropOver();
    }

    /// <summary>The order of events depends on the age of the colliders, not on where they are.</summary>
    private static void SortTogether()
    {
        for (var i = 1; i < together.Count; i++)
        {
            if (together[i - 1].Key <= together[i].Key) continue;
            together.Sort(static (a, b) => a.Key.CompareTo(b.Key));
            return;
        }
    }

    private static void DropOver()
    {
        var to = 0;
        for (var i = 0; i < together.Count; i++)
        {
            var pair = together[i];
            if (pair.Stamp == stepStamp) { together[to++] = pair; continue; }
            pairs.Remove(pair.Key);
            pair.First = pair.Second = null!;
            pair.ForFirst?.Forget();
            pair.ForSecond?.Forget();
            pair.HasBegun = pair.IsPredicted = false;
            pair.LandSide = 0;
            sparePairs.Push(pair);
        }
        together.RemoveRange(to, together.Count - to);
    }

    private static void TellContact(Pair pair)
    {
        if (pair.Stamp != stepStamp) return;
        if (pair.IsPredicted && !WasPushed(pair))
        {
            pair.HasBegun = false;
            return;
        }
        var news = pair.HasBegun && pair.IsSameLife ? News.Stays : News.Began;
        pair.HasBegun = true;
        (pair.FirstLife, pair.SecondLife) = (pair.First.lifeStamp, pair.Second.lifeStamp);
        // Both sides hear of the touch as it was, whatever the first one does about it.
        var forFirst = Receiver(pair.First, false);
        var forSecond = Receiver(pair.Second, false);
        if (forFirst != null) (pair.ForFirst ??= new Contact()).Fill(pair, true);
        if (forSecond != null) (pair.ForSecond ??= new Contact()).Fill(pair, false);
        if (forFirst != null) Tell(forFirst, pair.ForFirst!, news);
        if (forSecond != null) Tell(forSecond, pair.ForSecond!, news);
    }

    /// <summary>A foreseen contact was a real one when the solver had to stop something there.</summary>
    private static bool WasPushed(Pair pair)
    {
        if (!Solver.GetArbiter((ulong)pair.First.Id, (ulong)pair.Second.Id, out var arbiter)) return false;
        ref var data = ref arbiter.Handle.Data;
        return data.Contact0.Impulse > 0 || pair.Points.Count > 1 && data.Contact1.Impulse > 0;
    }

    private static void TellTrigger(Pair pair)
    {
        if (pair.Stamp != stepStamp)
        {
            // Who was switched off or removed inside just is not there any more.
            if (pair.IsSameLife) TellBoth(pair, News.Left);
            return;
        }
        var news = pair.HasBegun && pair.IsSameLife ? News.Stays : News.Began;
        pair.HasBegun = true;
        (pair.FirstLife, pair.SecondLife) = (pair.First.lifeStamp, pair.Second.lifeStamp);
        TellBoth(pair, news);
    }

    private static void TellBoth(Pair pair, News news)
    {
        Collider first = pair.First, second = pair.Second;
        Thing? forFirst = Receiver(first, true), forSecond = Receiver(second, true);
        if (forFirst != null) Tell(forFirst, second, news);
        if (forSecond != null) Tell(forSecond, first, news);
    }

    /// <summary>The nearest object, from the collider up to its body's, that has a component which listens.</summary>
    private static Thing? Receiver(Collider c, bool forTriggers)
    {
        if (c.isGone) return null;
        var last = c.owner is { } body ? body.Thing : c.Thing;
        for (var t = c.Thing; t != null; t = t.parent)
        {
            foreach (var component in t.components)
            {
                if (forTriggers ? component.kind!.HasTriggers : component.kind!.HasContacts) return t;
            }
            if (t == last) break;
        }
        return null;
    }

    private static void Tell(Thing thing, Contact contact, News news)
    {
        for (var i = 0; i < thing.components.Count; i++)
        {
            var c = thing.components[i];
            if (!c.kind!.HasContacts || !CanHear(c)) continue;
            try { if (news == News.Began) c.ContactBegan(contact); else c.ContactStays(contact); }
            catch (Exception e) { Log.Exception(e, c); }
        }
    }

    private static void Tell(Thing thing, Collider other, News news)
    {
        for (var i = 0; i < thing.components.Count; i++)
        {
            var c = thing.components[i];
            if (!c.kind!.HasTriggers || !CanHear(c)) continue;
            try
            {
                if (news == News.Began) c.TriggerEntered(other);
                else if (news == News.Stays) c.TriggerStays(other);
                else c.TriggerLeft(other);
            }
            catch (Exception e) { Log.Exception(e, c); }
        }
    }

    /// <summary>Components that are switched off hear events too, but none before its first-frame hook.</summary>
    private static bool CanHear(Component c) => !c.isGone && c.Thing.isActive && c.HasStarted;
}

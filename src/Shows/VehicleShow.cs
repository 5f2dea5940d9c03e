/*
 * Lines up every vehicle of the data file in pages of three rows by three, each with its crew in
 * the seats. Build reads the entries, has Exhibit put each one together from templates, and gives
 * ShowTour one camera place for each page. Still strips whatever would move a vehicle or its crew.
 */
using SharkTide.Content.creatures;
using SharkTide.Content.creatures.vehicles;

namespace SharkTide.Shows;

/// <summary>All that floats, flies or has an engine, standing still with its crew. The digits step along the rows.</summary>
public static class VehicleShow
{
    private const float Apart = 13.5f, Pitch = 7.5f;
    private const int PerRow = 3, PerPage = 9;

    [Scene("VehicleRow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(Apart, 15, -40)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 34;
        var all = DataFile.Records<VehicleEntry>(CreatureBuilder.Folder + VehicleTemplates.File);
        // Rounds up: 9 entries need one page, 10 need two.
        var places = new Vector3[(all.Count - 1) / PerPage + 1];
        for (var i = 0; i < places.Length; i++) places[i] = eye.Position + Vector3.UnitX * (i * (PerRow + 1) * Apart);
        for (var i = 0; i < all.Count; i++)
        {
            // A page is four columns wide, the fourth being a gap. Entry 10 lands in column 1 + 4
            // = 5, at x 67.5, which is also where the camera stands for the second page.
            Exhibit(all[i]).Position = new Vector3((i % PerRow + i / PerPage * (PerRow + 1)) * Apart,
                6.5f + i % PerPage / PerRow * Pitch, 0);
        }
        eye.Add<ShowTour>().Places = places;
    }

    private static Thing Exhibit(VehicleEntry entry)
    {
        var one = Still(CreatureBuilder.Folder + entry.name, null);
        for (var i = 0; i < entry.crew.Length; i++) Still(CreatureBuilder.Folder + entry.crew[i].who, one.Child("Seat" + i));
        if (entry.mind == VehicleEntry.Mind.paraglider) Still("creatures/parts/Parasail", one);
        if (entry.mind == VehicleEntry.Mind.helicopter) Still("creatures/parts/" + entry.name, one);
        if (entry.mind is VehicleEntry.Mind.helicopter or VehicleEntry.Mind.dogfighter) one.LocalAngles = new Vector3(0, 90, 0);
        if (one.Child("swim") is { } sitting) sitting.LocalPosition = new Vector3(3, 0, 0);
        return one;
    }

    /// <summary>
    /// The template must have a Body, which is used unchecked; the components that steer it are
    /// removed only if present.
    /// </summary>
    private static Thing Still(string template, Thing? under)
    {
        var one = Templates.Make(template, under: under)!;
        one.Get<Body>()!.Kinematic = true;
        one.Get<AI>()?.RemoveNow();
        one.Get<AIHarpoonBoat>()?.RemoveNow();
        one.Get<Floater>()?.RemoveNow();
        one.Get<MovementControl>()?.RemoveNow();
        if (one.Get<Edible>() is { } edible) edible.m_chanceOfCoinsFactor = 0;
        return one;
    }
}

using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.people;

/// <summary>
/// Everybody who may meet a shark, under the names of their types. Several looks share a type where people differ.
/// </summary>
public static class People
{
    [Cache] private static readonly Dictionary<string, PersonLook[]> all = new(StringComparer.OrdinalIgnoreCase);

    static People()
    {
        Colour[] skins = [Hex("F5C39A"), Hex("C98A5E"), Hex("8A5638"), Hex("FFD9B8")];
        Colour[] hairs = [Hex("3A2418"), Hex("15131A"), Hex("D9A03A"), Hex("A8431E")];
        Colour[] cloths = [Hex("FF4A3C"), Hex("2E8CFF"), Hex("FFD22E"), Hex("2EC98A"), Hex("FF6BB0"), Hex("9A5BE0")];
        for (var i = 0; i < 4; i++)
        {
            PersonLook man = new()
            {
                Skin = skins[i],
                HairColour = hairs[(i + 1) % 4],
                Hair = i == 2 ? Hair.Curly : i == 3 ? Hair.Cap : Hair.Short,
                Trunks = cloths[i],
                Belly = i == 1 ? 1.35f : 1,
                HasBeard = i == 1,
                HatColour = cloths[1]
            };
            PersonLook woman = new()
            {
                Skin = skins[3 - i],
                HairColour = hairs[i],
                Hair = i % 2 == 0 ? Hair.Long : Hair.Bun,
                Trunks = cloths[(i + 4) % 6],
                Top = cloths[(i + 4) % 6],
                HasWaist = true
            };
            Add("swimmerMale", man);
            Add("beachMale", man with { Hair = i == 0 ? Hair.Straw : man.Hair, Top = i == 1 ? cloths[5] : null });
            Add("swimmerFemale", woman);
            Add("beachFemale", woman with { Hair = i == 3 ? Hair.Straw : woman.Hair });
        }
        var diver = new PersonLook
        {
            Role = Role.Diver,
            HasTank = true,
            Hair = Hair.Short,
            Top = Hex("20508A"),
            Trunks = Hex("20508A"),
            Legs = Hex("1A3A66")
        };
        Add("diverKnife", diver with { Holds = Holds.Knife, Top = Hex("3A4252"), Trunks = Hex("3A4252"), Legs = Hex("2A303C") });
        Add("diverSpearGun",
            diver with { Holds = Holds.SpearGun, Top = Hex("B8321E"), Trunks = Hex("B8321E"), Legs = Hex("2A303C") });
        Add("sharkCageMan", diver);
        Add("sharkCageWoman",
            diver with
            {
                Hair = Hair.Long,
                HairColour = Hex("D9A03A"),
                Top = Hex("D9468A"),
                Trunks = Hex("D9468A"),
                Legs = Hex("8A2A5E"),
                HasWaist = true
            });
        var sailor = new PersonLook
        {
            Role = Role.Fisherman,
            Top = Hex("FFD22E"),
            Trunks = Hex("2E5A9A"),
            Legs = Hex("2E5A9A"),
            Hair = Hair.Cap,
            HairColour = Hex("8A5A34"),
            HasBeard = true
        };
        Add("fishermanRegular", sailor with { Holds = Holds.Rod });
        Add("fishermanCaptain",
            sailor with
            {
                Hair = Hair.Captain,
                HairColour = Hex("E8E8E8"),
                Top = Hex("1E2E56"),
                Trunks = Hex("1E2E56"),
                Legs = Colour.White,
                Belly = 1.3f
            });
        Add("harpoonMan", sailor with { Holds = Holds.Harpoon, Top = Hex("E8702E") });
        Add("tubeMan",
            new PersonLook
            {
                Role = Role.TubeMan,
                HasRing = true,
                Belly = 1.4f,
                Hair = Hair.Straw,
                Trunks = Hex("2EC98A"),
                HasBeard = true
            });
        Add("surfer",
            new PersonLook { Hair = Hair.Curly, HairColour = Hex("F2C83A"), Trunks = Hex("2EB8D6"), Skin = Hex("C98A5E") });
    }

    public static IEnumerable<string> Names => all.Keys;

    public static int LooksOf(string type) => all.TryGetValue(type, out var looks) ? looks.Length : 0;

    public static PersonLook? Get(string type, int which) =>
        all.TryGetValue(type, out var looks) ? looks[which % looks.Length] : null;

    private static void Add(string type, PersonLook look)
    {
        var known = all.GetValueOrDefault(type) ?? [];
        all[type] = [.. known, look with { Name = type + known.Length }];
    }

}

/*
 * Builds a table from type name to one or more person looks, and answers questions about it by
 * name. The static constructor runs the group methods once; each makes its looks from palettes or
 * from a shared base look varied with "with", and hands them to Add. Add appends to the looks
 * already known for that type, so the order of the calls decides which index and which numbered
 * Name a look gets. Names, LooksOf and Get only read the finished table.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.people;

/// <summary>
/// Everybody who may meet a shark, under the names of their types. Several looks share a type where people differ.
/// </summary>
public static class People
{
    /// <summary>
    /// Keys ignore case, so "elf" finds "Elf". Field initialisers run before the body of the static
    /// constructor, so the table exists when the first Add comes.
    /// </summary>
    [Cache] private static readonly Dictionary<string, PersonLook[]> all = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Runs before the first use of any member here, so callers see a filled table. Moving a call
    /// only matters if two groups add to the same type, since that would renumber its looks.
    /// </summary>
    static People()
    {
        AddBathers();
        AddShowPeople();
        AddDivers();
        AddSailors();
        AddDrivers();
        AddWinterFolk();
        AddWreckPeople();
    }

    /// <summary>
    /// Each of the four rounds makes one man and one woman, then derives the beach, surf and tube
    /// versions from them. Types added in each round get four looks; those behind a test on i get
    /// fewer.
    /// </summary>
    private static void AddBathers()
    {
        Colour[] skins = [Hex("F5C39A"), Hex("C98A5E"), Hex("8A5638"), Hex("FFD9B8")];
        Colour[] hairs = [Hex("3A2418"), Hex("15131A"), Hex("D9A03A"), Hex("A8431E")];
        // Six cloths against four skins and hairs: indices into cloths wrap at 6, those into hairs
        // at 4. Shortening a palette means changing these numbers too.
        Colour[] cloths = [Hex("FF4A3C"), Hex("2E8CFF"), Hex("FFD22E"), Hex("2EC98A"), Hex("FF6BB0"), Hex("9A5BE0")];
        for (var i = 0; i < 4; i++)
        {
            // Round 1 is the stout, bearded man. Hair colours are taken one step ahead of the
            // skins, so round 3 wraps round to hairs[0].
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
            // Skins run backwards, so round 0 pairs the man's skins[0] with her skins[3]. Her
            // cloth lies four places on: 4, 5, 0, 1 against his 0, 1, 2, 3, so the two of one
            // round do not match.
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
            // Only round 1 wears a top on the beach; null leaves the others without one. The straw
            // hat replaces the short hair of round 0, while the remaining rounds keep their own.
            Add("beachMale", man with { Hair = i == 0 ? Hair.Straw : man.Hair, Top = i == 1 ? cloths[5] : null });
            Add("swimmerFemale", woman);
            Add("beachFemale", woman with { Hair = i == 3 ? Hair.Straw : woman.Hair });
            // Belly goes back to 1 because the man of round 1 brings 1.35. The board takes cloths
            // 2, 3, 4, 5 over the rounds, which is not the colour of the trunks in any of them.
            Add("surfer", man with { Role = Role.Surfer, Belly = 1, Costume = Costumes.Surfboard(cloths[(i + 2) % 6]) });
            Add("tubeMan", man with
            {
                Role = Role.TubeMan,
                Belly = 1.45f,
                Hair = i % 2 == 0 ? Hair.Straw : Hair.None,
                Costume = Costumes.SwimRing
            });
            if (i == 1) Add("summerKing", man with { Belly = 1.5f, Top = cloths[4], Costume = Costumes.SummerCrown });
            // What follows is for rounds 0 and 1 only, and relies on that: skins[2 - i] and
            // cloths[4 + i] would run out of range at i = 3 and i = 2.
            if (i > 1) continue;
            // Lover 0 is the man of round 0, lover 1 the woman of round 1.
            Add("lover", (i == 0 ? man : woman) with { Role = Role.Lover });
            Add("vudizMale", man with { Skin = skins[i + 1], Costume = Costumes.Flowers(cloths[i], Hex("E8C46A")) });
            Add("vudizFemale", woman with
            {
                Skin = skins[2 - i],
                Hair = Hair.Long,
                Costume = Costumes.Flowers(cloths[4 + i], Hex("4FC94A"))
            });
        }
    }

    /// <summary>
    /// The colour of the legs goes to Trunks as well, so trousers come out in one piece. A caller
    /// who recolours them afterwards has to set both.
    /// </summary>
    private static PersonLook Dressed(Role role, string top, string legs) =>
        new() { Role = role, Top = Hex(top), Trunks = Hex(legs), Legs = Hex(legs) };

    private static void AddShowPeople()
    {
        Add("sharkMan", Dressed(Role.Bather, "5A8AB8", "5A8AB8") with
        {
            Hair = Hair.None,
            Belly = 1.2f,
            Costume = Costumes.SharkSuit
        });
        Add("crooner", Dressed(Role.Singer, "E0358C", "FFFFFF") with { Costume = Costumes.Showman });
        Add("barman", Dressed(Role.Sailor, "2EC9C0", "FFF3D2") with
        {
            Skin = Hex("C98A5E"),
            Hair = Hair.Curly,
            Costume = Costumes.Sunglasses
        });
    }

    private static void AddDivers()
    {
        // Trunks take the colour of the top again, so the suit changes colour below the hips and
        // not at the waist. Trunks set by Dressed are overwritten here.
        static PersonLook Diver(Role role, string top, string legs) =>
            Dressed(role, top, legs) with { Trunks = Hex(top), HasTank = true };
        // Takes a finished look and changes only hair and waist, so role, colours and tank stay as
        // Diver set them.
        static PersonLook Woman(PersonLook look, string hair) =>
            look with { Hair = Hair.Long, HairColour = Hex(hair), HasWaist = true };
        Add("diverKnife", Diver(Role.Diver, "3A4252", "2A303C") with { Holds = Holds.Knife });
        Add("diverSpearGun", Diver(Role.SpearDiver, "B8321E", "2A303C") with { Holds = Holds.SpearGun });
        Add("sharkCageMan", Diver(Role.Caged, "2E8CFF", "1A3A66"));
        Add("sharkCageMan", Diver(Role.Caged, "2EC98A", "14604A") with { Skin = Hex("8A5638"), Belly = 1.3f });
        Add("sharkCageWoman", Woman(Diver(Role.Caged, "D9468A", "8A2A5E"), "D9A03A"));
        Add("sharkCageWoman", Woman(Diver(Role.Caged, "9A5BE0", "4A2A7A"), "15131A"));
        Add("sharkCageCameraman", Diver(Role.Caged, "FF8A1F", "2A303C") with { Costume = Costumes.FilmCamera });
        Add("sharkCageReporter", Woman(Diver(Role.Caged, "FFD22E", "2A303C"), "A8431E") with { Costume = Costumes.Microphone });
        Add("sharkCageSpearMan", Diver(Role.CagedGunner, "B8321E", "2A303C") with { Holds = Holds.SpearGun });
    }

    private static void AddSailors()
    {
        // Base for the fishermen and the harpooner. It holds nothing itself: the rod is added to
        // each fisherman, and the harpooner goes without.
        var sailor = Dressed(Role.Fisherman, "FFD22E", "2E5A9A") with
        {
            Hair = Hair.Cap,
            HairColour = Hex("8A5A34"),
            HasBeard = true
        };
        Add("fishermanRegular", sailor with { Holds = Holds.Rod });
        Add("fishermanRegular", sailor with
        {
            Holds = Holds.Rod,
            Top = Hex("2EC98A"),
            Hair = Hair.Straw,
            HasBeard = false,
            Skin = Hex("C98A5E")
        });
        var captain = Dressed(Role.Sailor, "1E2E56", "FFFFFF") with
        {
            Hair = Hair.Captain,
            HairColour = Hex("E8E8E8"),
            HasBeard = true,
            Belly = 1.3f
        };
        Add("fishermanCaptain", captain);
        // Hair, beard and belly come from the captain. Trunks and Legs are both darkened, as the
        // white trousers filled both.
        Add("titanicCaptain", captain with
        {
            Top = Hex("15131A"),
            Trunks = Hex("15131A"),
            Legs = Hex("15131A"),
            Costume = Costumes.LifeVest
        });
        Add("harpoonMan", sailor with
        {
            Role = Role.Gunner,
            Top = Hex("E8702E"),
            HatColour = Hex("232A36"),
            Costume = Costumes.Sunglasses
        });
        Add("sharkFinningMan", Dressed(Role.Finner, "A82A2A", "3A4252") with
        {
            Hair = Hair.None,
            HairColour = Hex("15131A"),
            HasBeard = true,
            Belly = 1.3f,
            Costume = Costumes.Butcher,
        });
    }

    private static void AddDrivers()
    {
        // The cast is needed because C# cannot add two bare method names; once the first is a
        // delegate, the second converts by itself. The combined delegate calls Sunglasses first,
        // then LifeVest.
        PersonLook rider = new()
        {
            Role = Role.Rider, Trunks = Hex("2E8CFF"),
            Costume = (Action<Sculptor>)Costumes.Sunglasses + Costumes.LifeVest
        };
        Add("jetSki", rider with { HairColour = Hex("E8C44A") });
        Add("jetSki", rider with { Hair = Hair.Long, HasWaist = true, Skin = Hex("C98A5E"), Trunks = Hex("FF6BB0") });
        Add("paraglider", new() { Role = Role.Dangler, Top = Hex("2EC98A"), Hair = Hair.Cap, Belly = 1.2f });
        Add("paraglider", new()
        {
            Role = Role.Dangler, Top = Hex("FF6BB0"), Trunks = Hex("FFFFFF"), Hair = Hair.Long,
            HasWaist = true
        });
        // One outfit for two types: hanging, he gets the Dangler role, while "skydiverDown" keeps
        // whatever role a new PersonLook starts with.
        PersonLook jumper = new() { Top = Hex("FF8A1F"), Trunks = Hex("2E5A9A"), Hair = Hair.Cap, HatColour = Hex("FF4A3C"), Costume = Costumes.Sunglasses };
        Add("skydiver", jumper with { Role = Role.Dangler });
        Add("skydiverDown", jumper);
        Add("pilot", Dressed(Role.Rider, "E8702E", "3A4252") with
        {
            Hair = Hair.Cap,
            HatColour = White,
            Costume = Costumes.Sunglasses
        });
    }

    private static void AddWinterFolk()
    {
        // One look for each cloth, both under the same type. The colour is used twice, for the top
        // and for the parka over it, so the two agree.
        foreach (var cloth in (string[])["B9703A", "2E7AC9"])
        {
            Add("Inuit", Dressed(Role.Bather, cloth, "4A3A34") with
            {
                Hair = Hair.None,
                Skin = Hex("E0A878"),
                Costume = Costumes.Parka(Hex(cloth))
            });
        }
        var elf = Dressed(Role.Bather, "2EA84A", "E8402E") with { Skin = Hex("FFD9B8"), Hair = Hair.None };
        Add("Elf", elf with { Costume = Costumes.ElfHat(Hex("2EA84A")) });
        // Top and Legs swap colours, and the hat follows the top. Trunks keep the red that Dressed
        // gave them, so here they go with the top, while on the first elf they go with the legs.
        Add("Elf", elf with { Top = Hex("E8402E"), Legs = Hex("2EA84A"), Costume = Costumes.ElfHat(Hex("E8402E")) });
        Add("ThiefElf", elf with
        {
            Role = Role.Flyer,
            Top = Hex("5A3A9A"),
            Costume = Costumes.ElfHat(Hex("5A3A9A")) + Costumes.Burglar + Costumes.Rocket,
        });
        Add("rocketSanta", Dressed(Role.Rider, "E8283C", "E8283C") with
        {
            Skin = Hex("FFD0B0"),
            Hair = Hair.None,
            HairColour = White,
            Belly = 1.6f,
            Costume = Costumes.Santa,
        });
        Add("leprechaun", Dressed(Role.Flyer, "1F9A3A", "146A2A") with
        {
            HairColour = Hex("FF7A1E"),
            HasBeard = true,
            Belly = 1.3f,
            Costume = Costumes.TopHat(Hex("1F9A3A"), Hex("FFD22E"), 0.34f) + Costumes.PotOfGold + Costumes.Rocket,
        });
    }

    /// <summary>
    /// Three outfits serve both the people in the water and those in the boat; only role and
    /// life-saving gear differ.
    /// </summary>
    private static void AddWreckPeople()
    {
        var gentleman = Dressed(Role.Castaway, "3A4252", "2A303C") with
        { Costume = Costumes.TopHat(Hex("232A36"), Hex("A82A2A"), 0.26f) };
        var lady = Dressed(Role.Castaway, "C75AA8", "8A3A78") with
        {
            HasWaist = true,
            Hair = Hair.Long,
            HairColour = Hex("D9A03A"),
            Costume =
                Costumes.TopHat(Hex("FFE6F0"), Hex("C75AA8"), 0.08f),
        };
        var steward = Dressed(Role.Castaway, "FFFFFF", "1E2E56") with { Hair = Hair.Cap, HatColour = Hex("1E2E56") };
        // HasWaist chooses the type in the water, so the males get gentleman 0 and steward 1 and
        // the females the lady alone. The boat takes all three, numbered 0 to 2 in this order.
        foreach (var one in (PersonLook[])[gentleman, lady, steward])
        {
            // Adding to a delegate makes a new one, so the belt does not end up under the vest of
            // the next line. A null Costume would do as well: null plus a delegate is that
            // delegate.
            Add(one.HasWaist ? "titanicShipwreckedFemale" : "titanicShipwreckedMale",
                one with { Costume = one.Costume + Costumes.LifeBelt });
            Add("titanicBoatPassenger", one with { Role = Role.Sailor, Costume = one.Costume + Costumes.LifeVest });
        }
    }

    public static IEnumerable<string> Names => all.Keys;

    /// <summary>
    /// An unknown type has 0 looks, so a caller can ask here before choosing one.
    /// </summary>
    public static int LooksOf(string type) => all.TryGetValue(type, out var looks) ? looks.Length : 0;

    /// <summary>
    /// Null for an unknown type. A number past the end wraps round: with 4 looks, 6 gives look 2.
    /// It must not be negative, as the remainder would be too. The division is by at least 1, since
    /// Add stores no empty array.
    /// </summary>
    public static PersonLook? Get(string type, int which) =>
        all.TryGetValue(type, out var looks) ? looks[which % looks.Length] : null;

    private static void Add(string type, PersonLook look)
    {
        // The count before adding is the new look's index and the end of its Name: the first
        // "surfer" becomes "surfer0", the next "surfer1".
        var known = all.GetValueOrDefault(type) ?? [];
        // A new array replaces the old one. If a type is added again in other letter case, the key
        // stays as first written, but Name follows the later spelling.
        all[type] = [.. known, look with { Name = type + known.Length }];
    }

}

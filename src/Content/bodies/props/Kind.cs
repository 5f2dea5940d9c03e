namespace SharkTide.Content.bodies.props;

/// <summary>
/// What a prop is for its neighbours: how it grows or lies, what it hides, what would hide it. Whoever plants the sea asks for these words, not for names.
/// </summary>
[Flags]
public enum Kind : long
{
    none = 0,

    /// <summary>What grows, by its shape: bells stand on a stem, or hang from one; a head is a whole reef, and clinging fans hold on to a wall.</summary>
    branches = 1, fan = 1 << 1, anemone = 1 << 2, fingers = 1 << 3, pipes = 1 << 4, ball = 1 << 5, table = 1 << 6, weed = 1 << 7, mushroom = 1 << 8,
    crystal = 1 << 9, bells = 1 << 10, hangingBells = 1 << 11, head = 1 << 12, clinging = 1 << 13,

    /// <summary>The same, much higher than a shark, or many in one piece.</summary>
    giantWeed = 1 << 14, greatCap = 1 << 15, group = 1 << 16, grove = 1 << 17,

    /// <summary>Stone. Slabs jut out of a piece of a tower, a pool is one of lava, and a crater has that inside.</summary>
    boulder = 1 << 18, rubble = 1 << 19, column = 1 << 20, arch = 1 << 21, smoker = 1 << 22, dripstone = 1 << 23, crag = 1 << 24, slabs = 1 << 25,
    pool = 1 << 26, crater = 1 << 27,

    /// <summary>Ice: splinters and peaks stand on the ground, a berg floats.</summary>
    splinter = 1 << 28, peak = 1 << 29, berg = 1 << 30,

    /// <summary>A ship, or a part of one.</summary>
    ship = 1L << 31,

    /// <summary>What people or animals lost has no light of its own, and lies where it came to rest: on a slope it would be a sticker.</summary>
    lost = 1L << 32, starfish = 1L << 33,

    /// <summary>Goes into the ground until its foot is hidden, as plants do.</summary>
    settles = 1L << 34,

    /// <summary>Stands on several feet, round each of which it is dark. Smooth ones would seem to be cut off right above the sand: stones lie there.</summary>
    feet = 1L << 35, smooth = 1L << 41,

    /// <summary>So wide or so flat at its foot that it needs level ground.</summary>
    wide = 1L << 36, flat = 1L << 37,

    /// <summary>Nothing grows inside, or it would come out through a deck, a shell or a face.</summary>
    closed = 1L << 38,

    /// <summary>One looks it in the face; or one knows it whole, so that nothing may come out of it.</summary>
    face = 1L << 39, whole = 1L << 40,

    /// <summary>Bare rock as large as a hill, and what shines in a cave as it does outside.</summary>
    hill = 1L << 42, lamp = 1L << 43,

    /// <summary>On steep ground one would look at the foot of these, and rather of the high ones.</summary>
    high = fingers | pipes | ball | table | weed | mushroom | crystal | bells, low = branches | fan | anemone,
    grows = high | low | head | clinging,

    /// <summary>Their pieces have one root. Deep in the ground that would be hidden, and they would fall apart.</summary>
    cluster = anemone | pipes | crystal | clinging,

    /// <summary>All of these look for their place on the ground as it is drawn.</summary>
    strewn = lost | settles, rooted = grows | boulder | starfish | settles,

    /// <summary>They would hide what lies among them.</summary>
    lump = boulder | head | splinter | berg,

    /// <summary>One sees through it.</summary>
    clearIce = splinter | peak,
}

/// <summary>How a large prop stands on the sea floor, for a size of 1: nobody is to see where it ends.</summary>
/// <param name="Rubble">Stones lie so far round its foot, which would end in bare sand.</param>
/// <param name="Roots">Roots reach so far.</param>
/// <param name="Dark">Little light comes to the ground so far around.</param>
/// <param name="Sunk">It lies so deep in the sand.</param>
/// <param name="Rim">It fell there, and has dug so wide a rim into the slope.</param>
/// <param name="Foot">What leans comes out of the ground there, for all others that is below their middle.</param>
public readonly record struct Stand(float Rubble = 0, float Roots = 0, float Dark = 0, float Sunk = 0, float Rim = 0, Vector3? Foot = null);

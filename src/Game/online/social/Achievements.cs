/// <summary>The missions that count as achievements, by their names.</summary>
public static class Achievements
{
    /// <summary>With the id that older saves have for each.</summary>
    private static readonly (string Id, string Former)[] table =
    [
        ("MS_TROPICAL_NAME", "MS_Tropical"), ("MS_SWIMMING_NAME", "MS_SwimmingLesson"),
        ("MS_MAN_EATER_NAME", "MS_ManEater"), ("MS_PELICAN_NAME", "MS_PelicanPinch"),
        ("MS_MINI_JUMP_NAME", "MS_MiniJump"), ("MS_TURTLE_NAME", "MS_TurtleNeck"),
        ("MS_SURVIVAL_1_NAME", "MS_Survival1"), ("MS_INNOCENT_NAME", "MS_InnocentBystander"),
        ("MS_POINTS_1_NAME", "MS_Points1"), ("MS_CAUGHT_A_BITE_NAME", "MS_CaughtABite"),
        ("MS_DIET_SWIM_NAME", "MS_DietSwim"), ("MS_FLIGHT_MEAL_NAME", "MS_InFlightMeal"),
        ("MS_CANNIBAL_NAME", "MS_Cannibal"), ("MS_SURVIVAL_2_NAME", "MS_Survival2"),
        ("MS_FAST_FOOD_NAME", "MS_FastFood"), ("MS_MINE_SWEEPER_1_NAME", "MS_MineSweeper1"),
        ("MS_SUNKEN_1_NAME", "MS_SunkenObjects1"), ("MS_POINTS_2_NAME", "MS_Points2"),
        ("MS_CRAB_CEARANCE_NAME", "MS_CrabClearance"), ("MS_SPEED_EAT_SARDINES_NAME", "MS_SpeedEatSardines"),
        ("MS_STINGRAY_NAME", "MS_StingRayRevenge"), ("MS_JELLYLESS_NAME", "MS_JellylessSwim"),
        ("MS_FISH_FEAST_NAME", "MS_FishFeast"), ("MS_SUNKEN_2_NAME", "MS_SunkenObjects2"),
        ("MS_SURVIVAL_3_NAME", "MS_Survival3"), ("MS_CANNIBAL_RUN_NAME", "MS_CannibalRun"),
        ("MS_POINTS_3_NAME", "MS_Points3"), ("MS_ANGLER_ATTACK_NAME", "MS_AnglerAttack"),
        ("MS_HIGH_JUMP_NAME", "MS_HighJump"), ("MS_JETLAG_NAME", "MS_JetLag"),
        ("MS_PIMBO_NAME", "MS_PimboKill"), ("MS_MASS_MURDER_1_NAME", "MS_MassMurder1"),
        ("MS_SURVIVAL_4_NAME", "MS_Survival4"), ("MS_SUNKEN_3_NAME", "MS_SunkenObjects3"),
        ("MS_DEATH_CHARGE_NAME", "MS_DepthCharge"), ("MS_POINTS_4_NAME", "MS_Points4"),
        ("MS_EAT_SHARK_NAME", "MS_EatEnemyShark"), ("MS_OVER_FISHING_NAME", "MS_OverFishing"),
        ("MS_MINE_SWEEPER_2_NAME", "MS_MineSweeper2"), ("MS_SUBZERO_NAME", "MS_SubZero"),
        ("MS_SURVIVAL_5_NAME", "MS_Survival5"), ("MS_BIGGULP_NAME", "MS_BigGulp"),
        ("MS_SPEED_EAT_NAME", "MS_SpeedEat"), ("MS_SUNKEN_4_NAME", "MS_SunkenObjects4"),
        ("MS_POINTS_5_NAME", "MS_Points5"), ("MS_BYSTANDERS_NAME", "MS_MegaBystanders"),
        ("MS_MEGA_JELLY_NAME", "MS_MegaJelly"), ("MS_MEGA_MINES_NAME", "MS_MegaMines"),
        ("MS_PARAGLIDERS_NAME", "MS_MegaParagliders"), ("MS_HARPOON_NAME", "MS_MegaHarpoon"),
        ("MS_FLYING_FISH_NAME", "MS_MegaFlyingFish"), ("MS_MEGA_BOATS_NAME", "MS_MegaBoats"),
        ("MS_MEGA_SUNKEN_NAME", "MS_MegaSunkenObjects"), ("MS_POINTS_6_NAME", "MS_Points6"),
        ("MS_ALIEN_ULTRA_MINES_NAME", "MS_AlienUltraMines"), ("MS_ALIEN_CHOPPERS_NAME", "MS_Alien_Choppers"),
        ("MS_ALIEN_CAGE_DIVERS_NAME", "MS_AlienCageDivers"), ("MS_ALIEN_BOATS_NAME", "MS_AlienBoats"),
        ("MS_ALIEN_EAT_MEGA_NAME", "MS_Alien_EnemyMegalodon"), ("MS_ALIEN_RARE_BIRDS_NAME", "MS_Alien_RareBirds"),
        ("MS_ALIEN_SHARK_MEN_NAME", "MS_Alien_SharkMen"), ("MS_ALIEN_GIANT_CRAB_NAME", "MS_Alien_GiantCrab"),
        ("MS_POINTS_7_NAME", "MS_Points7"),
    ];

    /// <summary>
    /// Makes a new array at each call, in the order of the table, so a caller may change what it
    /// gets without touching the table, and should keep the result rather than ask within a loop.
    /// These are the current ids; the former ones serve only FromFormerId, which turns
    /// "MS_DepthCharge" into "MS_DEATH_CHARGE_NAME". For an id that is no former one, Array.Find
    /// gives an empty row whose Id is null, and the id itself is returned. A current id therefore
    /// passes through unchanged, and converting twice does no harm.
    /// </summary>
    public static string[] Ids => Array.ConvertAll(table, static row => row.Id);

    /// <summary>Only the missions of these sharks count.</summary>
    public static bool AreEarnedBy(SharkType shark) => shark is >= SharkType.reef and <= SharkType.megalodon or SharkType.alien;

    /// <summary>Any other id stays as it is.</summary>
    public static string FromFormerId(string id) => Array.Find(table, row => row.Former == id).Id ?? id;
}

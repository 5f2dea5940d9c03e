/// <summary>How a cage begins: how strong it is, and who is in it.</summary>
public partial class SharkCage
{
    /// <summary>Its boat calls this right after making it.</summary>
    public void Init(AISharkCageBoat boat)
    {
        (m_mainRenderer, m_scale) = (Thing.GetBelow<View>(), Thing.LocalScale.X);
        ropeAttachPoint = Thing.FindBelow(m_ropeAttachPointName);
        m_rigidBody = Get<Body>();
        m_limits = Get<BoxCollider>();
        var shark = GameLogic.player;
        // Only a cage that can be eaten changes its layer, and only while a mega shark is playing.
        if (Thing.Has<Edible>() && shark is { IsMegaShark: true })
        {
            foreach (var collider in Thing.GetAllBelow<Collider>()) collider.Thing.Layer = GameLayers.SolidEdible;
        }
        m_damageStates = Array.ConvertAll(m_damageStateNames, name => Thing.FindBelow(name));
        var type = Surroundings.PlayingShark;
        // Full strength comes first, because recalling the cage either stores this value or
        // replaces it with the remembered one. The looks are chosen after that, from the final
        // number.
        m_hitPointsRemaining = m_maxHitPoints = HitPointsAgainst(type);
        // With none as the smallest shark, no ram ever does damage.
        m_canBeDamaged = m_minSharkTypeToDamage != SharkType.none && type >= m_minSharkTypeToDamage;
        var crew = Recall(boat.Get<SpawnedObject>());
        SetDamageStateForCurrentHitPoints();
        // Only a missing answer leads to a new choice. A remembered crew of none is an answer too,
        // and leaves the cage empty.
        if (m_manPointNames.Length > 0) Fill(crew ?? ChooseCrew());
        if (shark.Alive() && Vector3.Distance(shark.position, Thing.Position) < m_playerExplodeSpawnDistance)
        {
            // This only leaves a request; the cage breaks in its next frame, and pays as if it had
            // been rammed.
            RequestExplode(false);
        }
    }

    /// <summary>
    /// A shark that is not listed gives 0, so the first damage breaks the cage. With 1 a weak ram
    /// may still leave a fraction.
    /// </summary>
    private int HitPointsAgainst(SharkType shark) => shark switch
    {
        SharkType.reef => m_hitPointsReef,
        SharkType.mako => m_hitPointsMako,
        SharkType.hammerhead => m_hitPointsHammerhead,
        SharkType.tiger => m_hitPointsTiger,
        SharkType.greatWhite => m_hitPointsGreatWhite,
        SharkType.megalodon or SharkType.alien or SharkType.mosasaur or SharkType.xeno => m_hitPointsMegalodon,
        SharkType.moby or SharkType.dino or >= SharkType.ruroru and <= SharkType.abysvaderEdulved => 1,
        _ => 0,
    };

    /// <summary>A boat that only left the view finds its cage as it was; gives that crew.</summary>
    private SpawnType? Recall(SpawnedObject? boat)
    {
        if (!boat.Alive() || boat.spawner?.Get<SharkCageSpawnerData>() is not { } data) return null;
        // Kept for a new boat as well, because the chosen crew and the later damage are written to
        // it.
        m_spawnerData = data;
        if (!boat.restore)
        {
            // A new boat overwrites what the last cage left behind with full strength.
            data.hitPoints = m_hitPointsRemaining;
            return null;
        }
        m_hitPointsRemaining = data.hitPoints;
        return data.spawnType;
    }

    private SpawnType ChooseCrew()
    {
        var crew = m_spawnTypes.Length > 0 ? Dice.Pick(m_spawnTypes) : SpawnType.none;
        if (crew == SpawnType.spearGunner && GameLogic.player is { IsVizizader: true })
        {
            // For this shark no spear gunner comes. Film crews take the place half of the time if
            // they are in the list, otherwise tourists do, listed or not.
            var mayFilm = Array.IndexOf(m_spawnTypes, SpawnType.filmCrew) >= 0;
            crew = mayFilm && Util.RandBool() ? SpawnType.filmCrew : SpawnType.tourist;
        }
        if (m_spawnerData.Alive()) m_spawnerData.spawnType = crew;
        return crew;
    }

    private void Fill(SpawnType crew)
    {
        var people = crew switch
        {
            SpawnType.filmCrew => m_filmCrewPrefabs,
            SpawnType.tourist => m_touristPrefabs,
            SpawnType.spearGunner => m_spearManPrefabs,
            _ => [],
        };
        for (var i = 0; i < m_manPointNames.Length && people.Length > 0; i++)
        {
            // A point that is missing is passed over. Points and men are added together, so both
            // lists stay equally long.
            if (Thing.FindBelow(m_manPointNames[i]) is not { } point) continue;
            // A film crew is cast in order and its last member repeats: two templates at three
            // points give 0, 1, 1. Others are drawn by chance and may occur twice.
            var template = crew == SpawnType.filmCrew ? people[Math.Min(i, people.Length - 1)] : Dice.Pick(people);
            var man = SpawnerManager.Spawn(template, null, point.Position, Quaternion.Identity, m_scale, -1).Get<AICageDiver>()!;
            man.Init(this, point);
            m_manPoints.Add(point);
            m_men.Add(man);
        }
    }
}

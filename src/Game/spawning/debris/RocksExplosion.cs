/// <summary>On a wall: throws a few rocks from its corners, the way the shark came.</summary>
public sealed class RocksExplosion : Component
{
    /// <summary>While this preference is 1, the key P lets every wall throw its rocks.</summary>
    public const string KeySetting = "debug.rocksKey";

    [Stored] public Thing m_rockPrefab = null!;

    /// <summary>The maximum itself is never thrown.</summary>
    [Stored] public int m_minRocks = 3, m_maxRocks = 5;

    [Stored] public float m_minScale = 0.2f, m_maxScale = 3, m_maxAngle = 135;

    /// <summary>Rocks come from the meshes whose objects have one of these words, parted by commas, in their name.</summary>
    [Stored] public string m_meshName = "block";

    private readonly List<Thing> m_rocks = [];
    private readonly List<Vector3> m_vertices = [];
    private bool m_isPlaying;
    private int m_numRocks;

    protected override void FirstFrame()
    {
        var words = m_meshName.Split(',');
        foreach (var view in Thing.GetAllBelow<MeshView>())
        {
            if (view.Mesh is not { } mesh || !Array.Exists(words, word => view.Thing.Name.Contains(word, StringComparison.Ordinal))) continue;
            foreach (var corner in mesh.Points) m_vertices.Add(view.Thing.PointToWorld(corner));
        }
    }

    protected override void Frame()
    {
        if (Input.IsDown(Key.P) && Preferences.Number(KeySetting) == 1) Play();
        if (m_isPlaying && !m_rocks.Exists(static rock => rock.Alive())) m_isPlaying = false;
    }

    /// <summary>Does nothing while the last rocks still fall.</summary>
    public void Play()
    {
        if (m_vertices.Count == 0 || m_isPlaying) return;
        (m_isPlaying, m_numRocks) = (true, Dice.Int(m_minRocks, m_maxRocks));
        m_rocks.Clear();
        var speed = GameLogic.player?.preCollisionVelocity ?? Vector3.Zero;
        for (var i = 0; i < m_numRocks; i++)
        {
            var rock = Templates.Make(m_rockPrefab, m_vertices[Dice.Int(0, m_vertices.Count - 1)].XY0(), Quaternion.Identity);
            rock.Get<FallingRock>()!.Init(speed, m_maxAngle);
            rock.LocalScale = new Vector3(Util.RandRange(m_minScale, m_maxScale));
            m_rocks.Add(rock);
        }
    }
}

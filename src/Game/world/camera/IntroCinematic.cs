/// <summary>
/// An opening shot: from just above the water the camera looks up at the shark, which falls out of the sky and bites as it passes.
/// It stands on the run's camera, behind the <see cref="GameCamera"/>, which asks it where to be.
/// </summary>
[Unplaced("runs begin at once")]
public sealed class IntroCinematic : Component
{
    private const float NarrowView = 15;

    /// <summary>For the sharks beyond the tables.</summary>
    private const float UsualStart = 30, UsualEnd = 4, UsualScale = 0.15f;

    [Stored] public float sharkDropHeightAboveWater = 100, cameraHeightAboveWater = 5, blackOutDuration = 1.5f;

    /// <summary>By the shark's number: how far above the camera its bite begins and ends, and how fast it plays.</summary>
    [Stored] public float[] cfHeightOffsetAtWhichToStartAnim = [30, 30, 30, 34, 30, 30, 30];
    [Stored] public float[] cfHeightOffsetAtWhichToEndAnim = [4, 4, 4, 4, 4, 4, 4];
    [Stored] public float[] cfAnimScale = [0.15f, 0.15f, 0.2f, 0.15f, 0.15f, 0.15f, 0.15f];

    [Stored] public Thing m_sharkFallSkyPrefab = null!;
    [Stored] public Vector3 m_sharkFallSkyPosOffset = new(0, 100, 0), m_sharkFallSkyRot = new(180, 0, 0);
    [Stored] public Vector3 m_sharkFallStartRot = new(0, 90, 0), soundOffset = new(0, -4, 0);

    private ZELK.Player shark = null!;
    private Thing sharkFallSkyObj = null!;
    private Camera m_cachedCamera = null!;
    private SharkType currentSharkType;
    private Colour originalColor;
    private float originalFOV, blackOutTimer;
    private bool playedAnim, disabledCamera;

    public Vector3 OutputPosition { get; private set; }
    public Quaternion OutputRotation { get; private set; } = Quaternion.Identity;

    protected override void FirstFrame()
    {
        shark = GameLogic.player!;
        shark.SharkCanMove = false;
        sharkFallSkyObj = Templates.Make(m_sharkFallSkyPrefab, shark.position + m_sharkFallSkyPosOffset, Maths.FromAngles(m_sharkFallSkyRot));
        currentSharkType = App.sharkStats.currentShark;
        shark.Thing.Teleport(shark.position.WithY(sharkDropHeightAboveWater), Maths.FromAngles(m_sharkFallStartRot));
        FollowMouth();
        OutputRotation = Maths.About(Vector3.UnitX, -90);
        m_cachedCamera = Get<Camera>()!;
        (originalFOV, originalColor) = (m_cachedCamera.FieldOfView, m_cachedCamera.Background);
        m_cachedCamera.FieldOfView = NarrowView;
        m_cachedCamera.Clearing = Clearing.Colour;
        m_cachedCamera.Background = Colour.Black;
    }

    protected override void Frame()
    {
        if (App.paused) return;
        var above = shark.position.Y - cameraHeightAboveWater;
        // A shark that bobs up again must not undo the black-out.
        if (disabledCamera || above <= ForShark(cfHeightOffsetAtWhichToEndAnim, UsualEnd))
        {
            BlackOut();
            return;
        }
        FollowMouth();
        if (above <= ForShark(cfHeightOffsetAtWhichToStartAnim, UsualStart)) Bite();
    }

    private float ForShark(float[] table, float usual) => (uint)currentSharkType < table.Length ? table[(int)currentSharkType] : usual;

    private void FollowMouth() => OutputPosition = shark.mouthPoint.Position.WithY(cameraHeightAboveWater);

    private void Bite()
    {
        var clips = shark.animControl!;
        if (!playedAnim)
        {
            App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_IntroRoar, Thing.Position + soundOffset);
            clips.PlayAttack();
            playedAnim = true;
        }
        clips.SetLocalRateScale(Math.Clamp((App.FPS + 17) / 50, 0, ForShark(cfAnimScale, UsualScale)));
    }

    private void BlackOut()
    {
        if (blackOutTimer >= blackOutDuration)
        {
            Finish();
            return;
        }
        blackOutTimer += Clock.Delta;
        if (disabledCamera) return;
        disabledCamera = true;
        foreach (var view in sharkFallSkyObj.GetAllBelow<View>()) view.Visible = false;
    }

    private void Finish()
    {
        m_cachedCamera.FieldOfView = originalFOV;
        m_cachedCamera.Clearing = Clearing.Sky;
        m_cachedCamera.Background = originalColor;
        Get<GameCamera>()!.m_state = GameCamera.State.ahead;
        shark.SharkCanMove = true;
        shark.velocity /= 2;
        sharkFallSkyObj.Remove();
        Remove();
    }
}

/// <summary>
/// What creatures ask and tell the run around them. Shows and tests have creatures without a run: there they live in the main sea
/// with the smallest shark.
/// </summary>
internal static class Surroundings
{
    private static readonly Vector3 rise = new(0, 0.5f, 0), hover = new(0, 0.001f, 0);

    public static AreaTransitionManager.Area Area
    {
        get
        {
            var areas = AreaTransitionManager.Instance;
            return areas.Alive() ? areas.currentArea : AreaTransitionManager.Area.MainMap;
        }
    }

    /// <summary>The shark whose size and rules count in this run.</summary>
    public static SharkType PlayingShark => App.sharkStats.Alive() ? App.sharkStats.currentGameplaySharkType : SharkType.reef;

    /// <summary>The shark that the player chose in the menu.</summary>
    public static SharkType ChosenShark => App.sharkStats.Alive() ? App.sharkStats.currentShark : SharkType.reef;

    public static bool IsInGame => !Deza._Instance.Alive() || Deza._FlowManager.State == FlowManager.EState.InGame;

    public static Eater? PlayersEater => GameLogic.player is { } shark ? shark.eater : null;

    public static bool IsPlayersEater([NotNullWhen(true)] Eater? eater) => eater.Alive() && eater == PlayersEater;

    public static void Play(Sfx sound, Vector3 at)
    {
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(sound, at);
    }

    public static void Play(Sfx sound, Vector3 at, float volume, float pitch)
    {
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(sound, at, true, volume, pitch);
    }

    public static void Play(Sfx sound, SoundSource? source)
    {
        if (App.soundPlayer.Alive() && source.Alive()) App.soundPlayer.PlaySoundEffectFromSource(sound, source);
    }

    /// <summary>A source for a creature's own sounds, which fade with the distance from the camera.</summary>
    public static SoundSource AddVoice(Thing creature)
    {
        var source = creature.Add<SoundSource>();
        (source.MinDistance, source.MaxDistance) = (15, 45);
        return source;
    }

    /// <summary>A hint for the player, in the usual colour.</summary>
    public static void Inform(ScreenMessage.EPresetStyle style, string key)
    {
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowMessage(style, Localization.Get(key), messages.m_defaultColor, messages.m_defaultMaterial);
    }

    /// <summary>The same for what must be said now, whatever stands there.</summary>
    public static void Announce(ScreenMessage.EPresetStyle style, string text)
    {
        if (GameLogic.Messages.OrNone() is { } messages) messages.ShowAtOnce(style, text, messages.m_defaultColor, messages.m_defaultMaterial);
    }

    /// <summary>Resumes or pauses an effect, if one could be borrowed.</summary>
    public static void Run(Emitter? effect, bool on)
    {
        if (!effect.Alive()) return;
        if (on) effect.UnPause(); else effect.Pause();
    }

    /// <summary>A short line that rises from where something notable happened to a creature.</summary>
    public static void Say(string text, Vector3 from)
    {
        var messages = GameLogic.Messages;
        if (messages.Alive()) Say(messages, text, from, messages.m_defaultColor, messages.m_defaultMaterial);
    }

    /// <summary>A number that stands nearly still where it was earned.</summary>
    public static void Note(string text, Vector3 at)
    {
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, text, messages.m_defaultColor, messages.m_defaultMaterial, hover, at);
    }

    public static void Say(ScreenMessage messages, string text, Vector3 from, Colour colour, TextStyle? style) =>
        messages.Joke(from, text, rise, colour, style);
}

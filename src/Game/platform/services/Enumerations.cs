/*
 * Lists the choices and answers that cross to the services library as plain integers.
 * kelservices.Call turns an enum argument into its number, and configureSdk and pushEvent cast a
 * number back, so reordering names changes what is exchanged.
 */
namespace KelServices;

public enum ConfigureResult
{
    Success, ApplicationIdNotValid, ApplicationBuildIdNotValid, EnvironmentNotValid, FirstPartyModulesNotLoaded,
    KelvaneGameSkuIsEmpty, ApplicationFirstPartyProductIdIsEmpty, FirstPartyJsonHasNotBeenInitialized,
}

public enum EventType
{
    PlayerAchievement, GameStart, GameSuspendedStart, GameSuspendedStop, HardwareSpecs, PlayerStart, PlayerStop, ContextStart,
    ContextStop, GameLocalization, PlayerProgression, PlayerPosition, PlayerPrimaryStore, PlayerNewsAction, PlayerNewsImpression,
    /// <summary>
    /// Service is 17, so ENUM_END is 18, the number of kinds before it.
    /// </summary>
    PlayerStatsPlayTime, Custom, Service, ENUM_END, ENUM_COUNT = ENUM_END,
}

public enum OnlineAccessContext { Standard, China, China_GAAP, ENUM_END, ENUM_COUNT = ENUM_END }

public enum PushEventResult
{
    Success, ContextCreationInvalid, ContextCreationButAlreadyExist, ContextDeletionButDoesNotExist, PopEndOfGameCalled,
    ENUM_END, ENUM_COUNT = ENUM_END, ENUM_BEGIN = Success,
}

public enum SubtitlesActivation { Enabled, Disabled }

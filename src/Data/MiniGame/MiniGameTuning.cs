namespace Tarvo.Data.MiniGame;

/// <summary>The settings of the mini game, shared by client and server. Times are in seconds.</summary>
public sealed record MiniGameTuning
{
    public static readonly MiniGameTuning Standard = new();

    public float DefaultLimitTime { get; init; } = 45;

    /// <summary>Short, because every few plays no seal in the hand can hit.</summary>
    public float RerollInterval { get; init; } = 1;

    /// <summary>The number of hits from a slot until it gets a head; at least 2.</summary>
    public int DefaultUntilPickUpHeadCount { get; init; } = 5;
    public float PenaltyValue { get; init; } = -3;
    public float TimeHealValue { get; init; } = 5;

    /// <summary>How many heads that restore time can be played before no more are drawn.</summary>
    public int DefaultHealTypeHeadPick { get; init; } = 3;
    public float ScoreUpEffectTime { get; init; } = 10;
    public int ScoreUpEffectMagnification { get; init; } = 2;

    /// <summary>Shields are kept, so with more of them misses would soon have no effect.</summary>
    public int AddShieldCount { get; init; } = 1;
    public int SpecialTypeSealEffectCount { get; init; } = 3;
    public float PitchChangeTime { get; init; } = 10;
    public float LittleTimeLeftBgmPitch { get; init; } = 1.18f;
    public int BaseColorThreshold { get; init; } = 2000;
    public int YellowColorThreshold { get; init; } = 4000;
    public int RedColorThreshold { get; init; } = 6000;
    public float ShowTimeLimitEffectTime { get; init; } = 10;
}

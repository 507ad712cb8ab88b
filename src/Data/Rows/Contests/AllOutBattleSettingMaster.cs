namespace Tarvo.Data.Master;

/// <summary>The limits of all-out battles.</summary>
public sealed class AllOutBattleSettingMaster : Record
{
    public string Code { get; init; } = "";
    public int MaxBP { get; init; }
    public int MaxHPGauge { get; init; } // HP per bar of the boss gauge
    public int RepickCount { get; init; }
    public int BPIncrement { get; init; }
    public int MaxTryCount { get; init; }
    public int DailyChallengeCount { get; init; }
}

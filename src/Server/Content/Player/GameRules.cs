namespace Tarvo.Server.Content;

/// <summary>Constants that apply to all players. Clients get them at login.</summary>
public static class GameRules
{
    public const int NaturalStamina = 120;
    public const int MaxStamina = 999;
    public const int StaminaStep = 1;
    public const int StaminaByLevelUp = 10;

    public const int PaidStamina = 60;
    public const int PaidStaminaGems = 50;
    public const int PaidStaminaPerDay = 5;

    /// <summary>Monthly spending limits in yen for players below an age, youngest first.</summary>
    public static readonly (int Age, int Price)[] PriceLimits = [(16, 5000), (20, 20_000)];

    public const int MaxSkips = 10;
    public const int MaxPresets = 20;

    public const int MaxRepicks = 10;
    public const int FreeRepicks = 1;
    public const int RepickGems = 50;

    /// <summary>The factor on a quest's cost with the quest buff.</summary>
    public const int QuestBuffCost = 2;

    public static readonly TimeSpan StaminaInterval = TimeSpan.FromSeconds(180);
}

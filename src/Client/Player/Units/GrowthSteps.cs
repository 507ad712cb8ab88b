namespace Tarvo.Model;

/// <summary>The levels that a growth step adds to a unit: usually of one kind, but equipment comes together with a star.</summary>
public readonly record struct GrowthSteps
{
    public int Level { get; init; }
    public int Attainment { get; init; }
    public int Evolution { get; init; }
    public int Ability { get; init; }
    public int SpecialAbility { get; init; }

    /// <summary>The first one gives the unit its equipment.</summary>
    public int Equipment { get; init; }
    public int Bond { get; init; }
}

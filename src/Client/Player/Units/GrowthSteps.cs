namespace Tarvo.Model;

/// <summary>What a growth step adds to a unit: one kind of level in most cases, an equipment together with a star.</summary>
public readonly record struct GrowthSteps
{
    public int Level { get; init; }
    public int Attainment { get; init; }
    public int Evolution { get; init; }
    public int Ability { get; init; }
    public int SpecialAbility { get; init; }

    /// <summary>A unit without equipment gets it with the first.</summary>
    public int Equipment { get; init; }
    public int Bond { get; init; }
}

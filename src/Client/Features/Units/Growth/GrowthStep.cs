using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The next step of one way to grow, as its menu shows it.</summary>
public sealed record GrowthStep
{
    /// <summary>Where the unit stands.</summary>
    public required string Now { get; init; }

    /// <summary>Where the step leads; empty when there is no further one.</summary>
    public string Next { get; init; } = "";

    /// <summary>What it brings besides figures.</summary>
    public string Description { get; init; } = "";

    public string ActionLabel { get; init; } = "強化する";
    public string Shortage { get; init; } = GrowthTexts.Shortage;

    /// <summary>Item code to amount.</summary>
    public IReadOnlyDictionary<string, int> Costs { get; init; } = new Dictionary<string, int>();

    /// <summary>Shown instead of the figures when the step is about them.</summary>
    public IReadOnlyList<ActiveAbilityMaster> Abilities { get; init; } = [];

    /// <summary>The unit after the step.</summary>
    public UnitDTO? Preview { get; init; }

    public bool IsMax => Next.Length == 0;
}

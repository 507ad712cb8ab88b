using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>What only battles know of an ability, at all its levels. No client reads this table.</summary>
sealed class AbilityTerms : Record
{
    /// <summary>The ability's group.</summary>
    public string Code { get; init; } = "";

    /// <inheritdoc cref="Skill.LifeCost"/>
    public int LifeCost { get; init; }

    /// <inheritdoc cref="Skill.Ward"/>
    public UnitEnum.ELEMENT Ward { get; init; }
}

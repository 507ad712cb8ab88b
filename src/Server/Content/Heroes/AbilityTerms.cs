using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>The terms of an ability that only battles need, for all its levels. Clients don't get this table.</summary>
sealed class AbilityTerms : Record
{
    /// <summary>The ability's group.</summary>
    public string Code { get; init; } = "";

    /// <inheritdoc cref="Skill.LifeCost"/>
    public int LifeCost { get; init; }

    /// <inheritdoc cref="Skill.Ward"/>
    public UnitEnum.ELEMENT Ward { get; init; }
}

/*
 * Carries one level of a passive ability, whose two target columns arrive as comma-separated text.
 * The text properties take the JSON values, and the lists beside them turn that text into numbers
 * through Comma.Numbers.
 */
namespace Tarvo.Data.Master;

/// <summary>A passive ability at one level; leader and link abilities are passive abilities too.</summary>
public sealed class PassiveAbilityMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>
    /// The key is spelled out because the property has the suffix Text, which leaves the plain name
    /// to the parsed list.
    /// </summary>
    [JsonPropertyName("target_attributes")]
    public string TargetAttributesText { get; init; } = "";

    [JsonPropertyName("target_kinds")]
    public string TargetKindsText { get; init; } = "";

    public int Level { get; init; }
    public int Rarity { get; init; }
    public bool Leader { get; init; }
    public string GroupCode { get; init; } = "";
    public string IconName { get; init; } = "";
    public string Name { get; init; } = "";
    public string EffectName { get; init; } = "";
    public string Se { get; init; } = "";

    /// <summary>
    /// Calls Comma.Numbers on each access, so keep the result in a local when looping.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyList<int> TargetAttributes => Comma.Numbers(TargetAttributesText);

    [JsonIgnore]
    public IReadOnlyList<int> TargetKinds => Comma.Numbers(TargetKindsText);
}

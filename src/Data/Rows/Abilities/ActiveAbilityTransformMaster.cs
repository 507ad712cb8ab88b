namespace Tarvo.Data.Master;

/// <summary>After an ability group has been used a number of times, a target group transforms into another.</summary>
public sealed class ActiveAbilityTransformMaster : Record
{
    public string Code { get; init; } = "";
    public string ActiveAbilityGroupCode { get; init; } = "";

    [JsonPropertyName("use_count")]
    public int CountUntilTransform { get; init; }

    public string TargetActiveAbilityGroupCode { get; init; } = "";
    public string TransformActiveAbilityGroupCode { get; init; } = "";

    /// <summary>Whether the remaining count is shown.</summary>
    public bool IsCountVisible { get; init; }
}

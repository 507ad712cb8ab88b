/*
 * Describes an enemy unit and derives the names of its other assets from AssetName on each read.
 * The weapon weaknesses arrive as comma-separated numbers and become enum values once, in
 * OnAfterDeserialize; until then their list is empty.
 */
namespace Tarvo.Data.Master;

public sealed class EnemyUnitMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";

    /// <summary>The base of the enemy's asset names.</summary>
    public string AssetName { get; init; } = "";

    public string Description { get; init; } = "";
    public bool IsBoss { get; init; }

    [JsonPropertyName("weakness_weapon_kinds")]
    public string WeaknessWeaponKindsText { get; init; } = "";

    [JsonPropertyName("attribute_kind")]
    public UnitEnum.ELEMENT ElementType { get; init; }

    public int HP { get; init; }
    public string PortraitName { get; init; } = "";

    [JsonIgnore]
    public IReadOnlyList<UnitEnum.KIND> WeaknessWeaponKinds { get; private set; } = [];

    public string SDName => $"enemy_sd_{AssetName}_Control";
    public string BattleSDName => $"enemy_sd_{AssetName}_Battle";
    public string IconName => $"enemy_icon_{AssetName}_Battle";
    public string ThumbnailName => $"enemy_thumbnail_{AssetName}_Battle";
    /// <summary>
    /// Only the last character of AssetName is used, so wolf_02b gives a name ending in _b. For an
    /// empty AssetName, Math.Min turns the range into ^0.., which yields an empty string instead of
    /// an exception.
    /// </summary>
    public string RepulseEffectName => $"enemy_repulse_effect_AOB_0001_{AssetName[^Math.Min(1, AssetName.Length)..]}";
    public string RepulseSEName => $"enemy_repulse_se_AOB_0001_{AssetName[^Math.Min(1, AssetName.Length)..]}";

    /// <summary>
    /// The cast checks nothing: a number that KIND doesn't define becomes an undefined enum value,
    /// not an error.
    /// </summary>
    public override void OnAfterDeserialize() =>
        WeaknessWeaponKinds = [.. Comma.Numbers(WeaknessWeaponKindsText).Select(k => (UnitEnum.KIND)k)];
}

/*
 * Links a seal to the effect tables that apply within an effect group, and to the sets of items
 * and quest groups concerned. An empty table code means that the row has no effect of that sort.
 */
namespace Tarvo.Data.Master;

/// <summary>The bonuses for owning a seal during an event.</summary>
public sealed class EventEffectSealMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string EffectGroupCode { get; init; } = "";
    public string SealCode { get; init; } = "";
    public string DropEffectTableCode { get; init; } = "";
    public string BattleEffectTableCode { get; init; } = "";
    public string TargetItemCode { get; init; } = "";
    public string TargetQuestGroupCode { get; init; } = "";

    /// <summary>
    /// Independent of IsDropEffect: a row that names both tables gives both effects.
    /// </summary>
    public bool IsBattleEffect => BattleEffectTableCode.Length > 0;

    public bool IsDropEffect => DropEffectTableCode.Length > 0;
}

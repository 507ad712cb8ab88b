/*
 * Ties a tag, by TagCode, to the passive ability that requires it, and offers the requirement to
 * link code through ILinkRequiredTag.
 */
using Tarvo.Interface;

namespace Tarvo.Data.Master;

/// <summary>A tag that a link ability requires.</summary>
public sealed class PassiveAbilityTagMaster : Record, ILinkRequiredTag
{
    public string TagCode { get; init; } = "";
    public int RequireNum { get; init; }
    public bool IsCountPersonNameDistinct { get; init; }
    public string Code { get; init; } = "";
    public string PassiveAbilityCode { get; init; } = "";
}

/*
 * Pairs a condition's code and unit amount with its master row, which is attached separately:
 * SuccessConditionMaster is null until SetMaster gets one.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A condition for a journey's great success.</summary>
public sealed class JourneySuccessConditionDTO : Record
{
    public string SuccessConditionCode { get; set; } = "";
    public int UnitAmount { get; set; }
    public JourneySuccessConditionMaster? SuccessConditionMaster { get; private set; }

    public void SetMaster(JourneySuccessConditionMaster? successConditionMaster) => SuccessConditionMaster = successConditionMaster;
}

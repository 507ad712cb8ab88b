using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>One condition for the great success of a journey.</summary>
public sealed class JourneySuccessConditionDTO : Record
{
    public string SuccessConditionCode { get; set; } = "";
    public int UnitAmount { get; set; }
    public JourneySuccessConditionMaster? SuccessConditionMaster { get; private set; }

    public void SetMaster(JourneySuccessConditionMaster? successConditionMaster) => SuccessConditionMaster = successConditionMaster;
}

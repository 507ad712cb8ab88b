using Tarvo.Data.Master;

namespace Tarvo.Data.MiniGame;

/// <summary>Counts down the hits until a slot gets a head in the mini game.</summary>
public sealed class PickHeadData(int defaultUntilPickCountHead)
{
    readonly int _defaultUntilPickCountHead = defaultUntilPickCountHead;

    public int RemainingPickCountUntilHead { get; set; } = defaultUntilPickCountHead;
    public SealMaster? SealMaster { get; set; }
    public UnitMaster? UnitMaster { get; set; }

    public void Reset()
    {
        SealMaster = null;
        UnitMaster = null;
        RemainingPickCountUntilHead = _defaultUntilPickCountHead;
    }
}

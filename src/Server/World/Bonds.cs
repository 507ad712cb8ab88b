using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>A hero's bond is closed until the hero's own quest has been won.</summary>
static class Bonds
{
    public const int Closed = -1;

    /// <summary>The quest was won; most quests belong to no hero.</summary>
    public static void OpenBondOf(this Call call, QuestMaster quest)
    {
        foreach (var bond in call.World.Of<BondMaster>(row => row.QuestGroupCode, quest.QuestGroupCode))
            if (call.State.Get<UnitsSection>().Units.Find(unit => unit.UnitCode == bond.UnitCode) is { BondLevel: Closed } unit)
            {
                (UnitGrowth.Of(unit) with { Bond = 0 }).Apply(call.World, unit);
                call.User.Changed("units", unit);
            }
    }
}

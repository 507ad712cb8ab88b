using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>A hero's bond is locked until the player has won the hero's own quest, which can be before the hero joins.</summary>
static class Bonds
{
    public static void OpenBonds(this Call call)
    {
        foreach (
            var unit in call
                .State.Get<UnitsSection>()
                .Units.Where(unit => unit.BondLevel == BondContent.Closed && HasWonQuestOf(call, unit))
        )
        {
            (UnitGrowth.Of(unit) with { Bond = 0 }).Apply(call.World, unit);
            call.User.Changed("units", unit);
        }
    }

    static bool HasWonQuestOf(Call call, UnitDTO unit) =>
        call
            .World.Of<BondMaster>(row => row.UnitCode, unit.UnitCode)
            .SelectMany(bond => call.World.Of<QuestMaster>(row => row.QuestGroupCode, bond.QuestGroupCode))
            .Any(quest => call.HasWon(quest.Code));
}

using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

static class Army
{
    /// <summary>Gives player 1 so many heroes of a level, abilities with it, and opens every quest.</summary>
    public static Task Raise(this TestServer server, int level, int count) =>
        server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                var (world, units) = (server.Get<GameWorld>(), state.Get<UnitsSection>().Units);
                state.Get<PlayerSection>().Level = 100;
                for (var hero = 1; units.Count < count; hero++)
                    if (!units.Exists(unit => unit.UnitCode == Codes.Unit(hero)))
                        units.Add(UnitRules.Create(world, units.Count + 1, 1, Codes.Unit(hero)));
                foreach (var unit in units)
                {
                    unit.Level = level;
                    unit.NormalActiveAbilities.ForEach(ability => ability.Level = 1 + level / 7);
                    unit.SpecialActiveAbilities.ForEach(ability => ability.Level = 1 + level / 15);
                    UnitRules.Renew(world, unit);
                }

                var quests = state.Get<QuestsSection>().Quests;
                foreach (var quest in world.Rows<QuestMaster>())
                    if (!quests.Exists(known => known.QuestCode == quest.Code))
                        quests.Add(
                            new()
                            {
                                ID = quests.Count + 1,
                                PlayerID = 1,
                                QuestCode = quest.Code,
                            }
                        );
            });

    /// <summary>Marks quests of player 1 as won with all stars.</summary>
    public static Task Win(this TestServer server, params string[] codes) =>
        server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                var (world, quests) = (server.Get<GameWorld>(), state.Get<QuestsSection>().Quests);
                foreach (var code in codes)
                {
                    var quest = quests.Find(known => known.QuestCode == code);
                    if (quest == null)
                        quests.Add(
                            quest = new()
                            {
                                ID = quests.Count + 1,
                                PlayerID = 1,
                                QuestCode = code,
                            }
                        );
                    quest.TotalClearCount = Math.Max(1, quest.TotalClearCount);
                    var stars = world.Of<QuestMissionMaster>(row => row.MissionGroupCode, world.Find<QuestMaster>(code)!.MissionGroupCode);
                    quest.CompleteMissionCodes = [.. stars.Select(star => star.Code)];
                }
            });
}

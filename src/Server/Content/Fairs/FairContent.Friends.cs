using Fair = Tarvo.Server.Content.Fairs.Fair;

namespace Tarvo.Server.Content;

// The units and seals with a bonus at a fair.
partial class FairContent
{
    /// <summary>Friends of the fair do more damage there, and find more.</summary>
    static void AddFriends(Tables tables, Fair fair)
    {
        var group = fair.Code + "_friends";
        tables.Add(
            new EventEffectGroupMaster
            {
                Id = tables.Next<EventEffectGroupMaster>(),
                Code = group,
                EventCode = fair.Code,
                BeginningAt = tables.From(fair.Days),
                EndAt = tables.To(fair.Days),
            }
        );
        tables.Add(
            new EventBattleEffectTableMaster
            {
                Id = tables.Next<EventBattleEffectTableMaster>(),
                Code = group,
                BaseGiveDamageTenths = 200,
                BonusGiveDamageTenths = 50,
                BonusGiveDamageExTenths = 100,
                BaseTakeDamageTenths = fair.Knack == Fairs.Knack.Guard ? 50 : 0,
                BonusTakeDamageTenths = fair.Knack == Fairs.Knack.Guard ? 5 : 0,
                BaseHealTenths = fair.Knack == Fairs.Knack.Heal ? 100 : 0,
                BonusHealTenths = fair.Knack == Fairs.Knack.Heal ? 25 : 0,
            }
        );
        // Only stages have finds that a bonus can increase.
        var (finds, luckiest) = fair.Stages.Length > 0 ? AddFinds(tables, fair, group) : ("", "");
        var stages = AddStagesOfFriends(tables, fair, group);
        foreach (var friend in fair.Friends)
        {
            tables.Add(
                new EventEffectUnitMaster
                {
                    Id = tables.Next<EventEffectUnitMaster>(),
                    Code = $"{group}_{Codes.Unit(friend)}",
                    EffectGroupCode = group,
                    UnitCode = Codes.Unit(friend),
                    BattleEffectTableCode = group,
                    DropEffectTableCode = friend == fair.Friends[0] ? luckiest : finds,
                    TargetItemCode = finds,
                    TargetQuestGroupCode = stages,
                }
            );
            tables.Add(
                new EventEffectSealMaster
                {
                    Id = tables.Next<EventEffectSealMaster>(),
                    Code = $"{group}_{Codes.Unit(friend)}",
                    EffectGroupCode = group,
                    SealCode = Codes.Seal(Stickers.All.Index().First(entry => entry.Item.Hero == friend).Index + 1),
                    BattleEffectTableCode = group,
                    TargetQuestGroupCode = stages,
                }
            );
        }
    }

    /// <returns>The codes of the bonus on finds for all friends, and of that for the first of them.</returns>
    static (string All, string First) AddFinds(Tables tables, Fair fair, string code)
    {
        tables.Add(FindsOf(tables, code));
        tables.Add(new EventEffectTargetItemMaster { Id = tables.Next<EventEffectTargetItemMaster>(), Code = code });
        tables.Add(
            new EventEffectItemMaster
            {
                Id = tables.Next<EventEffectItemMaster>(),
                Code = code,
                TargetItemCode = code,
                ItemCode = Fairs.CoinOf(fair.Code),
            }
        );
        if (fair.Knack != Fairs.Knack.Luck)
            return (code, code);
        // Clients' lists of bonuses add up whole rates: 1.3 and 1.3 make 2.6. So only one friend may have luck, or the list would be wrong.
        tables.Add(FindsOf(tables, code + "_luck", luck: 100, luckEachStep: 50));
        return (code, code + "_luck");
    }

    /// <summary>How much more a friend finds. With luck, also how much more often, in tenths of a per cent.</summary>
    static EventDropEffectTableMaster FindsOf(Tables tables, string code, int luck = 0, int luckEachStep = 0) =>
        new()
        {
            Id = tables.Next<EventDropEffectTableMaster>(),
            Code = code,
            BaseDropQuantityTenths = 100,
            BonusDropQuantityTenths = 20,
            BonusDropQuantityExTenths = 50,
            BaseDropRateTenths = luck,
            BonusDropRateTenths = luckEachStep,
        };

    /// <returns>The code of the set of groups in which friends fight better; empty for a fair that has only other contests.</returns>
    static string AddStagesOfFriends(Tables tables, Fair fair, string code)
    {
        string[] groups =
        [
            .. fair.Stages.Select((_, index) => Fairs.GroupOf(fair.Code, index + 1)),
            .. DamageChallengeContent.GroupsOf(fair.Code),
        ];
        if (groups.Length == 0)
            return "";
        tables.Add(new EventEffectTargetQuestGroupMaster { Id = tables.Next<EventEffectTargetQuestGroupMaster>(), Code = code });
        foreach (var group in fair.Kind == EventMaster.EVENT_TYPE.layerMap ? groups.Append(LaneOf(fair)) : groups)
            tables.Add(
                new EventEffectQuestGroupMaster
                {
                    Id = tables.Next<EventEffectQuestGroupMaster>(),
                    Code = group,
                    TargetQuestGroupCode = code,
                    QuestGroupCode = group,
                }
            );
        return code;
    }
}

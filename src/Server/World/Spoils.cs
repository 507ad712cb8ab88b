using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Campaign = Tarvo.Data.Master.CampaignContentMaster.CampaignType;
using Drop = Tarvo.Data.DTO.RewardItem2DTO.DropKind;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.World;

/// <summary>The rewards of a won quest, fought or skipped: drops, items, stars, experience, and the quests that it unlocks.</summary>
sealed class Spoils(Call call, QuestMaster quest, QuestDTO record)
{
    /// <summary>Chances in per cent. Everything except seals and the units' pieces always drops.</summary>
    const int SealChance = 35;
    const int PieceChance = 60;

    /// <summary>Perk points that a win gives each unit of the perk party.</summary>
    const int PerkPoints = 3;

    readonly List<RewardItem2DTO> _drops = [];
    readonly bool _isFirst = record.TotalClearCount == 0;
    readonly FairFriends _friends = new(call, quest);

    /// <param name="stars">Whether a mission of the quest is achieved.</param>
    public void Take(Func<QuestMissionMaster, bool> stars)
    {
        call.CountWin(record);
        TakeStars(stars);
        foreach (var reward in call.World.Of<QuestClearRewardMaster>(row => row.QuestCode, quest.Code))
            if (_isFirst || !reward.FirstOnlyFlag)
                Grant(
                    reward.ItemCode,
                    Raised(reward.ItemCode, reward.ItemAmount, Campaign.NormalRewardAmount, Campaign.BossRewardAmount),
                    reward.FirstOnlyFlag ? Drop.FirstReward : Drop.ClearReward,
                    reward.IsPickUp
                );
        foreach (var drop in call.World.Of<QuestDropItemMaster>(row => row.QuestCode, quest.Code))
            // A bonus can bring a second drop of something that always drops.
            for (var chance = ChanceOf(drop.ItemCode) * (1 + _friends.ExtraChance(drop.ItemCode)); chance > 0; chance -= 100)
                if (call.Random.Next(100) < chance)
                    TakeDrop(drop);

        foreach (var monster in call.FairMonstersIn(quest))
            if (call.Random.Next(100) < monster.DropRatio)
                Grant(monster.ItemCode, monster.ItemAmount, Drop.Event);
        if (_isFirst)
            MeetForTheFirstTime();
        call.OpenBonds();
        call.TeachPerkParty(PerkPoints);
        call.Happened(MissionEnum.KIND.QuestCount, code: quest.Code);
        call.Reward.Changed("quest_result", new QuestResultDTO { Drops = _drops });
    }

    void TakeStars(Func<QuestMissionMaster, bool> stars)
    {
        foreach (var (index, mission) in call.World.Of<QuestMissionMaster>(row => row.MissionGroupCode, quest.MissionGroupCode).Index())
            if (!record.CompleteMissionCodes.Contains(mission.Code) && stars(mission))
            {
                record.CompleteMissionCodes = [.. record.CompleteMissionCodes, mission.Code];
                Grant(mission.ItemCode, mission.ItemAmount, Drop.MissionReward).Index = index;
            }
        call.SendStarBoxesLeftBehind(call.World.Get<QuestGroupMaster>(quest.QuestGroupCode));
    }

    void TakeDrop(QuestDropItemMaster drop)
    {
        var amount = Raised(drop.ItemCode, drop.ItemAmount, Campaign.NormalDropRatio, Campaign.BossDropRatio);
        Grant(drop.ItemCode, amount, Drop.Drop, drop.IsPickUp);
        var extra = amount * _friends.ExtraDrop(drop.ItemCode);
        // A fraction is the chance of one more, so that the average matches the list of bonuses.
        if (extra > 0 && (int)(extra + call.Random.NextDouble()) is > 0 and var more)
            Grant(drop.ItemCode, more, Drop.Event);
    }

    RewardItem2DTO Grant(string itemCode, int amount, Drop why, bool isPickUp = false)
    {
        // Experience is shown as a bar, not as an icon.
        var icon = new RewardItem2DTO(call.GrantQuietly(itemCode, amount).Icon) { Kind = why, IsPickup = isPickUp };
        if (itemCode != Codes.PlayerExp)
            _drops.Add(icon);
        // Record that the seal is found here, be it as a drop or as the reward for the first win.
        if (call.World.Find<ItemMaster>(itemCode) is { Kind: Kind.Seal } seal && !record.DroppedSealCodes.Contains(seal.KindCode))
            record.DroppedSealCodes = [.. record.DroppedSealCodes, seal.KindCode];
        return icon;
    }

    /// <summary>Continues the main story, and adds an emblem point for the quests of EX bosses.</summary>
    void MeetForTheFirstTime()
    {
        call.GoOnInMainStory(quest);
        if (call.World.CategoryOf(quest)?.Category == QuestEnum.CATEGORY.BossRevival)
            call.AddEmblemPoints(1);
    }

    /// <summary>Applies the campaigns that multiply this kind of item. Rounds up, so that nobody gets less than announced.</summary>
    int Raised(string itemCode, int amount, Campaign normal, Campaign boss)
    {
        var (kind, category) = ((int)call.World.Get<ItemMaster>(itemCode).Kind, call.World.CategoryOf(quest)?.Code);
        var percent = call
            .World.Rows<CampaignContentMaster>()
            .Where(row => (row.Kind == normal || row.Kind == boss) && row.Raises(category, quest))
            .Where(row => row.KindAttributes?.Contains(kind) == true)
            .Where(row => call.World.Find<CampaignMaster>(row.CampaignCode)?.IsSessionForDate(call.Moment.DateTime) == true)
            .Select(row => row.KindAmount)
            .DefaultIfEmpty(100)
            .Max();
        return (amount * percent + 99) / 100;
    }

    int ChanceOf(string itemCode) =>
        call.World.Get<ItemMaster>(itemCode).Kind switch
        {
            Kind.Seal => SealChance,
            Kind.UnitPiece => PieceChance,
            _ => 100,
        };
}

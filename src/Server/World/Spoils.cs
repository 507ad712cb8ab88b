using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Campaign = Tarvo.Data.Master.CampaignContentMaster.CampaignType;
using Drop = Tarvo.Data.DTO.RewardItem2DTO.DropKind;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.World;

/// <summary>What a won quest brings, be it fought or skipped: drops, rewards, stars, experience, and the quests behind it.</summary>
sealed class Spoils(Call call, QuestMaster quest, QuestDTO record)
{
    /// <summary>In per cent. Everything that is neither a seal nor a keepsake drops always.</summary>
    const int SealChance = 35;
    const int PieceChance = 60;

    /// <summary>What each unit of the perk party learns from a win.</summary>
    const int PerkPoints = 3;

    readonly List<RewardItem2DTO> _drops = [];
    readonly bool _isFirst = record.TotalClearCount == 0;
    readonly FairFriends _friends = new(call, quest);

    /// <param name="stars">Judges the quest's missions by kind and amount.</param>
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
            // What drops always may drop twice.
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
        // A fraction is the chance of one more: on average it is as much as the list of bonuses says.
        if (extra > 0 && (int)(extra + call.Random.NextDouble()) is > 0 and var more)
            Grant(drop.ItemCode, more, Drop.Event);
    }

    RewardItem2DTO Grant(string itemCode, int amount, Drop why, bool isPickUp = false)
    {
        // Experience is told by a bar, not by an icon.
        var icon = new RewardItem2DTO(call.GrantQuietly(itemCode, amount).Icon) { Kind = why, IsPickup = isPickUp };
        if (itemCode != Codes.PlayerExp)
            _drops.Add(icon);
        // A seal is found here, be it as a drop or as the gift for a first win.
        if (call.World.Find<ItemMaster>(itemCode) is { Kind: Kind.Seal } seal && !record.DroppedSealCodes.Contains(seal.KindCode))
            record.DroppedSealCodes = [.. record.DroppedSealCodes, seal.KindCode];
        return icon;
    }

    /// <summary>The main story goes on; the quests of EX bosses are worth an emblem point.</summary>
    void MeetForTheFirstTime()
    {
        call.GoOnInMainStory(quest);
        if (call.World.CategoryOf(quest)?.Category == QuestEnum.CATEGORY.BossRevival)
            ProfileApi.AddEmblemPoints(call, 1);
    }

    /// <summary>Campaigns multiply some kinds of items, never by less than they say.</summary>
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

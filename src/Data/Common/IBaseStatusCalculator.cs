/*
 * Splits a unit's stats by source, so that StatusCalculator can combine them without knowing where
 * each comes from. The methods take no arguments, so an implementation must already know its unit.
 * None has a default body: a new stat or source has to be added to every implementation.
 */
namespace Tarvo.Data;

/// <summary>Gives <see cref="StatusCalculator"/> a unit's base stats and each bonus on top of them.</summary>
public interface IBaseStatusCalculator
{
    /// <summary>
    /// Base stats are whole numbers, while the bonuses below are decimals and can carry fractions;
    /// rounding is left to the caller.
    /// </summary>
    int BaseStatusHp();
    int BaseStatusMp();
    int BaseStatusOffense();
    int BaseStatusDefenseRatio();
    int BaseStatusIntellect();
    int BaseStatusAgility();
    int BaseStatusCriticalRatio();
    int BaseStatusCriticalDamageRatio();

    decimal AdditionalStatusHp();
    decimal AdditionalStatusMp();
    decimal AdditionalStatusOffense();
    decimal AdditionalStatusDefenseRatio();
    decimal AdditionalStatusIntellect();
    decimal AdditionalStatusAgility();
    decimal AdditionalStatusCriticalRatio();
    decimal AdditionalStatusCriticalDamageRatio();

    decimal EquipmentHp();
    decimal EquipmentMp();
    decimal EquipmentOffense();
    decimal EquipmentDefenseRatio();
    decimal EquipmentIntellect();
    decimal EquipmentAgility();
    decimal EquipmentCriticalRatio();
    decimal EquipmentCriticalDamageRatio();

    decimal PassiveAbilityHpBonus();
    decimal PassiveAbilityMpBonus();
    decimal PassiveAbilityOffenseBonus();
    decimal PassiveAbilityDefenseRatioBonus();
    decimal PassiveAbilityIntellectBonus();
    decimal PassiveAbilityAgilityBonus();
    decimal PassiveAbilityCriticalRatioBonus();
    decimal PassiveAbilityCriticalDamageRatioBonus();

    decimal CollectionHpBonus();
    decimal CollectionMpBonus();
    decimal CollectionOffenseBonus();
    decimal CollectionDefenseRatioBonus();
    decimal CollectionIntellectBonus();
    decimal CollectionAgilityBonus();
    decimal CollectionCriticalRatioBonus();
    decimal CollectionCriticalDamageRatioBonus();

    /// <summary>
    /// Seals give bonuses to HP, offense and intellect only, so this group has three methods where
    /// the others have eight.
    /// </summary>
    decimal SealPassiveHpBonus();
    decimal SealPassiveOffenseBonus();
    decimal SealPassiveIntellectBonus();

    /// <summary>
    /// Kept apart from the other sources, so that a quest's adjustment can be told from what the
    /// unit has by itself.
    /// </summary>
    decimal QuestRevisedStatusHpBonus();
    decimal QuestRevisedStatusMpBonus();
    decimal QuestRevisedStatusOffenseBonus();
    decimal QuestRevisedStatusDefenseRatioBonus();
    decimal QuestRevisedStatusIntellectBonus();
    decimal QuestRevisedStatusAgilityBonus();
    decimal QuestRevisedStatusCriticalRatioBonus();
    decimal QuestRevisedStatusCriticalDamageRatioBonus();
}

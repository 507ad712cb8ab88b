/*
 * Fills the models of the sample battle with small tables of its own, so that the moments in the
 * other part of the class find the rows they name. The rows refer to each other by code: effects
 * to abilities, seal levels to seals, missions to their group, and the all-out quest to its battle
 * and setting. A code changed here must also change in those rows, in the moments and in the
 * results made by BattleSamples.
 */
namespace Tarvo.View.Battle;

sealed partial class SampleBattle
{
    /// <summary>
    /// Makes rows for "unit_0001" to "unit_0013", as many as there are units below. The new()
    /// constraint lets one method serve both kinds of animation.
    /// </summary>
    static T[] Ways<T>()
        where T : UnitBattleAnimationMaster, new() => [.. Enumerable.Range(1, 13).Select(static i => new T { UnitCode = $"unit_{i:D4}" })];

    void SetMasters()
    {
        _unitMasterModel.MastersSetup<UnitMaster>([.. Enumerable.Range(1, 13).Select(Example.UnitMaster)]);
        _sealMasterModel.MastersSetup<SealMaster>([.. Enumerable.Range(1, 20).Select(Example.SealMaster)]);
        // Every third seal gets one level row: "seal_0003" at level 1 up to "seal_0015" at level
        // 5, all with the ability "cure".
        _sealMasterModel.MastersSetup<SealLevelStatusMaster>([
            .. Enumerable
                .Range(1, 5)
                .Select(static i => new SealLevelStatusMaster
                {
                    Code = $"level_{i}",
                    SealCode = $"seal_{i * 3:D4}",
                    Level = i,
                    ActiveAbilityCode = "cure",
                }),
        ]);
        _unitBattleInAnimationMasterModel.MastersSetup<UnitBattleInAnimationMaster>(Ways<UnitBattleInAnimationMaster>());
        _unitBattleResultAnimationMasterModel.MastersSetup<UnitBattleResultAnimationMaster>(Ways<UnitBattleResultAnimationMaster>());
        // The fourth enemy is the boss, with a purple asset and element. Asset names are built
        // from number and colour, such as "0001_green" and "0004_purple".
        _enemyUnitMasterModel.MastersSetup<EnemyUnitMaster>([
            .. Enumerable
                .Range(1, 4)
                .Select(i => new EnemyUnitMaster
                {
                    Code = $"enemy_{i:D4}",
                    AssetName = $"{i:D4}_{(i == 4 ? "purple" : i == 1 ? "green" : "blue")}",
                    Name = i == 4 ? "紫晶竜モルガドン" : "みつばちの見はり番",
                    IsBoss = i == 4,
                    ElementType = i == 4 ? UnitEnum.ELEMENT.Purple : UnitEnum.ELEMENT.Blue,
                }),
        ]);
        // The moments start "strike", "cure" and "finale" by these codes. "cure" alone has a
        // stance name, which Guard needs for the boss's preparation.
        _activeAbilityMasterModel.MastersSetup<ActiveAbilityMaster>([
            new()
            {
                Code = "strike",
                IconName = "skill_icon_strike_red",
                Name = "きらめき斬り",
                MotionName = "attack",
                SE = "se_strike",
            },
            new()
            {
                Code = "cure",
                IconName = "skill_icon_heal_green",
                StanceName = "大きく息を吸いこむ…",
                RecastSec = 10,
                Name = "朝つゆの歌",
                Description = "メインパーティ全員のHPを240回復して、10秒のあいだ速さを15%上げる。",
                MotionName = "magic",
                SE = "se_heal",
            },
            new()
            {
                Code = "finale",
                GroupCode = "finale",
                Name = "満ち潮の三日月",
                MotionName = "magic",
                SE = "se_finale",
                AbilityKind = 99,
                ReduceSpecialPoint = 1000,
                IconName = "skill_icon_finale_blue",
                SpecialCutinName = "cutin_name_unit_0002",
                Description = "敵全体に青の大ダメージ。",
            },
            new()
            {
                Code = "encore",
                GroupCode = "encore",
                Name = "引き潮の子守歌",
                AbilityKind = 99,
                ReduceSpecialPoint = 3000,
                RecastSec = 30,
                IconName = "skill_icon_heal_blue",
                Description = string.Concat(Enumerable.Repeat("仲間全員のHPを回復し、20秒のあいだ受けるダメージを減らす。", 4)),
            },
        ]);
        // The codes here are the ones that the moments pass to Hit. "encore" has no effect row,
        // and no moment performs it; its description is repeated four times to show a long text.
        _activeAbilityEffectMasterModel.MastersSetup<ActiveAbilityEffectMaster>([
            new()
            {
                Code = "strike_e1",
                ActiveAbilityCode = "strike",
                AssetPlayType = 1,
                EffectName = "skill_effect_red",
            },
            new()
            {
                Code = "cure_e1",
                Kind = 3,
                ActiveAbilityCode = "cure",
                AssetPlayType = 1,
                EffectName = "skill_effect_heal",
            },
            new()
            {
                Code = "finale_e1",
                ActiveAbilityCode = "finale",
                AssetPlayType = 1,
                EffectName = "skill_effect_blue_finale",
            },
        ]);
        // The three rows form a chain: quest "D" points to battle "A", which points to setting "S"
        // with its three repicks.
        _allOutBattleMasterModel.MastersSetup<AllOutBattleSettingMaster>([new() { Code = "S", RepickCount = 3 }]);
        _allOutBattleMasterModel.MastersSetup<AllOutBattleMaster>([new() { Code = "A", AllOutBattleSettingCode = "S" }]);
        _allOutBattleMasterModel.MastersSetup<AllOutBattleQuestMaster>([new() { Code = "D", AllOutBattleCode = "A" }]);
        // The group code ties the quest to the three missions that follow.
        _questMasterModel.MastersSetup<QuestMaster>([new() { Title = "3-7　夕やけの番人", MissionGroupCode = "missions" }]);
        // The result data completes "m1" and "m2", so "m3" shows an open mission, and its text is
        // the longest of the three.
        _questMasterModel.MastersSetup<QuestMissionMaster>([
            new()
            {
                Code = "m1",
                MissionGroupCode = "missions",
                Description = "クリアする",
            },
            new()
            {
                Code = "m2",
                MissionGroupCode = "missions",
                Description = "だれも倒れずに勝つ",
            },
            new()
            {
                Code = "m3",
                MissionGroupCode = "missions",
                Description = "90秒以内にとても長い名前の仲間といっしょに勝つ",
            },
        ]);
        // Level 42 is the player's level in the result data, and 43 is the one after it.
        _playerMasterModel.MastersSetup<PlayerLevelStatusMaster>([new() { Level = 42, Exp = 3300 }, new() { Level = 43, Exp = 3400 }]);
        // Zip pairs icons with names by position and stops at the shorter list. An icon added
        // beyond the third would get no row, though GiveBuffs hands out all icons; a new order
        // would swap the names. An icon ending in "down" is marked as no buff.
        _buffMasterModel.MastersSetup<BuffMaster>([
            .. PaintedAssets.BuffIcons.Zip(["速さアップ", "防護", "攻撃ダウン"], static (icon, name) => new BuffMaster
                {
                    Code = icon,
                    IconName = icon,
                    Name = name,
                    Description = $"しばらくのあいだ{name}の効果を受ける。",
                    Kind = 8,
                    Buff = !icon.EndsWith("down", StringComparison.Ordinal),
                }),
        ]);
    }
}

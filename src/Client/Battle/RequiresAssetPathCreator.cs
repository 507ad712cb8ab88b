/*
 * Turns the data of the started battle into a flat list of asset paths. GetAssetPaths gathers the
 * parts: background and music, seals, the player's units and the enemies; the last three share
 * GetAbilityAssetPaths for what their abilities show and play. Each part looks up master data by
 * code, and codes without a master add nothing or a bare extension. The parts may therefore repeat
 * paths and hold nameless ones, as GetAssetPaths removes both at the end.
 */
using Tarvo.Model.Master;
using PARTY_INDEX = Tarvo.Model.Battle.PlayerPartyModel.PARTY_INDEX;

namespace Tarvo.Model.Battle;

/// <summary>Lists the assets to load before a battle: everything that it shows or plays, without duplicates.</summary>
public sealed class RequiresAssetPathCreator
{
    /// <summary>
    /// These endings are appended to names without a null check. A missing name becomes just
    /// ".prefab", ".png" or ".wav", which GetAssetPaths recognises by its leading dot.
    /// </summary>
    const string Template = ".prefab";
    const string Picture = ".png";
    const string Sound = ".wav";

    [Inject]
    readonly CoreModel _coreModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    /// <summary>For the battle that was begun last.</summary>
    public IReadOnlyList<string> GetAssetPaths()
    {
        // Before a battle has been started there is nothing to list.
        if (_coreModel.BattleStartDTO is not { } start)
            return [];
        string[] paths =
        [
            .. GetOtherAssetPaths(),
            .. GetSealAssetPaths(start.BattleParty.BattleSeals),
            .. start.BattleParty.BattleUnits.SelectMany(GetUnitAssetPaths),
            .. GetEnemyAssetPaths([.. start.Enemies.Select(enemy => enemy.EnemyUnitCode)]),
            "buff_icon_atlas.spriteatlas",
        ];
        // Leave out assets without a name.
        return [.. paths.Where(static path => !path.StartsWith('.')).Distinct()];
    }

    string[] GetOtherAssetPaths() => [_coreModel.QuestMaster?.BgmName + Sound, _coreModel.QuestMaster?.BgAssetName + Template];

    string[] GetSealAssetPaths(IReadOnlyList<BattleSealDTO> seals)
    {
        // Seals have no ability code of their own here: it depends on the level, so the level's
        // master is looked up. OfType below drops levels that were not found.
        var levels = seals.Select(seal => _sealMasterModel.GetSealLevelStatusMasterBySealCodeAndLevel(seal.SealCode, seal.Level));
        return
        [
            .. seals.Select(seal => _sealMasterModel.GetSealMaster(seal.SealCode)?.FrontName + Picture),
            .. GetAbilityAssetPaths([.. levels.OfType<SealLevelStatusMaster>().Select(level => level.ActiveAbilityCode)], needIcon: false),
        ];
    }

    List<string> GetUnitAssetPaths(BattlePlayerUnitDTO unit)
    {
        if (_unitMasterModel.GetUnitMaster(unit.UnitCode) is not { } master)
            return [];
        var isAce = unit.PartyIndex == (int)PARTY_INDEX.ACE;
        List<string> paths = [master.BattleSDName + Template, .. GetAbilityAssetPaths(unit.ActiveAbilityCodes, needIcon: true)];
        // In an ordinary battle only the main party and the ace need faces and special abilities;
        // units of other parties add just their battle figure and active abilities. In an all-out
        // battle this holds for every party.
        if (_coreModel.IsAllOutBattle || isAce || unit.PartyIndex == (int)PARTY_INDEX.MAIN)
        {
            // An ace has its own set of pictures, so a face "a" is loaded as "a_ace.png" instead
            // of "a.png".
            paths.AddRange(master.Variations.Select(variation => master.GetFaceName(variation) + (isAce ? "_ace" : "") + Picture));
            paths.AddRange(GetAbilityAssetPaths(unit.SpecialAbilityCodes, needIcon: true));
            if (unit.SpecialAbilityCodes.Count > 0)
                paths.Add(master.SpecialCutinName + Picture);
        }
        // A passive ability adds its effect and sound only for a unit flagged as leader.
        if (unit.LeaderFlag && _passiveAbilityMasterModel.GetMaster(unit.PassiveAbilityCode) is { } leader)
            paths.AddRange(leader.EffectName + Template, leader.Se + Sound);
        if (isAce)
            paths.Add(DefineValue.ACE_UNIT_EFFECT_PATH + Template);
        return paths;
    }

    string[] GetEnemyAssetPaths(IReadOnlyList<string> codes)
    {
        var enemies = _enemyUnitMasterModel.GetEnemyUnitMasters(codes);
        // The same enemy can appear several times in a battle; Distinct asks for its patterns
        // once.
        var patterns = codes.Distinct().SelectMany(_enemyUnitMasterModel.GetEnemyPatternMasters);
        // Repulse effects and sounds are listed only for an all-out battle; otherwise this list is
        // empty and both lines below add nothing.
        var repulsed = enemies.Where(_ => _coreModel.IsAllOutBattle).ToList();
        return
        [
            .. enemies.Select(enemy => enemy.BattleSDName + Template),
            .. GetAbilityAssetPaths([.. patterns.Select(pattern => pattern.ActiveAbilityCode)], needIcon: false),
            .. repulsed.Select(enemy => enemy.RepulseEffectName + Template),
            .. repulsed.Select(enemy => enemy.RepulseSEName + Sound),
        ];
    }

    /// <summary>
    /// Icons are asked for by the player's units, not by seals or enemies. A special ability also
    /// adds its cut-in picture, and one ability can add several effects.
    /// </summary>
    IEnumerable<string> GetAbilityAssetPaths(IReadOnlyList<string> abilityCodes, bool needIcon)
    {
        // OfType drops codes for which no master was found.
        foreach (var ability in abilityCodes.Select(_activeAbilityMasterModel.GetActiveAbilityMaster).OfType<ActiveAbilityMaster>())
        {
            if (needIcon)
                yield return ability.IconName + Picture;
            yield return ability.SE + Sound;
            if (ability.Special)
                yield return ability.SpecialCutinName + Picture;
        }
        foreach (var effect in abilityCodes.SelectMany(_activeAbilityMasterModel.GetActiveAbilityEffectMasters))
            yield return effect.EffectName + Template;
    }
}

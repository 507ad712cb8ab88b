using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using PARTY_INDEX = Tarvo.Model.Battle.PlayerPartyModel.PARTY_INDEX;

namespace Tarvo.Model.Battle;

/// <summary>Lists what has to be loaded before a battle: everything that it shows or plays, each thing once.</summary>
public sealed class RequiresAssetPathCreator
{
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
        if (_coreModel.BattleStartDTO is not { } start)
            return [];
        var paths = new Paths();
        paths.Add(_coreModel.QuestMaster?.BgmName, Sound);
        paths.Add(_coreModel.QuestMaster?.BgAssetName, Template);
        AddSeals(paths, start.BattleParty.BattleSeals);
        foreach (var unit in start.BattleParty.BattleUnits)
            if (_unitMasterModel.GetUnitMaster(unit.UnitCode) is { } master)
                AddUnit(paths, unit, master);
        AddEnemies(paths, [.. start.Enemies.Select(enemy => enemy.EnemyUnitCode)]);
        paths.Add("buff_icon_atlas", ".spriteatlas");
        return paths.All;
    }

    void AddSeals(Paths paths, IReadOnlyList<BattleSealDTO> seals)
    {
        foreach (var seal in seals)
            paths.Add(_sealMasterModel.GetSealMaster(seal.SealCode)?.FrontName, Picture);
        var levels = seals.Select(seal => _sealMasterModel.GetSealLevelStatusMasterBySealCodeAndLevel(seal.SealCode, seal.Level));
        AddAbilities(paths, [.. levels.OfType<SealLevelStatusMaster>().Select(level => level.ActiveAbilityCode)], needIcon: false);
    }

    void AddUnit(Paths paths, BattlePlayerUnitDTO unit, UnitMaster master)
    {
        var isAce = unit.PartyIndex == (int)PARTY_INDEX.ACE;
        paths.Add(master.BattleSDName, Template);
        AddAbilities(paths, unit.ActiveAbilityCodes, needIcon: true);
        if (_coreModel.IsAllOutBattle || isAce || unit.PartyIndex == (int)PARTY_INDEX.MAIN)
        {
            foreach (var variation in master.Variations)
                paths.Add(master.GetFaceName(variation) + (isAce ? "_ace" : ""), Picture);
            AddAbilities(paths, unit.SpecialAbilityCodes, needIcon: true);
            if (unit.SpecialAbilityCodes.Count > 0)
                paths.Add(master.SpecialCutinName, Picture);
        }
        if (unit.LeaderFlag && _passiveAbilityMasterModel.GetMaster(unit.PassiveAbilityCode) is { } leader)
        {
            paths.Add(leader.EffectName, Template);
            paths.Add(leader.Se, Sound);
        }
        if (isAce)
            paths.Add(DefineValue.ACE_UNIT_EFFECT_PATH, Template);
    }

    void AddEnemies(Paths paths, IReadOnlyList<string> codes)
    {
        var enemies = _enemyUnitMasterModel.GetEnemyUnitMasters(codes);
        foreach (var enemy in enemies)
            paths.Add(enemy.BattleSDName, Template);
        var patterns = codes.Distinct().SelectMany(_enemyUnitMasterModel.GetEnemyPatternMasters);
        AddAbilities(paths, [.. patterns.Select(pattern => pattern.ActiveAbilityCode)], needIcon: false);
        if (!_coreModel.IsAllOutBattle)
            return;
        foreach (var enemy in enemies)
        {
            paths.Add(enemy.RepulseEffectName, Template);
            paths.Add(enemy.RepulseSEName, Sound);
        }
    }

    void AddAbilities(Paths paths, IReadOnlyList<string> abilityCodes, bool needIcon)
    {
        foreach (var ability in abilityCodes.Select(_activeAbilityMasterModel.GetActiveAbilityMaster).OfType<ActiveAbilityMaster>())
        {
            if (needIcon)
                paths.Add(ability.IconName, Picture);
            paths.Add(ability.SE, Sound);
            if (ability.Special)
                paths.Add(ability.SpecialCutinName, Picture);
        }
        foreach (var effect in abilityCodes.SelectMany(_activeAbilityMasterModel.GetActiveAbilityEffectMasters))
            paths.Add(effect.EffectName, Template);
    }

    /// <summary>In the order in which they came; what has no name can't be loaded.</summary>
    sealed class Paths
    {
        readonly OrderedDictionary<string, bool> _paths = [];

        public IReadOnlyList<string> All => [.. _paths.Keys];

        public void Add(string? name, string extension)
        {
            if (!string.IsNullOrEmpty(name))
                _paths.TryAdd(name + extension, true);
        }
    }
}

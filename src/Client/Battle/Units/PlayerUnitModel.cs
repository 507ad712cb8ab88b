/*
 * Extends the common unit with MP, leader and link data, and abilities that can transform, all
 * kept in the BattlePlayerUnitDTO. The Initialize overload here has to run first, since it stores
 * the DTO and the master tables; SetMasterData and SetSpecialAbilityPointModel supply the rest.
 * UpdateUnitData matches reported abilities by code and overwrites their counters, while
 * TransformAbilities swaps an ability and starts its count anew. Link effects are entries in a
 * list, added when one starts and removed by the caller.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>One of the player's units. Adds its abilities in this battle to what every unit has.</summary>
public sealed partial class PlayerUnitModel : BaseUnitModel
{
    readonly ReactiveList<PassiveAbilityMaster> _playingLinkPassiveAbilityMasters = new();
    readonly ReactiveProperty<(string Before, string After)> _transformAbilitiesTuple = new(("", ""));
    /// <summary>
    /// Null until SetSpecialAbilityPointModel, which has to run before GetSpecialAbilityStatus
    /// compares the points with an ability's cost.
    /// </summary>
    SpecialAbilityPointModel _specialAbilityPointModel = null!;

    /// <summary>
    /// Throws if the DTO is of another kind. The inherited Initialize accepts any BattleUnitDTO, so
    /// set up a player's unit with the overload below.
    /// </summary>
    public BattlePlayerUnitDTO BattlePlayerUnitDTO => (BattlePlayerUnitDTO)BattleUnitDTO;
    public PassiveAbilityMasterModel PassiveAbilityMasterModel { get; private set; } = null!;
    public ActiveAbilityTransformMasterModel ActiveAbilityTransformMasterModel { get; private set; } = null!;

    public PlayerPartyModel.PARTY_INDEX PartyIndex => (PlayerPartyModel.PARTY_INDEX)BattlePlayerUnitDTO.PartyIndex;
    public int MP => BattlePlayerUnitDTO.MaxMp;
    public int RealMP => BattlePlayerUnitDTO.RealMp;
    public Observable<int> OnMPObservable => Watch.Value(() => BattlePlayerUnitDTO.RealMp);
    public bool LeaderFlag => BattlePlayerUnitDTO.LeaderFlag;
    public string PassiveAbilityCode => BattlePlayerUnitDTO.PassiveAbilityCode;
    public bool IsTargetLeaderSkill => BattlePlayerUnitDTO.IsTargetLeaderSkill;

    public IReadOnlyList<PassiveAbilityMaster?> GetPassiveMasters { get; private set; } = [];
    /// <summary>
    /// Looked up at each read, since a report can replace the code. GetPassiveMasters is looked up
    /// once, in Initialize, and then stays.
    /// </summary>
    public PassiveAbilityMaster? GetLeaderAbility => PassiveAbilityMasterModel.GetMaster(PassiveAbilityCode);
    public IReadOnlyList<PassiveAbilityMaster?> GetLinkAbilityMasters =>
        PassiveAbilityMasterModel.GetMastersByCodesWithList(BattlePlayerUnitDTO.LinkPassiveAbilityCodes);

    public UnitMaster? UnitMaster { get; private set; }
    public string FaceName => UnitMaster?.FaceName ?? "";
    public string SpecialCutinName => UnitMaster?.SpecialCutinName ?? "";
    public UnitEnum.ELEMENT Element => UnitMaster?.ElementType ?? default;

    /// <summary>Sent for each link skill whose effect is to be played.</summary>
    public Observable<ListAdd<PassiveAbilityMaster>> OnPlayingLinkPassiveAbilityMastersObservable =>
        _playingLinkPassiveAbilityMasters.Added;
    /// <summary>
    /// Stays true until RemovePlayingLinkPassiveAbilityMasters has been called for each added
    /// entry.
    /// </summary>
    public bool IsPlayingLinkPassiveAbilityEffect => _playingLinkPassiveAbilityMasters.Count > 0;
    public bool IsPlayLinkSkillSound { get; set; }

    /// <summary>The group of the ability that changed, and the group that it became. Both are empty before the first change.</summary>
    public Observable<(string Before, string After)> OnTransformAbilitiesObservable => _transformAbilitiesTuple;

    public void Initialize(
        BattlePlayerUnitDTO battleUnitDTO,
        CoreModel coreModel,
        BuffMasterModel buffMasterModel,
        PassiveAbilityMasterModel passiveAbilityMasterModel,
        ActiveAbilityTransformMasterModel activeAbilityTransformMasterModel
    )
    {
        Initialize(battleUnitDTO, coreModel, buffMasterModel);
        PassiveAbilityMasterModel = passiveAbilityMasterModel;
        // SetFirstTransformCount reads this table, so it has to be set before the loop.
        ActiveAbilityTransformMasterModel = activeAbilityTransformMasterModel;
        GetPassiveMasters = passiveAbilityMasterModel.GetMastersByCodesWithList(battleUnitDTO.PassiveAbilityCodes);
        foreach (var ability in battleUnitDTO.ActiveAbilities.Concat(battleUnitDTO.SpecialAbilities))
            SetFirstTransformCount(ability);
    }

    public void SetMasterData(UnitMaster? unitMaster)
    {
        UnitMaster = unitMaster;
        BattleSDName = unitMaster?.BattleSDName ?? "";
        // Starts the unit with full MP. This needs the DTO from Initialize, and a later call fills
        // the MP again until the next report overwrites it.
        BattlePlayerUnitDTO.RealMp = MP;
    }

    public void SetSpecialAbilityPointModel(SpecialAbilityPointModel specialAbilityPointModel) =>
        _specialAbilityPointModel = specialAbilityPointModel;

    /// <summary>Applies abilities, leader and links even from a report that is too old for the rest.</summary>
    public override void UpdateUnitData(
        UnitInfo unitInfo,
        string deleteBuffAbilityCode = "",
        string updateActionCode = "",
        int countUntilTransform = -1,
        BuffInfo.EFFECT_STATUS effectStatus = BuffInfo.EFFECT_STATUS.NONE
    )
    {
        base.UpdateUnitData(unitInfo, deleteBuffAbilityCode, updateActionCode);
        Override(BattlePlayerUnitDTO.ActiveAbilities, unitInfo.AbilityInfo);
        // Only abilities that the report lists and the unit has get the new ratio, since Override
        // returns just those.
        foreach (var ability in Override(BattlePlayerUnitDTO.SpecialAbilities, unitInfo.SpecialAbilityInfo))
            ability.SetConsumedSpecialPoint(unitInfo.ReduceSpecialPointRatio);
        var unit = BattlePlayerUnitDTO;
        (unit.MaxMp, unit.RealMp, unit.LeaderFlag) = (unitInfo.MaxMp, unitInfo.RealMp, unitInfo.LeaderFlag);
        (unit.PassiveAbilityCode, unit.IsTargetLeaderSkill) = (unitInfo.PassiveAbilityCode, unitInfo.IsTargetLeaderSkill);
        unit.LinkPassiveAbilityCodes = unitInfo.LinkPassiveAbilityCodes;

        // Copies the reported counters to the abilities with the same code and skips codes that
        // the unit doesn't have. The result holds the abilities it matched, whether or not a value
        // differs.
        List<BattleActiveAbilityDTO> Override(IReadOnlyList<BattleActiveAbilityDTO> abilities, IReadOnlyList<AbilityInfo> infos)
        {
            var changed = new List<BattleActiveAbilityDTO>();
            foreach (var info in infos)
            {
                if (abilities.FirstOrDefault(ability => ability.Code == info.Code) is not { } ability)
                    continue;
                // With true, the value is the remaining time from the report; UpdateAbilityRecast
                // passes false with the milliseconds of a frame.
                ability.SetLeftMsec(info.LeftMsec, true);
                ability.SetCountUntilTransform(info.CountUntilTransform);
                // For the ability that caused the report, the caller's count replaces the reported
                // one: with 3 in the report and 2 from the caller, 2 is set last.
                if (info.Code == updateActionCode)
                    ability.SetCountUntilTransform(countUntilTransform);
                changed.Add(ability);
            }
            return changed;
        }
    }

    public void TransformAbilities(IReadOnlyList<TransformAbilityInfo> transformAbilityInfo)
    {
        foreach (var info in transformAbilityInfo)
        {
            // Ignore an ability that the unit doesn't have.
            if (BattlePlayerUnitDTO.TransformAbilities(info.BeforeCode, info.AfterCode) is not { } changed)
                continue;
            // Done before the change is sent, so that subscribers find the first count of the
            // ability's new group.
            SetFirstTransformCount(changed);
            _transformAbilitiesTuple.Value = (info.BeforeCode, info.AfterCode);
        }
    }

    public void PlayLinkPassiveAbilityEffect(PassiveAbilityMaster linkPassiveAbilityMaster, bool playLinkSkillSound)
    {
        if (!HaveLinkPassiveAbility(linkPassiveAbilityMaster.Code))
            return;
        // Set before the entry is added, since adding notifies subscribers, who can then read
        // whether to play the sound.
        IsPlayLinkSkillSound = playLinkSkillSound;
        _playingLinkPassiveAbilityMasters.Add(linkPassiveAbilityMaster);
    }

    public bool HaveLinkPassiveAbility(string linkPassiveAbilityCode) =>
        BattlePlayerUnitDTO.LinkPassiveAbilityCodes.Contains(linkPassiveAbilityCode);

    public void RemovePlayingLinkPassiveAbilityMasters(PassiveAbilityMaster linkPassiveAbilityMaster) =>
        _playingLinkPassiveAbilityMasters.Remove(linkPassiveAbilityMaster);

    public string GetFaceNameByFormChangeBuff(UnitEnum.VARIATION variation) => UnitMaster?.GetFaceName(variation) ?? "";

    /// <summary>
    /// Looks up both values by the ability's group, not its code, so they have to be set again
    /// after a transformation.
    /// </summary>
    void SetFirstTransformCount(BattleActiveAbilityDTO ability)
    {
        var transforms = ActiveAbilityTransformMasterModel;
        ability.SetTransformCountVisible(transforms.IsActiveAbilityFirstTransformCountVisible(ability.GroupCode));
        ability.SetCountUntilTransform(transforms.GetActiveAbilityFirstTransformCount(ability.GroupCode));
    }
}

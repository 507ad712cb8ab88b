using Mirel.MVRP.Model;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The seal in the detail dialog: one of the player's, or any from the master data, at its lowest and highest level.</summary>
public sealed class SealDetailDialogModel : DialogModel
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    SealMaster? _sealMaster;
    SealDTO? _seal;
    SealDTO? _maxSeal;

    /// <summary>Set it to show any seal, whether the player has it or not.</summary>
    public SealMaster? SealMaster
    {
        get => _sealMaster;
        set => (_sealMaster, _seal, _maxSeal, IsDummy) = (value, null, null, true);
    }

    /// <summary>Set it to show one of the player's seals.</summary>
    public SealDTO? Seal
    {
        get => _seal ??= _sealMaster is null ? null : Filled(SealDTO.ForDummy(_sealMaster, null, null));
        set => (_sealMaster, _seal, _maxSeal, IsDummy) = (null, value, null, false);
    }

    /// <summary>The seal at its highest level; null for one of the player's.</summary>
    public SealDTO? MaxSeal =>
        _maxSeal ??= _sealMaster is null ? null : Filled(SealDTO.ForDummy(_sealMaster, LevelStatusMasters, LimitBreakStatusMasters));

    public bool IsDummy { get; private set; }

    /// <summary>To hide the button, set it to false each time before the dialog opens.</summary>
    public bool IsShowLinkEffectButton { get; set; } = true;

    public IReadOnlyList<SealLevelStatusMaster> LevelStatusMasters =>
        _sealMaster is null ? [] : _sealMasterModel.GetSealLevelStatusMastersBySealCode(_sealMaster.Code) ?? [];

    public IReadOnlyList<SealLimitBreakStatusMaster> LimitBreakStatusMasters =>
        _sealMaster is null ? [] : _sealMasterModel.GetSealLimitBreakStatusMastersBySealCode(_sealMaster.Code) ?? [];

    /// <summary>A row for each level.</summary>
    public IReadOnlyList<ActiveAbilityMaster> Anilities =>
        [
            .. _activeAbilityMasterModel
                .GetActiveAbilityMasters(LevelStatusMasters.Select(row => row.ActiveAbilityCode))
                .OfType<ActiveAbilityMaster>(),
        ];

    public IReadOnlyDictionary<string, TagMaster> GetTagMasterDic() => _sealModel.GetTagMasterDic(_sealMaster?.Code);

    SealDTO Filled(SealDTO seal)
    {
        seal.SetMaster(_sealMaster!, LevelStatusMasters, LimitBreakStatusMasters, [], [], Anilities, GetTagMasterDic());
        return seal;
    }
}

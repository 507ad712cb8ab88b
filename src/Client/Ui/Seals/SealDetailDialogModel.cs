using Mirel.MVRP.Model;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The seal that the detail dialog shows: one of the player's, or any seal by its master row, at its lowest and highest.</summary>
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

    /// <summary>Setting it shows a seal that need not be the player's.</summary>
    public SealMaster? SealMaster
    {
        get => _sealMaster;
        set => (_sealMaster, _seal, _maxSeal, IsDummy) = (value, null, null, true);
    }

    /// <summary>Setting it shows a seal of the player.</summary>
    public SealDTO? Seal
    {
        get => _seal ??= _sealMaster is null ? null : Filled(SealDTO.ForDummy(_sealMaster, null, null));
        set => (_sealMaster, _seal, _maxSeal, IsDummy) = (null, value, null, false);
    }

    /// <summary>The seal at its highest; null for a seal of the player.</summary>
    public SealDTO? MaxSeal =>
        _maxSeal ??= _sealMaster is null ? null : Filled(SealDTO.ForDummy(_sealMaster, LevelStatusMasters, LimitBreakStatusMasters));

    public bool IsDummy { get; private set; }

    /// <summary>A caller that hides the button does so before each opening.</summary>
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

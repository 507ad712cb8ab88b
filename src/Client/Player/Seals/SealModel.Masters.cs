using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Attaches the master rows that the screens read from a seal.</summary>
partial class SealModel
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly TagMasterModel _tagMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    public void SetMasters() => _seals.ForEach(SetMaster);

    /// <param name="divide">The number of seals per frame.</param>
    public async Task SetMastersAsync(int divide)
    {
        var count = _seals.Count;
        for (var i = 0; i < count && i < _seals.Count; i++)
        {
            SetMaster(_seals[i]);
            if (i % divide == 0)
                await Wait.NextFrame();
        }
        CountCollectable();
    }

    public void SetMaster(SealDTO seal)
    {
        var code = seal.SealCode;
        var master = _sealMasterModel.GetSealMaster(code);
        var levels = _sealMasterModel.GetSealLevelStatusMastersBySealCode(code) ?? [];
        var limitBreaks = _sealMasterModel.GetSealLimitBreakStatusMastersBySealCode(code) ?? [];
        seal.SetMaster(
            master!,
            levels,
            limitBreaks,
            _sealMasterModel.GetSealLevelRequiredItemMasters(levels.Select(row => row.Code)),
            _sealMasterModel.GetSealLimitBreakRequiredItemMasters(limitBreaks.Select(row => row.Code)),
            [.. levels.Select(row => _activeAbilityMasterModel.GetActiveAbilityMaster(row.ActiveAbilityCode)!)],
            GetTagMasterDic(code)
        );
        if (master is { UnitCode.Length: > 0 })
            seal.SetHasUnitSD(_unitModel.CheckHasUnitByCode(master.UnitCode));
    }

    /// <summary>Returns a seal at its first level, whether or not the player owns it.</summary>
    public SealDTO? GetDummySealByCode(string code)
    {
        if (_sealMasterModel.GetSealMaster(code) is not { } master)
            return null;
        var seal = SealDTO.ForDummy(master, null, null);
        SetMaster(seal);
        return seal;
    }

    /// <summary>Adds the images of the owned seals, which the first screens show.</summary>
    public void AfterLoginCachingKeys(List<string> keys)
    {
        foreach (var master in _seals.Select(seal => seal.SealMaster).OfType<SealMaster>())
        {
            keys.Add(master.FrontName + ".png");
            keys.AddRange(GroundKeys(master));
        }
    }

    /// <summary>Adds the images of all seals, and each background once.</summary>
    public void SealCachingKeys(List<string> keys)
    {
        keys.AddRange(_sealMasterModel.Masters.Select(master => master.FrontName + ".png"));
        keys.AddRange(_sealMasterModel.Masters.SelectMany(GroundKeys).Distinct());
    }

    /// <summary>Only the rarest seals have a background.</summary>
    static string[] GroundKeys(SealMaster master) => master.FrontBGName.Length > 0 ? [master.FrontBGName + AssetSuffix.Template] : [];

    public IReadOnlyDictionary<string, TagMaster> GetTagMasterDic(string? sealCode)
    {
        var tags = new Dictionary<string, TagMaster>();
        foreach (var row in _sealMasterModel.GetSealTagMasters(sealCode)?.Values ?? [])
            if (_tagMasterModel.GetTagMasterByCode(row.TagCode) is { } tag)
                tags[tag.Code] = tag;
        return tags;
    }
}

using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The part that decides which gachas are available, and what has to be loaded for the screen.</summary>
partial class GachaSceneModel : IGachaOffers
{
    readonly Dictionary<string, PlayerGachaData> _availableJudgeGachaDic = new(StringComparer.Ordinal);

    /// <summary>The data that a gacha's availability depends on, as of the last refresh.</summary>
    sealed record PlayerGachaData(IReadOnlyList<GachaButtonMaster> Buttons, GachaDTO? Dto);

    public IEnumerable<GachaMaster> GetAvailableGachaMasters() =>
        _gachaMasterModel.Masters.Where(gacha => CheckGachaAvailable(gacha) && gacha.GachaTabCode.Length > 0);

    /// <returns>Null for a tab without any gacha.</returns>
    public IEnumerable<GachaMaster>? GetAvailableGachaMastersWithTabCode(string? tabCode) =>
        _gachaMasterModel.GetGachaMastersByTabCode(tabCode)?.Where(CheckGachaAvailable);

    public void UpdateAvailableJudgeGachaDic()
    {
        foreach (var master in _gachaMasterModel.Masters)
            AddPlayerGachaData(master);
    }

    public bool CheckGachaAvailable(GachaMaster master)
    {
        var data = _availableJudgeGachaDic.GetValueOrDefault(master.Code) ?? AddPlayerGachaData(master);
        return _gachaModel.IsOffered(master, data.Buttons, data.Dto, () =>
            data.Buttons.Count == 0 || data.Buttons.Any(button => CanPay(data, button))
        );
    }

    /// <summary>Before the first draw, only its own price counts, if there is one.</summary>
    bool CanPay(PlayerGachaData data, GachaButtonMaster button)
    {
        var isFirst = data.Dto is null or { Count: 0 };
        var cost = isFirst && button.FirstRequire is { } first ? first : _gachaModel.GetRequiredItem(button);
        return cost is null || _gachaModel.HasRequiredItem(cost);
    }

    PlayerGachaData AddPlayerGachaData(GachaMaster master) =>
        _availableJudgeGachaDic[master.Code] = new(
            ButtonsOf(_gachaMasterModel.GetGachaStepMaster(master.Code, CurrentStep)),
            _gachaModel.GetGacha(master.Code)
        );

    /// <summary>The pictures that the screen shows first.</summary>
    public IReadOnlyList<string> AssetPaths()
    {
        var available = GetAvailableGachaMasters().ToList();
        var gacha = Wanted(available) ?? available.MaxBy(static row => row.Priority);
        if (gacha is null)
            return [];
        return gacha.AssetName.EndsWith(AssetSuffix.Template, StringComparison.Ordinal)
            ? [gacha.AssetName]
            : [gacha.AssetName + ".png", gacha.BannerAssetName + ".png", gacha.SubAssetName + ".png"];
    }

    GachaMaster? Wanted(List<GachaMaster> available)
    {
        if (CurrentGachaMaster is { } current)
            return available.Contains(current) ? current : null;
        if (_initialGachaCode.Length > 0)
            return _gachaMasterModel.GetGachaMaster(_initialGachaCode);
        var kind = _initialGachaKind;
        _initialGachaKind = (int)GachaMaster.KIND.None;
        return kind == (int)GachaMaster.KIND.None ? null : available.Where(row => row.Kind == kind).MaxBy(static row => row.Priority);
    }
}

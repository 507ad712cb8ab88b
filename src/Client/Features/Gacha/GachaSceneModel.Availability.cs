using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Which gachas the player finds on the screen, and what has to be loaded for it.</summary>
partial class GachaSceneModel
{
    readonly Dictionary<string, PlayerGachaData> _availableJudgeGachaDic = new(StringComparer.Ordinal);

    /// <summary>What the availability of a gacha hangs on. Its buttons and costs stay those of the first look.</summary>
    public sealed class PlayerGachaData
    {
        public required GachaMaster Master { get; init; }
        public GachaStepMaster? StepMaster { get; init; }

        /// <summary>For each draw what the player holds of each cost that counts.</summary>
        public required IReadOnlyDictionary<
            GachaButtonMaster,
            Dictionary<GachaButtonRequiredMaster, ItemDTO?>
        > ButtonMasterDic { get; init; }
        public GachaDTO? Dto { get; set; }
    }

    public IEnumerable<GachaMaster> GetAvailableGachaMasters() =>
        _gachaMasterModel.Masters.Where(gacha => CheckGachaAvailable(gacha) && gacha.GachaTabCode.Length > 0);

    /// <returns>Nothing for a tab without any gacha.</returns>
    public IEnumerable<GachaMaster>? GetAvailableGachaMastersWithTabCode(string? tabCode) =>
        _gachaMasterModel.GetGachaMastersByTabCode(tabCode)?.Where(CheckGachaAvailable);

    public void UpdateAvailableJudgeGachaDic()
    {
        foreach (var master in _gachaMasterModel.Masters)
            if (_availableJudgeGachaDic.TryGetValue(master.Code, out var known))
                UpdatePlayerGachaData(known);
            else
                AddPlayerGachaData(master);
    }

    public bool CheckGachaAvailable(GachaMaster master)
    {
        var data = _availableJudgeGachaDic.GetValueOrDefault(master.Code) ?? AddPlayerGachaData(master);
        if (
            master.IsDisplayedWhenAvailable
            && master.GachaCeilingCode.Length > 0
            && _gachaModel.GetGachaCeiling(master.GachaCeilingCode) is { Point: > 0 }
        )
            return true;
        var buttons = data.ButtonMasterDic;
        if (buttons.Count == 1 && buttons.Keys.First() is { BuyLimit: >= 1 } only && data.Dto?.Count == only.BuyLimit)
            return false;
        return !master.IsDisplayedWhenAvailable || buttons.Count == 0 || buttons.Any(button => CanPay(data, button.Key, button.Value));
    }

    /// <summary>Before the first draw only its own price counts, where there is one.</summary>
    bool CanPay(PlayerGachaData data, GachaButtonMaster button, Dictionary<GachaButtonRequiredMaster, ItemDTO?> held)
    {
        if (data.Dto is null or { Count: 0 } && button.FirstRequire is { } first)
            return Quantity(first) >= first.ItemAmount;
        return _gachaModel.GetRequiredItem(button) is not { } cost || Quantity(cost) >= cost.ItemAmount;

        int Quantity(GachaButtonRequiredMaster cost) =>
            (held.TryGetValue(cost, out var item) ? item : _itemModel.GetItemByCode(cost.ItemCode))?.Quantity ?? 0;
    }

    PlayerGachaData AddPlayerGachaData(GachaMaster master)
    {
        var step = _gachaMasterModel.GetGachaStepMaster(master.Code, CurrentStep);
        var buttons = new Dictionary<GachaButtonMaster, Dictionary<GachaButtonRequiredMaster, ItemDTO?>>();
        foreach (var button in ButtonsOf(step))
        {
            var costs = new Dictionary<GachaButtonRequiredMaster, ItemDTO?>();
            foreach (var cost in (GachaButtonRequiredMaster?[])[button.FirstRequire, _gachaModel.GetRequiredItem(button)])
                if (cost is not null)
                    costs[cost] = _itemModel.GetItemByCode(cost.ItemCode);
            buttons[button] = costs;
        }
        return _availableJudgeGachaDic[master.Code] = new()
        {
            Master = master,
            StepMaster = step,
            ButtonMasterDic = buttons,
            Dto = _gachaModel.GetGacha(master.Code),
        };
    }

    void UpdatePlayerGachaData(PlayerGachaData data)
    {
        data.Dto = _gachaModel.GetGacha(data.Master.Code);
        foreach (var costs in data.ButtonMasterDic.Values)
        foreach (var cost in costs.Keys.ToArray())
            costs[cost] = _itemModel.GetItemByCode(cost.ItemCode);
    }

    /// <summary>The pictures with which the screen opens.</summary>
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

using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's draws and the points earned with them. The gachas' master tables come with the list of gachas.</summary>
public sealed partial class GachaModel : BaseModel
{
    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly Purse _purse;

    readonly Signal<GachaCeilingDTO?> _updateGachaCeiling = new();
    readonly Signal _serverChanged = new();
    List<GachaDTO> _gachas = [];
    List<GachaCeilingDTO> _gachaCeilings = [];
    List<GachaCeilingItemDTO> _gachaCeilingItems = [];

    /// <summary>One record for each gacha that the player has drawn from.</summary>
    public IReadOnlyList<GachaDTO> Gachas => _gachas;

    /// <summary>The points that pay for exchanges.</summary>
    public IReadOnlyList<GachaCeilingDTO> GachaCeilings => _gachaCeilings;

    /// <summary>How often each exchange was made.</summary>
    public IReadOnlyList<GachaCeilingItemDTO> GachaCeilingItems => _gachaCeilingItems;

    /// <summary>The items given by the last load for the points of exchanges that had ended.</summary>
    public IReadOnlyList<ItemDTO> RewardItems { get; private set; } = [];
    public IReadOnlyList<GachaCeilingDTO> RewardCeilings { get; private set; } = [];

    public Observable<GachaCeilingDTO?> OnUpdateGachaCeiling => _updateGachaCeiling;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public IReadOnlyList<GachaMaster> AllGachaMasters => _gachaMasterModel.Masters;
    public IReadOnlyList<GachaButtonMaster> FreeGachaButtonMasters => [.. _gachaMasterModel.ButtonMasters.Where(button => button.IsFree())];
    public IReadOnlyList<GachaButtonMaster> Free10GachaButtonMasters =>
        [
            .. FreeGachaButtonMasters.Where(button =>
                (_gachaMasterModel.GetGachaPickMaster(button.Code) ?? []).Sum(pick => pick.Count) == 10
            ),
        ];

    /// <summary>The code of a gacha with ten free draws at the moment, or empty.</summary>
    public string FreeTenGachaCode =>
        AllGachaMasters
            .FirstOrDefault(gacha =>
                !IsOver(gacha) && Free10GachaButtonMasters.Any(button => button.GachaCode == gacha.Code && button.isFree(GetGacha(gacha)))
            )
            ?.Code
        ?? "";

    public GachaDTO? GetGacha(string gachaCode) => _gachas.Find(gacha => gacha.GachaCode == gachaCode);

    public GachaDTO? GetGacha(GachaMaster gachaMaster) => GetGacha(gachaMaster.Code);

    public GachaCeilingDTO? GetGachaCeiling(string gachaCeilingCode) =>
        _gachaCeilings.Find(ceiling => ceiling.GachaCeilingCode == gachaCeilingCode);

    public GachaCeilingDTO? GetGachaCeiling(GachaMaster gachaMaster) =>
        gachaMaster.GachaCeilingCode.Length == 0 ? null : GetGachaCeiling(gachaMaster.GachaCeilingCode);

    public GachaCeilingItemDTO? GetGachaCeilingItem(string gachaCeilingItemCode) =>
        _gachaCeilingItems.Find(item => item.GachaCeilingItemCode == gachaCeilingItemCode);

    /// <summary>The first cost by priority that the player can pay, or else the last, to show what is missing.</summary>
    /// <returns>Null for a free draw.</returns>
    public GachaButtonRequiredMaster? GetRequiredItem(GachaButtonMaster gachaButtonMaster)
    {
        List<GachaButtonRequiredMaster> costs = [.. gachaButtonMaster.Requires.OrderByDescending(cost => cost.Priority)];
        return costs.Find(HasRequiredItem) ?? costs.LastOrDefault();
    }

    public bool HasRequiredItem(GachaButtonRequiredMaster gachaButtonRequiredMaster) =>
        (_itemMasterModel.GetMasterByCode(gachaButtonRequiredMaster.ItemCode) is { } item ? _purse.GetInventoryItemAmount(item) : 0)
        >= gachaButtonRequiredMaster.ItemAmount;

    /// <param name="isFirstTime">Whether the player hasn't drawn from the gacha yet.</param>
    public bool CanPullGachaForGachaButton(GachaButtonMaster gachaButtonMaster, bool isFirstTime) =>
        (isFirstTime && gachaButtonMaster.FirstRequire is { } first && HasRequiredItem(first))
        || GetRequiredItem(gachaButtonMaster) is not { } cost
        || HasRequiredItem(cost);

    /// <summary>Whether any button of the step can be used.</summary>
    public bool CanPullGacha(GachaMaster gachaMaster, int gachaStep)
    {
        var isFirstTime = GetGacha(gachaMaster) is null or { Count: 0 };
        return Buttons(gachaMaster, gachaStep).Any(button => CanPullGachaForGachaButton(button, isFirstTime));
    }

    /// <summary>Whether to offer the gacha.</summary>
    public bool CheckGachaAvailable(GachaMaster master, int gachaStep) =>
        IsOffered(master, Buttons(master, gachaStep), GetGacha(master), () => CanPullGacha(master, gachaStep));

    /// <summary>Whether the gacha has ended since its master row was loaded. Some end in the middle of a day.</summary>
    public static bool IsOver(GachaMaster master) => master.EndAt <= ServerTime.Now;

    /// <summary>
    /// Whether to offer the gacha. It disappears once it has ended or its only button is used up. Some are only shown to players who can
    /// pay for them or have their points.
    /// </summary>
    public bool IsOffered(GachaMaster master, IReadOnlyList<GachaButtonMaster> buttons, GachaDTO? record, Func<bool> canPay)
    {
        if (IsOver(master))
            return false;
        if (master.IsDisplayedWhenAvailable && HasGachaCeilingPoint(master))
            return true;
        if (buttons is [{ BuyLimit: > 0 } only] && only.BuyLimit == record?.Count)
            return false;
        return !master.IsDisplayedWhenAvailable || canPay();
    }

    public bool HasGachaCeilingPoint(GachaMaster gachaMaster) => GetGachaCeiling(gachaMaster) is { Point: > 0 };

    public void UpdateGachas(IReadOnlyList<GachaDTO>? gachas) => _gachas.Merge(gachas, gacha => gacha.GachaCode);

    public void AfterLoginCachingKeys(List<string> keys) =>
        keys.AddRange(
            AllGachaMasters.Select(master =>
                master.AssetName.EndsWith(Tarvo.Shared.AssetSuffix.Template, StringComparison.Ordinal)
                    ? master.AssetName
                    : master.AssetName + ".png"
            )
        );

    IReadOnlyList<GachaButtonMaster> Buttons(GachaMaster master, int step) =>
        _gachaMasterModel.GetGachaStepMaster(master.Code, step) is { } row ? _gachaMasterModel.GetGachaButtonMasters(row.Code) ?? [] : [];
}

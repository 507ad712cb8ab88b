using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of elements, with badges for those that are strong against the enemies, or a row of seal types.</summary>
public sealed class AutoFormationSelectItemListPresenter : BasePresenter
{
    const float BestMultiplier = 2;

    readonly AutoFormationSelectItemListView _view = new();

    public AutoFormationSelectItemListPresenter() => _view.Object.Add(this);

    public IReadOnlyList<AutoFormationSelectItemPresenter> SelectItemPresenters { get; private set; } = [];

    public static RecommendType GetRecommendType(UnitAttributeEffectivenessMaster? row) =>
        row?.DamageMultiplier switch
        {
            >= BestMultiplier => RecommendType.BEST,
            > 1 => RecommendType.BETTER,
            _ => RecommendType.NONE,
        };

    static bool HasBest(IEnumerable<UnitAttributeEffectivenessMaster> recommended) =>
        recommended.Any(static row => GetRecommendType(row) == RecommendType.BEST);

    static RecommendType TypeOf(UnitEnum.ELEMENT element, IEnumerable<UnitAttributeEffectivenessMaster> recommended) =>
        GetRecommendType(recommended.FirstOrDefault(row => row.OwnAttributeKind == element));

    /// <summary>Selects the first of the best elements, or all elements if there is no recommendation.</summary>
    /// <param name="firstSelect">Whether no earlier row has the selected element.</param>
    /// <returns>Whether there is still no selected element after this row.</returns>
    public bool InitializeForElement(
        AutoFormationDialogModel dialogModel,
        ToggleGroup group,
        IReadOnlyList<UnitEnum.ELEMENT> elements,
        IReadOnlyList<UnitAttributeEffectivenessMaster> recommended,
        bool firstSelect
    )
    {
        var target = HasBest(recommended) ? RecommendType.BEST : RecommendType.BETTER;
        var chosen =
            recommended.Count == 0 ? UnitEnum.ELEMENT.All
            : firstSelect ? elements.FirstOrDefault(element => TypeOf(element, recommended) == target, UnitEnum.ELEMENT.None)
            : UnitEnum.ELEMENT.None;
        CreateElements(dialogModel, group, elements, recommended, chosen);
        return firstSelect && !elements.Contains(chosen);
    }

    /// <summary>The tutorial shows new players what to choose, so start with all elements.</summary>
    public void InitializeForTutorialElement(
        AutoFormationDialogModel dialogModel,
        ToggleGroup group,
        IReadOnlyList<UnitEnum.ELEMENT> elements,
        IReadOnlyList<UnitAttributeEffectivenessMaster> recommended
    ) => CreateElements(dialogModel, group, elements, recommended, UnitEnum.ELEMENT.All);

    void CreateElements(
        AutoFormationDialogModel dialogModel,
        ToggleGroup group,
        IReadOnlyList<UnitEnum.ELEMENT> elements,
        IReadOnlyList<UnitAttributeEffectivenessMaster> recommended,
        UnitEnum.ELEMENT chosen
    )
    {
        SelectItemPresenters = _view.CreateItems(elements.Count);
        foreach (var (item, element) in SelectItemPresenters.Zip(elements))
            item.Initialize(element, element == chosen, TypeOf(element, recommended), group);
        if (elements.Contains(chosen))
            dialogModel.SetSelectElement(chosen);
    }

    public void InitializeForSealKind(ToggleGroup group, IReadOnlyList<AutoFormationDialogModel.SELECT_SEAL_KIND> kinds)
    {
        SelectItemPresenters = _view.CreateItems(kinds.Count);
        foreach (var (item, kind) in SelectItemPresenters.Zip(kinds))
            item.Initialize(kind, kind == AutoFormationDialogModel.SELECT_SEAL_KIND.Balance, group);
    }
}

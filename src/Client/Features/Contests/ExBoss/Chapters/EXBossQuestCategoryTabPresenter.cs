/*
 * Ties a category to its tab and badge, and reports toggle changes together with that category.
 * Initialize must run before UpdateBadge, which needs the category's code.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The tab of a category, with a badge while one of its boxes is unopened.</summary>
public sealed class EXBossQuestCategoryTabPresenter : BasePresenter
{
    readonly EXBossQuestCategoryTabView _view = new();
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.EXBossQuest_Category);
    QuestCategoryMaster _questCategoryMaster = null!;

    public EXBossQuestCategoryTabPresenter() => _view.Marked(_badgePresenter).Object.Add(this);

    public Observable<(bool IsOn, QuestCategoryMaster Category)> OnToggleObservable =>
        _view.OnToggleObservable.Select(isOn => (isOn, _questCategoryMaster));

    public void Initialize(QuestCategoryMaster questCategoryMaster, bool isOn, int index, ToggleGroup toggleGroup)
    {
        // Set before the view, whose toggle may report a change that reads this field.
        _questCategoryMaster = questCategoryMaster;
        _view.Initialize(isOn, toggleGroup, index);
        UpdateBadge();
    }

    public void Select() => _view.Select();

    public void UpdateBadge() => _badgePresenter.Initialize(_questCategoryMaster.Code);
}

/*
 * Stacks the difficulty cells vertically and creates each one from the presenter's template as a
 * child of this object; the caller fetches the presenter and initializes it.
 */
namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>A column of difficulties.</summary>
public sealed class QuestCellsView : BaseView
{
    public QuestCellsView() => this.With(new VerticalGroup { Spacing = 12, Align = LayoutAlign.MiddleCenter });

    public SceneObject CreateQuestCellItem() =>
        vInstantiate(ObjectTemplate.Of<Presenter.AllOutBattleChallenge.QuestCellItemPresenter>(), Object);
}

/*
 * Shows seals in a grid of two columns, or a note as long as there are none.
 */
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

public sealed class PauseSealsView : BasePauseWindowView
{
    static readonly ObjectTemplate _sealListItemPrefab = ObjectTemplate.Of<PauseSealListItemPresenter>();

    readonly EmptyNote _none = Ui.Empty("このバトルにはシールを連れてきていません。");

    public PauseSealsView()
        : base(Ui.Grid(2, PauseSealListItemView.Width, PauseSealListItemView.Height, 20), GridSide) => this.Put(_none);

    public PauseSealListItemPresenter CreateListItem()
    {
        // The first row hides the note; for later rows this changes nothing.
        _none.Object.Active = false;
        return _sealListItemPrefab.Copy<PauseSealListItemPresenter>(Rows);
    }
}

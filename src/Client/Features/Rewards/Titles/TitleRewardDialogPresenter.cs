/*
 * Fills the dialog for a newly earned title. The constructor places an empty title item in the
 * view and wires the close button; Initialize then supplies both with the same reward.
 */
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Presents a new title.</summary>
public sealed class TitleRewardDialogPresenter : BaseDialogPresenter<TitleRewardDialogView, TitleRewardDialogData>
{
    readonly TitleItemPresenter _titlePresenter = new();

    public TitleRewardDialogPresenter()
    {
        _view.PutTitle(_titlePresenter);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    protected override void Initialize(TitleRewardDialogData reward)
    {
        _view.Initialize(reward);
        _titlePresenter.SetDataByMaster(reward.Title.TitleMaster);
    }
}

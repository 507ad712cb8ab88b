using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Hands over a title.</summary>
public sealed class TitleRewardDialogPresenter : BaseDialogPresenter
{
    readonly TitleRewardDialogView _view;
    readonly TitleItemPresenter _titlePresenter = new();

    public TitleRewardDialogPresenter()
        : this(new TitleRewardDialogView()) { }

    TitleRewardDialogPresenter(TitleRewardDialogView view)
        : base(view)
    {
        _view = view;
        view.PutTitle(_titlePresenter);
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not TitleRewardDialogData reward)
            return;
        _view.Initialize(reward);
        _titlePresenter.SetDataByMaster(reward.Title.TitleMaster);
    }
}

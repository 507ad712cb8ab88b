using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a stamp that the player has just got.</summary>
public sealed class RewardDialogPresenter : BaseDialogPresenter
{
    readonly RewardDialogView _view;

    public RewardDialogPresenter()
        : this(new RewardDialogView()) { }

    RewardDialogPresenter(RewardDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.OnClick_OKButton, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is SealReinforceRewardDialogData { Stamp.Master: { } stamp })
            _view.Initialize(stamp);
    }
}

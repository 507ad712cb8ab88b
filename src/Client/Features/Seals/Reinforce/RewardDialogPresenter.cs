using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a stamp that the player has just got.</summary>
public sealed class RewardDialogPresenter : BaseDialogPresenter<RewardDialogView, SealReinforceRewardDialogData>
{
    public RewardDialogPresenter() => AnswerOn(_view.OnClick_OKButton, ButtonMode.OK);

    protected override void Initialize(SealReinforceRewardDialogData data)
    {
        if (data is { Stamp.Master: { } stamp })
            _view.Initialize(stamp);
    }
}

/*
 * Completes the rank-up data, hands it to the view and starts the animation. Two tasks then run
 * beside it: one holds back the back key until the animation ends, the other, in auto battle only,
 * closes the dialog after a delay.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Celebrates a new rank. During an auto battle, it closes by itself.</summary>
public sealed class PlayerRankupModalPresenter : BaseDialogPresenter<PlayerRankupModalView, PlayerRankupModalData>
{
    const int AUTO_WAIT_TIME = 2500;

    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    readonly AnimatorPresenter _animatorPresenter;

    public PlayerRankupModalPresenter()
    {
        _animatorPresenter = new AnimatorPresenter(_view.Animator);
        AnswerOn(_view.onClick_CloseButton, ButtonMode.BUNDLE_DENY);
    }

    protected override void Initialize(PlayerRankupModalData rankup)
    {
        // The caller leaves these two values out, so they are added from the application config
        // before the view gets the data.
        var config = _playerModel.ApplicationConfig.Config;
        (rankup.MaxStamina, rankup.AddStaminaByLevelUp) = (config.MaxStamina, config.AddStaminaByLevelUp);
        _attributionManager.LevelAchieved(rankup.NowPlayer.Level);
        _view.Initialize(rankup);
        if (_autoBattleModel.IsAutoBattle)
            CloseByItself().Forget();
        _animatorPresenter.PlayAnimation(PlayerRankupModalView.AnimationName);
        HoldBackKeyWhilePlaying().Forget();
    }

    async Task CloseByItself()
    {
        // The token ends the wait if the player closes the dialog first, so no late click or
        // answer follows.
        await Wait.Delay(AUTO_WAIT_TIME, token: Gone);
        _view.AutoButtonClick();
        // The button may not take clicks yet, but the battle has to go on.
        Answer(ButtonMode.BUNDLE_DENY);
    }

    async Task HoldBackKeyWhilePlaying()
    {
        // Released when the method ends, whether the animation finished or the dialog went away
        // during the wait.
        using var hold = HoldBackKey();
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
    }
}

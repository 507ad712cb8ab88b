using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Celebrates a new rank. While the game fights by itself, it closes by itself.</summary>
public sealed class PlayerRankupModalPresenter : BaseDialogPresenter
{
    const int AUTO_WAIT_TIME = 2500;

    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    readonly PlayerRankupModalView _view;
    readonly AnimatorPresenter _animatorPresenter;

    public PlayerRankupModalPresenter()
        : this(new PlayerRankupModalView()) { }

    PlayerRankupModalPresenter(PlayerRankupModalView view)
        : base(view)
    {
        _view = view;
        _animatorPresenter = new AnimatorPresenter(view.Animator);
        AnswerOn(view.onClick_CloseButton, ButtonMode.BUNDLE_DENY);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not PlayerRankupModalData rankup)
            return;
        var config = _playerModel.ApplicationConfig.Config;
        (rankup.MaxStamina, rankup.AddStaminaByLevelUp) = (config.MaxStamina, config.AddStaminaByLevelUp);
        _attributionManager.LevelAchieved(rankup.NowPlayer.Level);
        _view.Initialize(rankup);
        if (_autoBattleModel.IsAutoBattle)
            CloseByItself().Forget();
        _animatorPresenter.PlayAnimation(PlayerRankupModalView.AnimationName);
        _sharedSceneModel.SetCanUseBackKey(false);
        AllowBackKey().Forget();
    }

    async Task CloseByItself()
    {
        await Wait.Delay(AUTO_WAIT_TIME, token: Gone);
        _view.AutoButtonClick();
        // The button may not take clicks yet; the battle goes on all the same.
        Answer(ButtonMode.BUNDLE_DENY);
    }

    async Task AllowBackKey()
    {
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
        _sharedSceneModel.SetCanUseBackKey(true);
    }

    public override async Task<ButtonMode> WaitButton()
    {
        try
        {
            return await base.WaitButton();
        }
        finally
        {
            _sharedSceneModel.SetCanUseBackKey(true);
        }
    }
}

/*
 * Fills the button row while it is still hidden, each time it is enabled, and reveals it when the
 * scene state becomes ShowButtons. The same state gates the back key, which then acts like the
 * cancel button. A retry goes through the draw presenter and, if that yields a result, loads the
 * result scene again. Cancel returns to the gacha scene, or hands over to a tutorial that is
 * running.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View.Gacha;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>The buttons after a draw: go back, or draw again.</summary>
public sealed class GachaResult_06ButtonsPresenter : BasePresenter
{
    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaSceneModel _gachaSceneModel;

    [Inject]
    readonly GachaResultSceneModel _model;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly GachaResult_06ButtonsView _view = new();
    readonly GachaDrawPresenter _drawPresenter = new();

    public GachaResult_06ButtonsPresenter() => _view.With(_drawPresenter).Object.Add(this);

    protected override void OnEnabled()
    {
        _view.SetVisible(false);
        _view.SetEnableRetryButton(CanRetry());
        _view.SetExtendItemActive(_model.GachaResultExtendItems.Count > 0);
        _view.SetExtendItems(_model.GachaResultExtendItems);
        ShowPoints();
        _view.OnClickCancelButton.Subscribe(_ => OnClickCancelButton()).WhileEnabled(this);
        _view.OnClickRetryButton.Subscribe(_ => StartRetry().Forget()).WhileEnabled(this);
        _sharedSceneModel
            .BackKeyCommand.Where(_ => _model.State == StateEnum.ShowButtons)
            .Subscribe(_ => OnClickCancelButton())
            .WhileEnabled(this);
        _model.StateObservable.Where(static state => state == StateEnum.ShowButtons).Subscribe(_ => Show()).WhileEnabled(this);
    }

    void Show()
    {
        _view.SetVisible(true);
        _sharedSceneModel.SetCanUseBackKey(true);
    }

    /// <summary>An exchange for points can't be repeated, nor a draw that has reached its limit.</summary>
    bool CanRetry()
    {
        // The nested patterns demand the dialog data and both masters, so a draw that lacks any of
        // them can't be repeated.
        if (_model.GachaLotConfirmDialogData is not { GachaButtonMaster: { } button, GachaMaster: { } gacha })
            return false;
        var record = _gachaModel.GetGacha(gacha.Code);
        // A daily limit takes precedence, and the total limit is then not looked at. With a limit
        // of 3, a daily count of 2 still allows a retry and 3 does not. A missing record counts as
        // 0.
        if (button.DailyGachaCount >= 1)
            return (record?.DailyCount ?? 0) < button.DailyGachaCount;
        // A BuyLimit of 0 or less means that there is no limit.
        return button.BuyLimit <= 0 || (record?.Count ?? 0) < button.BuyLimit;
    }

    void ShowPoints()
    {
        var after = CeilingPoint();
        // Equal points count as no gain: the line is then hidden and its text left unset.
        var isGained = after > _model.BeforeCeilingPoint;
        _view.SetExpandPoint(isGained);
        if (isGained)
            _view.SetExpandPointText(_model.BeforeCeilingPoint, after);
    }

    void OnClickCancelButton()
    {
        if (_tutorialManager.IsRunning)
            _tutorialManager.TakeOver();
        else
            LoadScene(SceneCodes.Gacha, addHistory: false, drawTips: false, showOverlayLoading: true);
    }

    async Task StartRetry()
    {
        // Null from ConfirmAndDraw keeps the player on this screen, with the buttons as they were.
        if (
            _model.GachaLotConfirmDialogData is { GachaButtonMaster: { } button, GachaMaster: { } gacha }
            && await _drawPresenter.ConfirmAndDraw(gacha, button, CeilingPoint(), isRetry: true) is not null
        )
            LoadScene(SceneCodes.GachaResult, addHistory: false, drawTips: false, showOverlayLoading: true);
    }

    /// <summary>
    /// Gives 0 both for a gacha without a ceiling and when no record carries the ceiling's code.
    /// </summary>
    int CeilingPoint() =>
        _gachaSceneModel.GachaCeilingMaster is { } ceiling
            ? _model.GachaCeilingDTOs.FirstOrDefault(record => record.GachaCeilingCode == ceiling.Code)?.Point ?? 0
            : 0;
}

using Mirel.MVRP.Data;
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Lets the player drag and replace the seals on the home screen. The confirm button saves, and the back button asks.</summary>
public sealed class SealSettingPresenter : BasePresenter
{
    public const string PartName = "SealSetting";

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly SealSettingView _view = new();
    readonly SimpleMessageDialogData _saveQuestion = new()
    {
        TitleText = "確認",
        MessageText = "シールの飾りかたが変わっています。\n保存しますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "保存する",
        NoButtonLabel = "保存しない",
    };
    ViewComponent? _viewComponent;
    bool _isSaving;

    public SealSettingPresenter() => _view.Object.Add(this);

    public void Setup(ViewComponent viewComponent) => _viewComponent = viewComponent;

    protected override void OnEnabled()
    {
        _view.DecideObservable.Subscribe(_ => SaveSealSetting().Forget()).WhileEnabled(this);
        // While the panel for backgrounds opens, it handles the key.
        _sharedSceneModel
            .BackKeyCommand.Where(_ => !_homeModel.IsVisibleBGSetting)
            .Subscribe(_ => OnBackKey().Forget())
            .WhileEnabled(this);
        _view.BGSettingObservable.Subscribe(_ => OnClickBGSettingButton()).WhileEnabled(this);
        _view.SealResetObservable.Subscribe(_ => _homeModel.ClearSeal()).WhileEnabled(this);
        _view.PositionResetObservable.Subscribe(_ => _homeModel.ResetPosition()).WhileEnabled(this);
        _view.RandomObservable.Subscribe(OnToggleRandom).WhileEnabled(this);
        _homeModel.SetVisibleSealSetting(true);
        _view.SetIsRandomSeal(_homeModel.IsRandomSeal);
    }

    protected override void OnDisabled() => _homeModel.SetVisibleSealSetting(false);

    void OnToggleRandom(bool isOn)
    {
        _homeModel.SetIsRandomSeal(isOn);
        _view.SetIsRandomSeal(isOn);
    }

    void OnClickBGSettingButton()
    {
        _viewComponent?.HideComponent(PartName).Forget();
        _viewComponent?.ShowComponent(BackgroundSettingPresenter.PartName).Forget();
    }

    /// <summary>
    /// Never saves or discards without an answer, since the player may have removed all seals by mistake. Pressing the key again is no
    /// answer: it only closes the question.
    /// </summary>
    async Task OnBackKey()
    {
        if (_isSaving)
            return;
        if (!_homeModel.IsSealSettingChanged)
        {
            Leave();
            return;
        }
        var (dialog, answer) = await _dialogManager.ShowSimpleMessage(_saveQuestion);
        _dialogManager.Hide(dialog);
        if (answer.IsAdmit())
            await SaveSealSetting();
        else if (answer == ButtonMode.NO)
        {
            _homeModel.DropSealSetting();
            Leave();
        }
    }

    /// <summary>After a refusal, the panel stays open with all changes.</summary>
    public async Task SaveSealSetting()
    {
        if (_isSaving)
            return;
        _isSaving = true;
        try
        {
            await _homeModel.SaveSealSetting();
        }
        finally
        {
            _isSaving = false;
        }
        Leave();
    }

    void Leave()
    {
        _viewComponent?.HideComponent(PartName).Forget();
        _viewComponent?.ShowComponents().Forget();
    }
}

using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>While it is open, the seals on the home screen can be dragged and exchanged. Deciding saves what is seen.</summary>
public sealed class SealSettingPresenter : BasePresenter
{
    public const string PartName = "SealSetting";

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly SealSettingView _view = new();
    ViewComponent? _viewComponent;
    bool _isSaving;

    public SealSettingPresenter() => _view.Object.Add(this);

    public void Setup(ViewComponent viewComponent) => _viewComponent = viewComponent;

    protected override void OnEnabled()
    {
        _view.DecideObservable.Subscribe(_ => SaveSealSetting().Forget()).WhileEnabled(this);
        // Deciding is the panel's only way out. While the backgrounds come up, the key is theirs.
        _sharedSceneModel
            .BackKeyCommand.Where(_ => !_homeModel.IsVisibleBGSetting)
            .Subscribe(_ => SaveSealSetting().Forget())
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

    /// <summary>After a refusal the panel stays, with all that was tried out.</summary>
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
        _viewComponent?.HideComponent(PartName).Forget();
        _viewComponent?.ShowComponents().Forget();
    }
}

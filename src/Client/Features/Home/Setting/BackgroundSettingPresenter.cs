/*
 * Runs the panel for choosing a home background. Enabling it marks the panel as visible in the
 * model, builds the cells and connects the buttons. A tap on a background only reserves it in the
 * model's HomeSetting; the decide button saves it, while the cancel button or the back key drops
 * it. Both ways end in Leave, which returns to the seal settings.
 */
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Lets the player try backgrounds on the home screen itself, and saves the chosen one.</summary>
public sealed class BackgroundSettingPresenter : BasePresenter
{
    public const string PartName = "BackgroundSetting";

    [Inject]
    readonly HomeModel _model;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly BackgroundSettingView _view = new();
    ViewComponent? _viewComponent;
    bool _isSaving;

    public BackgroundSettingPresenter() => _view.Object.Add(this);

    public void Setup(ViewComponent viewComponent) => _viewComponent = viewComponent;

    protected override void OnEnabled()
    {
        // While this is set, the home screen's own back key handler does nothing, so the key
        // doesn't also ask whether to quit.
        _model.SetVisibleBGSetting(true);
        SetupScrollItems();
        _view.CancelButtonObservable.Merge(_sharedSceneModel.BackKeyCommand).Subscribe(_ => OnClickCancelButton()).WhileEnabled(this);
        _view.DecideButtonObservable.Subscribe(_ => SaveSetting().Forget()).WhileEnabled(this);
        _badgesSaveModel.ApplyHomeBackgroundInventoryCount(_model.HomeBackgrounds.Count);
    }

    protected override void OnDisabled() => _model.SetVisibleBGSetting(false);

    void SetupScrollItems()
    {
        // The cells' subscriptions end when the panel is disabled, so the cells are made anew each
        // time it is enabled.
        _view.CreateItems(item => item.ButtonObservable.Subscribe(OnSelectItem).WhileEnabled(this));
        _view.UpdateItemData(_model.HomeBackgrounds);
    }

    void OnSelectItem(HomeBackgroundDTO background)
    {
        // Goes to the badge data on the tap itself, so it stays there even if the player then
        // cancels.
        _badgesSaveModel.AddHomeBackgroundCode(background.HomeBackgroundCode);
        _model.HomeSetting.SetReservedHomeBackgroundCode(background.HomeBackgroundCode);
    }

    void OnClickCancelButton()
    {
        _model.HomeSetting.ResetHomeBackgroundCode();
        Leave();
    }

    /// <summary>After a refusal, the panel stays open, and the back button returns to the background that the server knows.</summary>
    public async Task SaveSetting()
    {
        // A second click during a save is dropped, so that two saves don't overlap.
        if (_isSaving)
            return;
        _isSaving = true;
        try
        {
            await _model.SaveBackground();
        }
        finally
        {
            // Also reset when the save throws, or the decide button would stay dead. The exception
            // then skips Leave.
            _isSaving = false;
        }
        Leave();
    }

    void Leave()
    {
        _viewComponent?.ShowComponent(SealSettingPresenter.PartName).Forget();
        _viewComponent?.HideComponent(PartName).Forget();
    }
}

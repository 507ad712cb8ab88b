using Mirel.Engine;
using Mirel.MVRP.Interface;
using Tarvo.Core;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Shared;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>
/// The result of a draw. It prepares the stages before the screen is shown and then lets the box fall. Without them the player sees the
/// result at once.
/// </summary>
public sealed class SceneInitializeInResult : BasePresenter, IViewComponentPrevShowTransition, IViewComponentAfterShowTransition
{
    [Inject]
    readonly GachaResultSceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly GachaResult_01OpenBoxPresenter _openBoxPresenter = new();
    readonly GachaResult_02DravelsPresenter _dravelsPresenter = new();
    readonly GachaResult_03GetItemPresenter _getItemPresenter = new();
    readonly CancellationTokenSource _resourceLoadCancellationTokenSource = new();
    AddressableLoader.IDisposableAsset<GachaVariantConfig>? _configAsset;
    GachaVariantConfig _gachaVariantConfig = GachaVariantConfig.Default;

    public SceneInitializeInResult() =>
        Ui.Layer(
                "GachaResult",
                _openBoxPresenter,
                _dravelsPresenter,
                _getItemPresenter,
                new GachaResultWaitClickPresenter(),
                new GachaResult_04ShowResultMainPresenter(),
                new GachaResult_06ButtonsPresenter()
            )
            .Add(this);

    public async Task PrevShowTransition()
    {
        _sharedSceneModel.HideHeader(canUseBackKey: false, includeProfile: true);
        await InitializeAsync();
    }

    public Task AfterShowTransition()
    {
        if (_sceneModel.State == StateEnum.Initializing)
            _sceneModel.SetState(StateEnum.OpenBox);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed()
    {
        _resourceLoadCancellationTokenSource.Cancel();
        _configAsset?.Dispose();
    }

    async Task InitializeAsync()
    {
        var name = _sceneModel.GachaLotConfirmDialogData?.GachaMaster?.EffectAssetName ?? GachaMaster.DefaultGachaAssetName;
        if (name != GachaMaster.DefaultGachaAssetName)
        {
            await LoadGachaVariantConfig(_sceneModel.DecisionSpecialBox ? name + GachaResult_01OpenBoxPresenter.Special : name);
            if (_configAsset is null)
            {
                _sceneModel.SetState(StateEnum.ShowAllItems);
                return;
            }
            _gachaVariantConfig = _configAsset.Value;
        }
        Object.Scene?.FindAny<GachaResultBGPresenter>()?.SetUpBG(_gachaVariantConfig.BGPrefab);
        await Task.WhenAll(SetUpOpenBox(), _getItemPresenter.Initialize(_gachaVariantConfig.UseCollaboCommonNewItemOverlay));
    }

    async Task LoadGachaVariantConfig(string path)
    {
        try
        {
            _configAsset = await AddressableLoader.Load<GachaVariantConfig>(path + ".asset", _resourceLoadCancellationTokenSource.Token);
        }
        catch (Exception error)
        {
            Log.Error($"The presentation {path} can't be loaded: {error.Message}");
        }
    }

    async Task SetUpOpenBox()
    {
        try
        {
            await _openBoxPresenter.InitializeAsync(_gachaVariantConfig.OpenBoxPrefab);
        }
        catch (Exception error)
        {
            Log.Error($"The box can't be shown: {error.Message}");
            _sceneModel.SetState(StateEnum.ShowAllItems);
        }
    }
}

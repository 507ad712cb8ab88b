/*
 * Assembles the stages of the result scene and starts them through the state of the scene model.
 * PrevShowTransition loads the gacha's own configuration, if it has one, and hands its templates
 * to the background, the box, the line-up and the item overlays. AfterShowTransition then sets
 * OpenBox. If the preparation throws, the state goes to ShowAllItems instead, and the box is left
 * out.
 */
using Mirel.MVRP.Interface;
using Tarvo.Core;
using Tarvo.Model;
using StateEnum = Tarvo.Model.GachaResultSceneModel.StateEnum;

namespace Tarvo.Presenter.Gacha;

/// <summary>
/// The screen of a draw. It prepares the stages before it is shown, then drops the box. If that fails, it shows the result at once.
/// </summary>
public sealed class SceneInitializeInResult : BasePresenter, IViewComponentPrevShowTransition, IViewComponentAfterShowTransition
{
    [Inject]
    readonly GachaResultSceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly GachaResult_01OpenBoxPresenter _openBoxPresenter = new();
    readonly GachaResult_02DravelsPresenter _dravelsPresenter = new();
    readonly GachaResult_02DravelsVariantPresenter _dravelsVariantPresenter = new();
    readonly GachaResult_03GetItemPresenter _getItemPresenter = new();
    readonly GachaResult_04ShowResultMainPresenter _resultGrid = new();
    readonly SceneObject _resultList = Ui.Layer(
        "ResultList",
        new GachaResult_04ShowResultPresenter(),
        new GachaResult_05ShowAllItemsPresenter()
    );

    public SceneInitializeInResult()
    {
        // Both forms of the result start hidden; InitializeAsync shows one of them when the
        // configuration is known.
        _resultList.Active = false;
        Ui.Layer(
                "GachaResult",
                _openBoxPresenter,
                _dravelsPresenter.Hidden(),
                _dravelsVariantPresenter.Hidden(),
                _getItemPresenter,
                new GachaResultWaitClickPresenter(),
                _resultGrid.Hidden(),
                _resultList,
                new GachaResult_06ButtonsPresenter()
            )
            .Add(this);
    }

    public async Task PrevShowTransition()
    {
        _sharedSceneModel.HideHeader(canUseBackKey: false, includeProfile: true);
        await InitializeAsync();
    }

    public Task AfterShowTransition()
    {
        // After a failed preparation the state is already ShowAllItems, and this check keeps
        // OpenBox from replacing it.
        if (_sceneModel.State == StateEnum.Initializing)
            _sceneModel.SetState(StateEnum.OpenBox);
        return Task.CompletedTask;
    }

    /// <summary>Shows the result even if a part of the presentation fails, since the draw is paid for.</summary>
    async Task InitializeAsync()
    {
        // These defaults stay in force if loading fails, and the grid is shown then. If a later
        // step fails, the loaded configuration still chooses between list and grid.
        var config = GachaVariantConfig.Default;
        // Without a master or an asset name the default name is used, for which no file is loaded.
        var name = _sceneModel.GachaLotConfirmDialogData?.GachaMaster?.EffectAssetName ?? GachaMaster.DefaultGachaAssetName;
        try
        {
            // A special box has a configuration of its own, found under the name with the Special
            // suffix.
            if (name != GachaMaster.DefaultGachaAssetName)
                config = await LoadGachaVariantConfig(
                    _sceneModel.DecisionSpecialBox ? name + GachaResult_01OpenBoxPresenter.Special : name
                );
            SetUpGachaResultBG(config.BGPrefab);
            SetUp02Dravels(config.DravelsPrefab);
            // Both are awaited before the scene is shown, since the item presenter needs its
            // overlay template by the time the state reaches GetItem.
            await Task.WhenAll(
                _openBoxPresenter.InitializeAsync(config.OpenBoxPrefab),
                _getItemPresenter.Initialize(config.UseCollaboCommonNewItemOverlay)
            );
        }
        catch (Exception error) when (!IsGone)
        {
            // This runs only while the presenter still exists; otherwise the exception goes on to
            // the caller and the state stays as it is.
            Log.Error($"The presentation {name} can't be shown: {error.Message}");
            _sceneModel.SetState(StateEnum.ShowAllItems);
        }
        (config.UseResultList ? _resultList : _resultGrid.Object).Active = true;
    }

    async Task<GachaVariantConfig> LoadGachaVariantConfig(string path)
    {
        // The handle is disposed when this method returns, so Read has to be done with the data by
        // then.
        using var file = await AddressableLoader.Load<RawAsset>(path + ".asset", Gone)
            ?? throw new InvalidOperationException($"{path} is missing.");
        return GachaVariantConfig.Read(file.Value);
    }

    void SetUpGachaResultBG(ObjectTemplate? bgPrefab) => Object.Scene?.FindAny<GachaResultBGPresenter>()?.SetUpBG(bgPrefab);

    void SetUp02Dravels(ObjectTemplate? dravelsPrefab)
    {
        (_dravelsPresenter.Object.Active, _dravelsVariantPresenter.Object.Active) = (dravelsPrefab is null, dravelsPrefab is not null);
        // The variant begins only through Initialize, after its stage is built. The usual line-up
        // begins in its own OnEnabled, so making it active is enough.
        if (dravelsPrefab is not null)
            _dravelsVariantPresenter.Initialize(dravelsPrefab);
    }
}

using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The base of the enhancement menus. A menu shows the selected unit's next step, asks before it spends something rare, takes the step on
/// this device, and plays its animation. It exists while its tab is selected.
/// </summary>
public abstract class GrowthMenuPresenter<TView> : UnitScreenPresenter
    where TView : GrowthMenuView, new()
{
    [Inject]
    protected readonly ItemModel _itemModel;

    [Inject]
    readonly UseItemCheckRarityDialogModel _useItemCheckRarityDialogModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    [Inject]
    readonly WhereToGet _whereToGet;

    protected readonly TView _view = new();

    /// <summary>The items that the displayed step would use up. The player is asked about the rare ones.</summary>
    protected IReadOnlyList<ItemMaster> _consumed = [];
    bool _isPossible;

    protected GrowthMenuPresenter() => _view.Object.Add(this);

    protected abstract SceneModel.ENHANCEMENT_KIND Kind { get; }
    protected virtual bool IsSpecial => false;
    protected virtual string Shortage => GrowthTexts.Shortage;

    /// <summary>Whether to ask about a rare currency as well as about rare materials.</summary>
    protected virtual bool ConfirmsCurrency => false;

    /// <returns>Whether there is a next step that the player can pay for.</returns>
    protected abstract bool Draw(UnitDTO unit);

    protected override void Initialize()
    {
        // While a step is being shown, its animation decides when the new state appears.
        Observable
            .Merge(
                SelectedUnits.AsUnitObservable(),
                _sceneModel.NowEnhancingObservable.Skip(1).AsUnitObservable(),
                _sceneModel.ReverseLookUpCloseCommand,
                _itemModel.ServerChangedObservable
            )
            .Where(_ => !_sceneModel.NowEnhancing)
            .Merge(_view.OnPlayUpdateObservable)
            .Subscribe(_ => Redraw())
            .AddTo(this);
        _view.ActionButtonObservable.Subscribe(_ => OnActionButton());
        // Not if the player is already on the way to another screen.
        if (_sceneModel.ShowReverseLookUpDialog && !_sceneManager.IsLoading)
            ReOpenWhereToGet().Forget();
        _sceneModel.ResetFirstSelectUnit();
        _sceneModel.ResetShowReverseLookUpDialog();
    }

    protected void Redraw()
    {
        if (_sceneModel.SelectedUnit is { } unit)
            _view.SetActionButton(_isPossible = Draw(unit));
    }

    /// <summary>Shows the costs of a step in the money row and in fixed slots.</summary>
    /// <param name="rows">Null if there is no next step.</param>
    /// <returns>Whether the player has everything, including materials without a slot.</returns>
    protected bool DrawCosts(IEnumerable<ItemAmountMaster>? rows, IReadOnlyList<MaterialSlotView> slots)
    {
        var costs = Cost.Of(rows, _itemModel);
        if (costs.Length == 0)
        {
            _view.SetMaxLevelRequiredMoney();
            return false;
        }
        var byCurrency = costs.ToLookup(static cost => cost.Item.ItemMaster.IsCurrency);
        _view.SetRequiredMoney(byCurrency[true].Cast<Cost?>().FirstOrDefault());
        MaterialSlotView.Show(slots, [.. ShownOf(byCurrency[false])], ShowWhereToGet);
        _consumed = [.. (ConfirmsCurrency ? costs : byCurrency[false]).Select(static cost => cost.Item.ItemMaster)];
        return costs.All(static cost => cost.IsOwned);
    }

    /// <summary>Returns the materials to show, as far as there are slots.</summary>
    protected virtual IEnumerable<Cost> ShownOf(IEnumerable<Cost> materials) => materials;

    // --- the step

    void OnActionButton()
    {
        if (_isPossible)
            Confirm();
        else
            Utility.ShowToast(Shortage, Object.Id);
    }

    protected virtual void Confirm()
    {
        _useItemCheckRarityDialogModel.SetMasterData(_consumed);
        ShowModelDialog(_useItemCheckRarityDialogModel, admitCallBack: () => Grow().Forget());
    }

    async Task Grow()
    {
        if (_sceneModel.NowEnhancing || IsGone)
            return;
        try
        {
            _sceneModel.CallEnhancement(Kind, 1, IsSpecial);
            await PlayGrowth();
        }
        finally
        {
            _sceneModel.EndEnhancement();
        }
    }

    /// <summary>Plays the animation of the step that was just taken.</summary>
    protected virtual Task PlayGrowth() => _view.PlayAnimation();

    // --- where to get a material

    protected void ShowWhereToGet(Cost cost)
    {
        Show().Forget();

        async Task Show()
        {
            if (await _whereToGet.Prepare(cost, Gone) is { } dialog)
                ShowModelDialog(dialog, callBack: _sceneModel.OnNextReverseLookUpDialog);
        }
    }

    /// <summary>Called when the player returns from a screen to which the dialog has led.</summary>
    async Task ReOpenWhereToGet()
    {
        await _reverseLookupDialogModel.ReOpen();
        if (!IsGone)
            ShowModelDialog(_reverseLookupDialogModel, callBack: _sceneModel.OnNextReverseLookUpDialog);
    }
}

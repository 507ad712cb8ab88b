/*
 * Keeps the name plate in step with the selected unit, and opens dialogs about it. Selection
 * changes go straight from SelectedUnits to the view. A tap on the favourite toggle goes to the
 * scene model, after which the plate is drawn again from the selected unit.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The selected unit's name plate, and the dialogs with more about the unit.</summary>
public sealed class DetailPresenter : UnitScreenPresenter
{
    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    readonly DetailView _view = new();

    public DetailPresenter() => _view.Object.Add(this);

    protected override void Initialize()
    {
        SelectedUnits.Subscribe(_view.SetContent).AddTo(this);
        // The toggle's own value is ignored. UpdateFavorite takes no argument, and the plate then
        // shows what the model holds.
        _view.FavoriteToggleObservable.Subscribe(_ => UpdateFavorite().Forget());
        _view.DetailButtonObservable.Subscribe(_ =>
        {
            // Set before the dialog opens, because the dialog reads its unit from this model.
            _detailDialogModel.Unit = _sceneModel.SelectedUnit;
            ShowModelDialog(_detailDialogModel);
        });
    }

    /// <summary>Shows the server's state afterwards, even if the call has failed.</summary>
    async Task UpdateFavorite()
    {
        try
        {
            await _sceneModel.UpdateFavorite();
        }
        finally
        {
            // The screen may have closed or the selection changed during the call, so both are
            // checked afresh. An exception still goes on to the caller after the plate is
            // restored.
            if (!IsGone && _sceneModel.SelectedUnit is { } unit)
                _view.SetContent(unit);
        }
    }

    /// <summary>
    /// The episodes come from the given unit, while the dialog's unit is the selected one if there
    /// is any.
    /// </summary>
    public void OnClickScenarioButton(UnitDTO unit) =>
        ShowDialog(
            new ScenarioListDialogData { Episodes = unit.EpisodeMasters, Unit = _sceneModel.SelectedUnit ?? unit },
            ObjectTemplate.Of<ScenarioDialogPresenter>()
        );

    public void DisplayEpisodeReadReward(IReadOnlyList<string> rewards) =>
        ShowDialog(new EpisodeReadRewardDialogData { Rewards = rewards }, ObjectTemplate.Of<EpisodeReadRewardDialogPresenter>());
}

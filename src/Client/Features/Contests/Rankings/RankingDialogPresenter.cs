/*
 * Shows a ranking and reloads it when one of its two tabs is switched on. Initialize displays what
 * the model already holds; a tab first records its kind, then loads through LoadTab and redraws
 * from the same model. The recorded kind decides whether a finished load may still be shown.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>Shows the ranking that its model has just loaded. Only the collector and power tabs call the server again.</summary>
public sealed class RankingDialogPresenter : RankingListDialogPresenter<RankingDialogView>
{
    [Inject]
    readonly ContentsRankingDialogModel _model;

    Kind _tab;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_tab = _model.Kind, _model.PrefixDialogTitle);
        _view.OnCollectionBookToggleObservable.Subscribe(isOn => OnCollectionBookToggle(isOn).Forget()).AddTo(this);
        _view.OnTotalPowerToggleObservable.Subscribe(isOn => OnTotalPowerToggle(isOn).Forget()).AddTo(this);
        ShowRanking(_tab);
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        _model.SetPrefixDialogTitle("");
        return button;
    }

    /// <summary>
    /// Switching tabs also reports the old one going off. Those events are ignored, so one switch
    /// starts one load.
    /// </summary>
    Task OnCollectionBookToggle(bool isOn) => isOn ? ShowTab(Kind.CollectionBook, _model.GetCollectionRankingDTOs) : Task.CompletedTask;

    Task OnTotalPowerToggle(bool isOn) => isOn ? ShowTab(Kind.TotalPower, _model.GetTotalPower) : Task.CompletedTask;

    /// <summary>Drops the result if the player has changed tabs meanwhile.</summary>
    async Task ShowTab(Kind kind, Func<Kind, Task> load)
    {
        // The tab is recorded while the argument is evaluated, so before the load begins. If the
        // player moves from collectors to power during the wait, the kinds differ when the
        // collectors' load ends and it isn't drawn. A failed load throws here, so nothing is drawn
        // either.
        await LoadTab(load(_tab = kind));
        if (!IsGone && _tab == kind)
            ShowRanking(kind);
    }

    /// <summary>
    /// Takes the kind as an argument but the rows from the model, so it must run only after the
    /// load for that kind.
    /// </summary>
    void ShowRanking(Kind kind)
    {
        _view.MyRanking.Initialize(_model.MyRankingDTO, kind, _model.ReferenceCode);
        CreateContentsRewardList(kind, _model.ReferenceCode, _model.RankingDTOs);
    }
}

/*
 * Shows a ranking from rows that the model holds when the dialog opens, and has it load others
 * when the collection or total power tab is turned on. ShowTab waits for that load before
 * ShowRanking redraws the player's own row and the list from the same model.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Presenter;

/// <summary>Shows the ranking that its model has just loaded. Only the tabs of collectors and power ask the server again.</summary>
public sealed class RankingDialogPresenter : BaseDialogPresenter<RankingDialogView>
{
    [Inject]
    readonly ContentsRankingDialogModel _model;

    [Inject]
    readonly RankingLookups _lookups;

    /// <summary>
    /// The kind last asked for, which during a load is ahead of the one on screen.
    /// </summary>
    Kind _tab;

    public RankingDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_tab = _model.Kind, _model.PrefixDialogTitle);
        _view
            .OnCollectionBookToggleObservable.Where(static isOn => isOn)
            .Subscribe(_ => ShowTab(Kind.CollectionBook, _model.GetCollectionRankingDTOs).Forget())
            .AddTo(this);
        _view
            .OnTotalPowerToggleObservable.Where(static isOn => isOn)
            .Subscribe(_ => ShowTab(Kind.TotalPower, _model.GetTotalPower).Forget())
            .AddTo(this);
        ShowRanking(_tab);
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // Cleared only after the answer, so that the next opening starts without this title
        // prefix.
        _model.SetPrefixDialogTitle("");
        return button;
    }

    /// <summary>An answer for a tab that the player has left meanwhile is dropped.</summary>
    async Task ShowTab(Kind kind, Func<Kind, Task> load)
    {
        // _tab changes before the load begins; set afterwards, it could not tell an outdated
        // answer from the current one.
        await load(_tab = kind);
        if (!IsGone && _tab == kind)
            ShowRanking(kind);
    }

    void ShowRanking(Kind kind)
    {
        _view.MyRanking.Initialize(_model.MyRankingDTO, kind, _model.ReferenceCode);
        _view.UpdateRanking(_model.RankingDTOs, kind, _lookups.MaxLevel(kind, _model.ReferenceCode));
    }
}

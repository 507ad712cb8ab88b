/*
 * Links three holders of state: the data the dialog was opened with, the injected model that keeps
 * the selected tab, and the view. A toggle sets the model's tab, and the model's notification
 * comes back here to select the tab in the view and replace its rows. The first tab takes the same
 * path once the opening animation has ended. Buff conditions are looked up through the model's
 * target unit, so the caller sets that unit before it opens the dialog.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.Presenter.Battle;

/// <summary>Explains all effects on a unit, and what would end them.</summary>
public sealed class PauseTabListDetailDialogPresenter : BaseDialogPresenter<PauseTabListDetailDialogView, PauseTabListDetailDialogData>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<PauseTabListDetailDialogPresenter>("PauseTabListDetailDialog");

    [Inject]
    readonly PauseTabListDetailDialogModel _model;

    public PauseTabListDetailDialogPresenter() => AnswerOn(_view.onClick_CloseButton.Merge(_view.onClick_CancelButton), ButtonMode.CLOSE);

    protected override void Initialize(PauseTabListDetailDialogData data)
    {
        _view.Initialize(data);
        _view.OnTabToggleChanged.Subscribe(OnChangedTabToggle).AddTo(this);
        // The first notification is dropped, so it fills no rows; ShowFirstTab asks for them after
        // the animation.
        _model.OnChangedSelectTab.Skip(1).Subscribe(OnChangedModelTabData).AddTo(this);
        ShowFirstTab().Forget();
    }

    /// <summary>Notifies in any case: the model outlives the dialog, and may still have this tab from the last time.</summary>
    async Task ShowFirstTab()
    {
        await _view.ShowAnimationAsync();
        if (_data.ShowTabs is [var first, ..])
            _model.ChangeTabForceNotify(first);
    }

    void OnChangedTabToggle(TAB tab) => _model.SelectTab = tab;

    void OnChangedModelTabData(TAB tab)
    {
        Log.Info(nameof(OnChangedModelTabData));
        // Comes before the rows, because the view picks the row template by its current tab.
        _view.SetSelectTab(tab);
        _view.UpdateItemData(UpdateDetailList(tab));
    }

    /// <summary>Returns the rows of a tab. A buff's row also shows what would end it.</summary>
    List<object> UpdateDetailList(TAB tab) =>
        [.. (_data.ListData.GetValueOrDefault(tab) ?? []).Select(entry => entry is BuffViewData buff ? RowOf(buff) : entry)];

    PauseTabListDetailData RowOf(BuffViewData buff)
    {
        var info = _model.TargetUnit?.GetBuffInfos.FirstOrDefault(info => info.BuffCode == buff.Code);
        // An ability can have several effects, so the one of the buff's kind is taken. If the
        // info, the ability or the effect is missing, the condition falls back to the kind with
        // value 0.
        var effect = _model
            .GetActiveAbilityEffectMasterDictionary()
            ?.GetValueOrDefault(info?.CasterAbilityCode ?? "")
            ?.FirstOrDefault(effect => effect.Kind == buff.Kind);
        var condition = (ActiveAbilityEffectMaster.KIND)(effect?.CancelConditionKind ?? 0);
        return new()
        {
            ViewData = buff,
            CancelConditionKind = condition,
            Remain = condition == ActiveAbilityEffectMaster.KIND.None ? 0 : info!.CancelRemainingValue,
        };
    }
}

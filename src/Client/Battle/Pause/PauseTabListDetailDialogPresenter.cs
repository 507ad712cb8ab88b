using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.Presenter.Battle;

/// <summary>Explains everything that works on a fighter, and what would end it.</summary>
public sealed class PauseTabListDetailDialogPresenter : BaseDialogPresenter<PauseTabListDetailDialogView, PauseTabListDetailDialogData>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<PauseTabListDetailDialogPresenter>("PauseTabListDetailDialog");

    [Inject]
    readonly PauseTabListDetailDialogModel _model;

    public PauseTabListDetailDialogPresenter() => AnswerOn(_view.onClick_CloseButton, ButtonMode.CLOSE);

    protected override void Initialize(PauseTabListDetailDialogData data)
    {
        if (data.ListData.TryGetValue(TAB.Buff, out var buffs))
            _view.Show([.. buffs.OfType<BuffViewData>().Select(RowOf)]);
    }

    PauseTabListDetailData RowOf(BuffViewData buff)
    {
        var info = _model.TargetUnit?.GetBuffInfos.FirstOrDefault(info => info.BuffCode == buff.Code);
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

using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.Presenter.Battle;

/// <summary>Explains everything that works on a fighter, and what would end it.</summary>
public sealed class PauseTabListDetailDialogPresenter : BaseDialogPresenter
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<PauseTabListDetailDialogPresenter>("PauseTabListDetailDialog");

    [Inject]
    readonly PauseTabListDetailDialogModel _model;

    readonly PauseTabListDetailDialogView _view;

    public PauseTabListDetailDialogPresenter()
        : this(new PauseTabListDetailDialogView()) { }

    PauseTabListDetailDialogPresenter(PauseTabListDetailDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.onClick_CloseButton, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is PauseTabListDetailDialogData { ListData: var lists } && lists.TryGetValue(TAB.Buff, out var buffs))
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

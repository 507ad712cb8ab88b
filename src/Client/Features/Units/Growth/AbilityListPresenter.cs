using Mirel.Engine;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Presenter;

/// <summary>The abilities that a menu raises. They scroll when they are many, and each leads to all its levels.</summary>
public sealed class AbilityListPresenter : BasePresenter
{
    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    readonly AbilityDetailPresenter _abilityDetailPresenter = new();
    IReadOnlyList<string>? _shownCodes;

    public AbilityListPresenter() =>
        Ui.Scroll(Ui.Column(_abilityDetailPresenter).Aligned(LayoutAlign.UpperCenter).Padded(0, 10)).Grow().FillAcross().With(this);

    /// <summary>The same abilities again keep their rows.</summary>
    public void Show(IReadOnlyList<string> codes)
    {
        if (_shownCodes?.SequenceEqual(codes) == true)
            return;
        _shownCodes = codes;
        _abilityDetailPresenter.Initialize(
            [.. _activeAbilityMasterModel.GetActiveAbilityMasters(codes).OfType<ActiveAbilityMaster>()],
            isDetail: true,
            groupCode => ShowModelDialog(_abilityDetailDialogModel.ForUnitAbility(groupCode))
        );
    }

    /// <summary>The cards are pressed on one after the other.</summary>
    public void PlayRenewed()
    {
        foreach (var (index, row) in _abilityDetailPresenter.AbilityInfoItemPresenters.Index())
            _ = row.PressOn(index * .1f);
    }
}

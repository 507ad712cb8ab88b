using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>The abilities that a menu raises. They scroll when they are many, and each leads to all its levels.</summary>
public sealed class AbilityListPresenter : BasePresenter
{
    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    readonly AbilityDetailPresenter _abilityDetailPresenter = new();
    readonly CustomScrollRect _scroll;
    IReadOnlyList<string>? _shownCodes;

    public AbilityListPresenter()
    {
        _scroll = Ui.Scroll(Ui.Column(_abilityDetailPresenter).Aligned(LayoutAlign.UpperCenter).Padded(0, 10));
        _scroll.Grow().FillAcross().With(this);
    }

    /// <summary>The same abilities again keep their rows; others are read from the top.</summary>
    /// <param name="openDialog">Takes the group of the ability whose levels are asked for.</param>
    public void Show(IReadOnlyList<string> codes, Action<string>? openDialog)
    {
        if (_shownCodes?.SequenceEqual(codes) == true)
            return;
        _shownCodes = codes;
        _abilityDetailPresenter.Initialize(
            [.. _activeAbilityMasterModel.GetActiveAbilityMasters(codes).OfType<ActiveAbilityMaster>()],
            isDetail: true,
            openDialog
        );
        Stage.Arrange(Object);
        _scroll.NormalizedPosition = _scroll.NormalizedPosition with { Y = 1 };
    }

    /// <summary>The cards are pressed on one after the other.</summary>
    public void PlayRenewed()
    {
        foreach (var (index, row) in _abilityDetailPresenter.AbilityInfoItemPresenters.Index())
            _ = row.PressOn(index * .1f);
    }
}

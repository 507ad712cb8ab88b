using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>The abilities that a menu raises. The list scrolls if it is long, and each ability opens an overview of its levels.</summary>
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

    /// <summary>Keeps the rows if the abilities are the same. Other abilities are shown from the top.</summary>
    /// <param name="openDialog">Called with the group of the ability whose levels the player wants to see.</param>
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

    /// <summary>Presses the cards on, one after the other.</summary>
    public void PlayRenewed()
    {
        foreach (var (index, row) in _abilityDetailPresenter.AbilityInfoItemPresenters.Index())
            _ = row.PressOn(index * .1f);
    }
}

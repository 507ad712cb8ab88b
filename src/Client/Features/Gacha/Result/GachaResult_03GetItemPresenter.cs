/*
 * Shows one overlay dialog after another for the picks of a draw once the scene model reaches
 * GetItem, then moves the model on to ShowResult. Initialize must have finished before that state
 * comes, since it chooses the template from which GreetAll builds each dialog. A skip narrows the
 * rest of the run to new picks.
 */
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>The third stage: presents every unit and seal. A player who skips still sees the new ones.</summary>
public sealed class GachaResult_03GetItemPresenter : BasePresenter
{
    [Inject]
    readonly GachaResultSceneModel _model;

    readonly NewItemOverlaySelector _newItemOverlaySelector = new();
    ObjectTemplate? _selectedNewItemOverlayPrefab;

    public GachaResult_03GetItemPresenter() => this.With(_newItemOverlaySelector);

    public async Task Initialize(bool useCollabo) =>
        _selectedNewItemOverlayPrefab = await _newItemOverlaySelector.GetNewItemDialogPrefab(useCollabo ? "collabo_common" : "");

    protected override void OnEnabled() =>
        _model
            .StateObservable.Where(static state => state == StateEnum.GetItem)
            .Subscribe(_ => ShowAnimations().Forget())
            .WhileEnabled(this);

    /// <summary>Always goes on to the result and its buttons, even if a presentation fails.</summary>
    async Task ShowAnimations()
    {
        try
        {
            await GreetAll();
        }
        finally
        {
            // The presenter may have gone while a dialog was open; the state is then left alone.
            if (!IsGone)
                _model.SetState(StateEnum.ShowResult);
        }
    }

    async Task GreetAll()
    {
        var skipped = _model.IsAllSkip;
        foreach (var pick in _model.GachaResultPicks.Select(static wrap => wrap.RewardItem))
        {
            // A pick with neither a unit nor a seal gets no dialog. After a skip, picks that
            // aren't new are passed over as well: of new, old, new, the first and third remain.
            if (pick.MainIcon is { UnitMaster: null, SealMaster: null } || (skipped && !pick.MainIcon.IsNew))
                continue;
            var (dialog, button) = await _dialogManager.Show(
                new NewItemOverlayData(pick, skippable: !pick.MainIcon.IsNew),
                _selectedNewItemOverlayPrefab!
            );
            // Once set, the skip holds for the rest of the loop.
            skipped |= button == ButtonMode.YES;
            _dialogManager.Hide(dialog);
        }
    }
}

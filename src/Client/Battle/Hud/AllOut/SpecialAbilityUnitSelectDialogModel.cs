using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>Counts the units that the player has selected for the redraw. The dialog sets the limit.</summary>
public sealed class SpecialAbilityUnitSelectDialogModel : DialogModel
{
    readonly ReactiveProperty<int> _selectCount = new(0);

    public override ObjectTemplate? DialogPrefab { get; set; } =
        ObjectTemplate.Of<Presenter.AllOutBattle.SpecialAbilityUnitSelectDialogPresenter>();

    public Observable<int> SelectCountObservable => _selectCount;
    public int GetSelectUnitCount => _selectCount.Value;

    public void ResetSelectUnit() => _selectCount.Value = 0;

    public void AddSelectUnit() => _selectCount.Value++;

    public void RemoveSelectUnit() => _selectCount.Value--;
}

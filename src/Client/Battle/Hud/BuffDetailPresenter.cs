using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Lists the buffs of a unit, and updates the list when they change.</summary>
public sealed class BuffDetailPresenter : BasePresenter
{
    readonly BuffDetailView _buffDetailView = new();

    public BuffDetailPresenter() => _buffDetailView.Object.Add(this);

    public void Initialize(BaseUnitModel baseUnitModel) =>
        baseUnitModel
            .OnUpdatedBuffInfosObservable.Skip(1)
            .OnMainThread()
            .Where(static isUpdated => isUpdated)
            .Subscribe(_ => _buffDetailView.UpdateBuffs(baseUnitModel.GetBuffInfos, baseUnitModel.GetBuffMasters))
            .AddTo(this);
}

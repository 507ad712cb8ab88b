/*
 * Lists a unit's buffs in a panel that grows with its content. UpdateBuffs rebuilds the list from
 * scratch: it returns the shown rows to the pool, then rents one for each buff whose master is
 * found. _cells holds the rows currently rented.
 */
using Tarvo.Data.Battle.EventInfo;

namespace Tarvo.View.Battle;

public sealed class BuffDetailView : BaseView
{
    readonly VerticalGroup _buffDetailCellParent = Ui.Column().Gap(12).Aligned(LayoutAlign.UpperLeft);
    readonly ObjectPool<BuffDetailCellView> _buffDetailCellPool;
    readonly List<BuffDetailCellView> _cells = [];

    public BuffDetailView()
    {
        _buffDetailCellPool = new(ObjectTemplate.Of<BuffDetailCellView>(), _buffDetailCellParent);
        this.Put(Ui.Panel("かかっている効果").Holding(_buffDetailCellParent).With(new FitToContent()));
    }

    /// <summary>Buffs that this client doesn't know get no row.</summary>
    public void UpdateBuffs(IReadOnlyList<BuffInfo> buffInfos, IReadOnlyList<BuffMaster?> buffMasters)
    {
        _cells.ForEach(_buffDetailCellPool.Return);
        _cells.Clear();
        foreach (var buff in buffInfos)
        {
            // The list of masters may contain null, hence the conditional access in the search.
            if (buffMasters.FirstOrDefault(master => master?.Code == buff.BuffCode) is not { } master)
                continue;
            var cell = _buffDetailCellPool.Rent();
            // A reused row may still stand at its old position. Moving it to the end keeps the
            // rows in the order of buffInfos.
            cell.Object.SetLast();
            cell.Initialize(master, buff.StackCount);
            _cells.Add(cell);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _buffDetailCellPool.Dispose();
    }
}

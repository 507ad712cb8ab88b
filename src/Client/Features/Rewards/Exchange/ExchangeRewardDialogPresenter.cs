/*
 * Shows a list of exchanges, either purchases with points or rewards that were converted.
 * Initialize passes the texts and one kind of row to the view, and GetRewardSummary first merges
 * converted rewards so that equal ones share a row. The summary is static and uses no state of the
 * dialog, so other code can call it too.
 */
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows what surplus rewards have become, or what was bought with points.</summary>
public sealed class ExchangeRewardDialogPresenter : BaseDialogPresenter<ExchangeRewardDialogView, ExchangeRewardDialogData>
{
    public ExchangeRewardDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(ExchangeRewardDialogData exchange)
    {
        _view.SetViewText(exchange.Title, exchange.SubTitle);
        // Purchases with points take precedence: if there are any, the converted rewards are not
        // listed.
        _view.SetRows(exchange.PointRewardItems.Count > 0 ? exchange.PointRewardItems : GetRewardSummary(exchange.ExchangeRewardItems));
    }

    /// <summary>
    /// Combines equal rewards in one row. Items and units show the amount that was granted, and stay separate if they have become something
    /// else. Seals show the number of exchanged copies.
    /// </summary>
    public static IReadOnlyList<RewardItem2DTO> GetRewardSummary(IEnumerable<RewardItem2DTO> rewards)
    {
        var rows = new List<RewardItem2DTO>();
        foreach (var reward in rewards)
        {
            var icon = reward.MainIcon;
            if (icon.ItemMaster is { } item)
                AddWhole(icon, rows.Find(row => (row.MainIcon.ItemMaster?.Code ?? "") == item.Code));
            else if (icon.UnitMaster is { } unit)
                AddWhole(icon, rows.Find(row => (row.MainIcon.UnitMaster?.Code ?? "") == unit.Code));
            else if (icon.SealMaster is { } seal)
                AddSeal(icon, rows.Find(row => (row.MainIcon.SealMaster?.Code ?? "") == seal.Code));
        }
        return rows;

        // Merges only if the first converted item has the same code. Amounts of 3 and 2 that
        // became 30 and 20 of one item give a row with 5 and 50. Both rewards need at least one
        // converted item once a row with the same code exists.
        void AddWhole(RewardItemPartDTO icon, RewardItem2DTO? row)
        {
            if (row?.MainIcon is { } known && known.ExchangeItems[0].ItemCode == icon.ExchangeItems[0].ItemCode)
            {
                known.Quantity += icon.Quantity;
                known.ExchangeItems[0].ItemAmount += icon.ExchangeItems[0].ItemAmount;
            }
            else
                rows.Add(new(icon.Copy(icon.Quantity)));
        }

        void AddSeal(RewardItemPartDTO icon, RewardItem2DTO? row)
        {
            if (row is null)
            {
                // The new row starts at 0 with an empty list, so that the steps below add the
                // first reward in the same way as later ones.
                rows.Add(row = new(icon.Copy(0)));
                row.MainIcon.ExchangeItems.Clear();
            }
            // Each entry stands for one exchanged copy. Entries of 10 A, 10 A and 5 B add 3 to the
            // quantity and leave 20 A and 5 B in the list.
            row.MainIcon.Quantity += icon.ExchangeItems.Count;
            var known = row.MainIcon.ExchangeItems;
            foreach (var exchanged in icon.ExchangeItems)
                if (known.Find(item => item.ItemCode == exchanged.ItemCode) is { } same)
                    same.ItemAmount += exchanged.ItemAmount;
                else
                    known.Add(exchanged.Copy());
        }
    }
}

/*
 * Fills a view with a card for each support kind: the total comes from the album's passive
 * statuses, the seals from the seal model, which is asked for five. Initialize empties the view
 * first, so it can run again without piling up cards.
 */
using Tarvo.Model;
using Tarvo.View.Shared.CollectionBonus;
using SupportBonus = Tarvo.Data.Enum.Scene.SealStatus.SupportBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>Shows the best supporting seals of each kind, and the total of the album.</summary>
public sealed class DialogSupportContentPresenter : BasePresenter
{
    const int SealCount = 5;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;
    readonly DialogSupportContentView _view = new();

    public DialogSupportContentPresenter() => _view.Object.Add(this);

    /// <summary>Called again when the album has been recalculated.</summary>
    public void Initialize()
    {
        _view.Clear();
        foreach (var kind in System.Enum.GetValues<SupportBonus>())
        {
            var seals = _sealModel.GetSupportBonusList(kind, SealCount);
            // A kind without a passive status shows a total of 0.
            var total = _collectionBookModel.Collection.PassiveStatuses.FirstOrDefault(status => status.KindEnum == kind)?.Value ?? 0;
            // AddGroup returns its icons in the order of the seals, so Zip pairs each icon with
            // its own seal.
            foreach (var (icon, seal) in _view.AddGroup(kind, total, seals).Zip(seals))
            {
                icon.Initialize();
                icon.SetData(seal, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
            }
        }
    }
}

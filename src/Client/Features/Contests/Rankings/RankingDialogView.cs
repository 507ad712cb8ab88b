/*
 * Sets up the title and the two tabs of a ranking dialog whose list comes from the base class.
 * Initialize chooses the wording by kind and selects the matching tab without raising an event.
 */
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A ranking. Those of collectors and of power share this dialog, with a tab for each.</summary>
public sealed class RankingDialogView : RankingListDialogView
{
    readonly CustomToggle _collectionBookToggle;
    readonly CustomToggle _totalPowerToggle;

    public RankingDialogView()
        : this(Ui.Tab("コレクター").Wide(340), Ui.Tab("総戦力").Wide(340)) { }

    /// <summary>
    /// Takes the toggles as parameters so that the base class and the fields share the same two
    /// objects.
    /// </summary>
    RankingDialogView(CustomToggle collectionBookToggle, CustomToggle totalPowerToggle)
        : base(new(new MyRankingView()), collectionBookToggle, totalPowerToggle) =>
        (_collectionBookToggle, _totalPowerToggle) = (collectionBookToggle, totalPowerToggle);

    public Observable<bool> OnCollectionBookToggleObservable => _collectionBookToggle.Changed;
    public Observable<bool> OnTotalPowerToggleObservable => _totalPowerToggle.Changed;

    public void Initialize(Kind kind, string prefixDialogTitle)
    {
        // Tournaments use the caption and the two mini game kinds their own label, where the
        // remaining kinds use the common word.
        var word = kind switch
        {
            Kind.Tournament => RankingTexts.CaptionOf(kind),
            Kind.MiniGameThree or Kind.MiniGameThreeDaily => kind.GetValue<string>("LABEL"),
            _ => RankingTexts.WordOf(kind),
        };
        _panel.Title = $"{prefixDialogTitle}{word}ランキング";
        // For other kinds the tabs are inactive, and the collector tab is merely the default. The
        // tab is selected without notice because the data is already loaded, and an event would
        // make RankingDialogPresenter load it again.
        SetActiveTabs(kind is Kind.CollectionBook or Kind.TotalPower);
        (kind == Kind.TotalPower ? _totalPowerToggle : _collectionBookToggle).SetWithoutNotify(true);
    }
}

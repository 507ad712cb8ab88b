/*
 * Shows the deck and its links as two pages behind tabs, above a row of buttons. The tabs call
 * Show, which makes one page active and the other inactive. The number of links comes from
 * DeckPreviewPresenter through SetLinkCount. Both ways end in ShowCount, which works out the badge
 * and the hint from the visible page and the stored number, so they can arrive in either order.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The edited deck, and its links on a second page.</summary>
public sealed class DeckPreviewView : BaseView
{
    public const float Width = 764;
    public const float Height = 904;

    readonly CustomToggle _deckToggle = Ui.Tab("デッキ");
    readonly CustomToggle _linkToggle = Ui.Tab("リンク");
    readonly Badge _linkCountText = Ui.Badge();
    readonly CustomButton _resetButton = Ui.Quiet("リセット", size: 28);
    readonly CustomButton _autoButton = Ui.Secondary("おまかせ", Sign.Wand, 28);
    readonly CustomButton _saveButton = Ui.Primary("保存", size: 40);
    readonly VerticalGroup _deckParent = Ui.Column().Gap(20).Aligned(LayoutAlign.UpperLeft).Named("Deck");
    readonly VerticalGroup _linkItems = Ui.Column().Named("Links");
    readonly SceneObject _linkParent;
    readonly Label _noLinkText = Ui.Text(
        Type.Body with
        {
            Align = TextAlign.Centered,
        },
        "同じテーマのシールをそろえると\nリンクの力が生まれます。"
    );

    /// <summary>
    /// Kept because the badge and the hint must also be worked out again when only the page
    /// changes.
    /// </summary>
    int _linkCount;

    public DeckPreviewView()
    {
        (_linkItems.Spacing, _linkItems.Align, _linkItems.Padding) = (20, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 16));
        _linkParent = Ui.Scroll(_linkItems);
        var tabs = Ui.Tabs(_deckToggle, _linkToggle);
        _linkToggle.Badged(_linkCountText);
        _linkParent.Place.Stretch(56, 160, 68, 130);
        _noLinkText.Place.Stretch(56, 160, 56, 130);
        // The save button is larger but centred on the same line as the other two: 776 + 100 / 2
        // and 786 + 80 / 2 both give 826. The gaps between the three are 28 units, as in 44 + 176
        // + 28 = 248.
        var panel = Ui.Panel(
            null,
            tabs.Spot(56, 36, Width - 112, 68),
            _deckParent.Spot(44, 130, InDeckListItemView.Width, 620),
            _linkParent,
            _noLinkText,
            _resetButton.Spot(44, 786, 176, 80),
            _autoButton.Spot(248, 786, 212, 80),
            _saveButton.Spot(488, 776, 236, 100)
        );
        panel.Place.Stretch();
        this.Put(panel).Sized(Width, Height);
        // Subscribed last, so that Show finds _linkParent and the rest of the layout in place,
        // even if a value arrives at once.
        _deckToggle.ValueObservable.Subscribe(OnChangeDeckPreviewToggle);
        _linkToggle.Changed.Subscribe(OnChangeLinkPreviewToggle);
    }

    public Observable<Unit> ResetButtonObservable => _resetButton.Clicked;
    public Observable<Unit> AutoButtonObservable => _autoButton.Clicked;
    public Observable<Unit> SaveButtonObservable => _saveButton.Clicked;

    void OnChangeDeckPreviewToggle(bool isOn)
    {
        // The tab that is switched off reports too; only the one switched on may choose the page.
        if (isOn)
            Show(isDeck: true);
    }

    void OnChangeLinkPreviewToggle(bool isOn)
    {
        if (isOn)
            Show(isDeck: false);
    }

    public void SetLinkCount(int count)
    {
        _linkCount = count;
        ShowCount();
    }

    void Show(bool isDeck)
    {
        (_deckParent.Object.Active, _linkParent.Active) = (isDeck, !isDeck);
        ShowCount();
    }

    /// <summary>Shows the number of links on their tab, as long as the links themselves aren't visible.</summary>
    void ShowCount()
    {
        var isDeck = _deckParent.Object.ActiveSelf;
        // With 2 links, the deck page shows "2" on the tab, and the link page shows no number.
        // With 0 links, the badge is empty on both, and the hint appears on the link page.
        _linkCountText.Text = isDeck && _linkCount > 0 ? $"{_linkCount}" : "";
        _noLinkText.Object.Active = !isDeck && _linkCount == 0;
    }

    /// <summary>
    /// The spread creates the items at once and only once; a lazy sequence would create new ones
    /// each time it was read.
    /// </summary>
    public IReadOnlyList<InDeckListItemPresenter> CreateListItems(int verticalCount) =>
        [
            .. Enumerable
                .Range(0, verticalCount)
                .Select(_ => vInstantiate(ObjectTemplate.Of<InDeckListItemPresenter>(), _deckParent).Get<InDeckListItemPresenter>()!),
        ];

    public IReadOnlyList<LinkEffectListItemPresenter> CreateLinkItems(int count)
    {
        // Goes through a copy, because detaching a child changes the collection.
        foreach (var old in _linkItems.Object.Children.ToArray())
        {
            // Detached first, so that the old item no longer takes up room in the column when the
            // new ones are added, whenever Destroy takes effect.
            old.SetParent(null);
            old.Destroy();
        }
        var template = ObjectTemplate.Of<LinkEffectListItemPresenter>();
        return [.. Enumerable.Range(0, count).Select(_ => vInstantiate(template, _linkItems).Get<LinkEffectListItemPresenter>()!)];
    }
}

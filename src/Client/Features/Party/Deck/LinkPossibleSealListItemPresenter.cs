/*
 * Creates a fixed set of icons once and refills them for whichever row the scrolling list assigns.
 * A row must hold at most HorizontalCount seals, as further ones would not be shown.
 */
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of seals that can take part in a link.</summary>
public sealed class LinkPossibleSealListItemPresenter : BasePresenter, IScrollItem
{
    readonly SealIconPresenter[] _sealIconPresenters =
    [
        .. Enumerable.Range(0, LinkPossibleSealListItemView.HorizontalCount).Select(static _ => new SealIconPresenter()),
    ];

    public LinkPossibleSealListItemPresenter() => new LinkPossibleSealListItemView(_sealIconPresenters).Object.Add(this);

    protected override void OnCreated()
    {
        foreach (var icon in _sealIconPresenters)
            icon.Initialize(isShowLinkEffectButton: false);
    }

    public void UpdateItem(object itemData, int index)
    {
        var seals = (IReadOnlyList<SealMaster>)itemData;
        for (var i = 0; i < _sealIconPresenters.Length; i++)
        {
            // The last row may be short: of 16 seals, the third row has 2, so five icons are
            // hidden. Setting both states matters, because a reused row may have hidden icons
            // before.
            _sealIconPresenters[i].Object.Active = i < seals.Count;
            if (i < seals.Count)
                _sealIconPresenters[i].SetData(seals[i], false);
        }
    }
}

using Mirel.Engine;
using Tarvo.Data.Master;
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of seals that can take part in a link.</summary>
public sealed class LinkPossibleSealListItemPresenter : BasePresenter, IScrollItem
{
    public const int HorizontalCount = 7;
    const float Gap = 18;

    readonly SealIconPresenter[] _sealIconPresenters =
    [
        .. Enumerable.Range(0, HorizontalCount).Select(static _ => new SealIconPresenter()),
    ];

    public LinkPossibleSealListItemPresenter()
    {
        Place.Sized((SealIconView.Size + Gap) * HorizontalCount - Gap, SealIconView.Size);
        foreach (var (index, icon) in _sealIconPresenters.Index())
            this.Put(icon.Spot(index * (SealIconView.Size + Gap), 0, SealIconView.Size, SealIconView.Size));
    }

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
            _sealIconPresenters[i].Object.Active = i < seals.Count;
            if (i < seals.Count)
                _sealIconPresenters[i].SetData(seals[i], false);
        }
    }
}

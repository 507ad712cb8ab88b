/*
 * Shows one result of a draw: a halo, a hero, a seal or item, badges above and small icons with
 * amounts below. The constructor lays out empty roots and hides halos and badges; the caller then
 * fills in only what applies. Hero and seal have their own roots and badges, so that StartBlink
 * can fade one pair out while the other comes in. The hero loads asynchronously, and the rest
 * works without it.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResultItemView : BaseView
{
    public enum Header
    {
        New = 0,
        LimitBreak = 1,
        ExBreak = 2,
        OverLimit = 3,
    }

    const float BlinkCycle = .5f;
    const float BlinkCycleWait = 1;
    const float SealSize = 210;
    const float ConvertedSize = 68;

    /// <summary>
    /// Indexed by the number of a Header, so both have to keep the same order.
    /// </summary>
    static readonly string[] _headers = ["NEW", "限界突破", "EX限界突破", "上限"];
    static readonly ObjectTemplate _sealIconPrefab = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemIconPresenter>();

    /// <summary>
    /// One for each value, in the order in which Enum.GetValues returns them; the index given to
    /// SetHalo counts in that order.
    /// </summary>
    readonly SceneObject[] _halos = [.. Enum.GetValues<Rarity>().Select(Halo)];
    readonly SceneObject _sdRoot = new("Unit");
    readonly SceneObject _sealRoot = new("Seal");
    readonly HorizontalGroup _convertedItemsRoot = new() { Spacing = 8, Align = LayoutAlign.MiddleCenter };
    readonly Badge _unitHeader = Ui.Badge();
    readonly Badge _sealHeader = Ui.Badge();
    readonly CanvasGroup _sealIconCanvasGroup = new();
    readonly CanvasGroup _sealHeaderCanvasGroup = new();
    readonly CanvasGroup _unitHeaderCanvasGroup = new();
    ChipController? _chipController;
    Sequence? _blinkSequence;

    public GachaResultItemView()
    {
        _sdRoot.Place.At(0, -104);
        _sdRoot.Place.LocalScale = new(1.5f, 1.5f, 1);
        _sealRoot.Add(_sealIconCanvasGroup);
        _sealRoot.Place.Sized(SealSize, SealSize).At(0, 20);
        _convertedItemsRoot.Place.At(0, -146).Sized(300, ConvertedSize);
        // Both badges share one spot. When both are in use, StartBlink has them take turns there.
        foreach (var header in (Badge[])[_unitHeader, _sealHeader])
            header.Place.At(0, 162);
        this.Put(_halos)
            .Put(
                _sdRoot,
                _sealRoot,
                _convertedItemsRoot,
                _unitHeader.With(_unitHeaderCanvasGroup).Hidden(),
                _sealHeader.With(_sealHeaderCanvasGroup).Hidden()
            )
            .Sized(320, 370);
    }

    static SceneObject Halo(Rarity rarity)
    {
        var halo = NewItemLooks.Rays(rarity.Hue(), 420).Hidden();
        halo.Place.At(0, 16);
        return halo.Object;
    }

    public void SetHalo(int index)
    {
        // An index outside the list is ignored, and no halo is lit.
        if (index >= 0 && index < _halos.Length)
            _halos[index].Active = true;
    }

    public void SetHeaderUnitImage(Header header) => Show(_unitHeader, header);

    public void SetHeaderSealImage(Header header) => Show(_sealHeader, header);

    static void Show(Badge badge, Header header)
    {
        badge.Text = _headers[(int)header];
        badge.Object.Active = true;
    }

    public async Task CreateUnitSD(string assetName)
    {
        // The view can be destroyed while the asset loads, so IsGone is checked after the await
        // and before anything is put below the root. Without an asset _chipController stays null,
        // which the blinking allows for.
        if (await LoadSpriteAnimationAsset(assetName, Gone) is not { } template || IsGone)
            return;
        var figure = vInstantiate(template, _sdRoot);
        _chipController = figure.Add(new ChipController());
        _chipController.Initialize();
    }

    public SealIconPresenter CreateSealIcon()
    {
        var icon = vInstantiate(_sealIconPrefab, _sealRoot);
        // The icon keeps its own layout and is scaled as a whole to 210, whereas item icons are
        // given their size directly.
        icon.Place.LocalScale = new(SealSize / SealIconView.Size, SealSize / SealIconView.Size, 1);
        return icon.Get<SealIconPresenter>()!;
    }

    /// <summary>For an item that came among heroes and seals.</summary>
    public ItemIconPresenter CreateMainItem()
    {
        // Lies in the same root as a seal, so StartBlink would fade it like one.
        var icon = vInstantiate(_itemIconPrefab, _sealRoot);
        icon.Place.Sized(SealSize, SealSize);
        return icon.Get<ItemIconPresenter>()!;
    }

    /// <summary>Small as it is, its amount stands beside it.</summary>
    public ItemIconPresenter CreateItemIcon(int amount)
    {
        // The group lines up its children in the order they are put, so the icon has to come
        // before its amount; another call continues the row. 1500 reads "×1,500" where the culture
        // groups digits with commas.
        var icon = vInstantiate(_itemIconPrefab, _convertedItemsRoot.Object);
        icon.Place.Sized(ConvertedSize, ConvertedSize);
        _convertedItemsRoot.Put(Ui.Text(Type.OnPicture, $"×{amount:N0}", TextAlign.MiddleLeft));
        return icon.Get<ItemIconPresenter>()!;
    }

    /// <summary>The hero and the seal that came along take turns.</summary>
    public void StartBlink()
    {
        // The hero is in view first. One round takes 3 seconds: a wait of 1, a fade of .5 to the
        // seal, a wait of 1 and a fade of .5 back. Joined fades run alongside the appended one.
        // The controller is read anew at each call, so a hero that finishes loading after the
        // start still joins in.
        _sealIconCanvasGroup.Alpha = _sealHeaderCanvasGroup.Alpha = 0;
        _blinkSequence = new Sequence()
            .Interval(BlinkCycleWait)
            .Call(() => _chipController?.StartFadeOut(BlinkCycle))
            .Append(_unitHeaderCanvasGroup.FadeTo(0, BlinkCycle))
            .Join(_sealIconCanvasGroup.FadeTo(1, BlinkCycle))
            .Join(_sealHeaderCanvasGroup.FadeTo(1, BlinkCycle))
            .Interval(BlinkCycleWait)
            .Call(() => _chipController?.StartFadeIn(BlinkCycle))
            .Append(_unitHeaderCanvasGroup.FadeTo(1, BlinkCycle))
            .Join(_sealIconCanvasGroup.FadeTo(0, BlinkCycle))
            .Join(_sealHeaderCanvasGroup.FadeTo(0, BlinkCycle))
            .Loops(-1)
            .With(Object);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The sequence repeats, so it has to be stopped with the view. It is null if StartBlink
        // was not called.
        _blinkSequence?.Kill();
    }
}

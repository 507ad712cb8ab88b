using Mirel.Engine;
using SkiaSharp;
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
    const float SealSize = 196;
    const float ConvertedSize = 44;

    static readonly string[] _headers = ["NEW", "限界突破", "EX限界突破", "上限"];
    static readonly ObjectTemplate _sealIconPrefab = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemIconPresenter>();

    readonly SceneObject[] _halos =
    [
        .. Enumerable.Range(1, 3).Select(NewItemLooks.LightOfUnit).Append([Palette.Gold, Palette.Coral]).Select(Halo),
    ];
    readonly SceneObject _sdRoot = new("Unit");
    readonly SceneObject _sealRoot = new("Seal");
    readonly HorizontalGroup _convertedItemsRoot = new() { Spacing = 8, Align = LayoutAlign.MiddleCenter };
    readonly Badge _unitHeader = Ui.Badge();
    readonly Badge _sealHeader = Ui.Badge();
    readonly CanvasGroup _sealIconCanvasGroup = new();
    readonly CanvasGroup _sealHeaderCanvasGroup = new();
    readonly CanvasGroup _unitHeaderCanvasGroup = new();
    readonly CanvasGroup _body = new CanvasGroup().Named("Body");
    ChipController? _chipController;
    Sequence? _blinkSequence;

    public GachaResultItemView()
    {
        _sdRoot.Place.At(0, -66);
        _sdRoot.Place.LocalScale = new(1.2f, 1.2f, 1);
        _sealRoot.Add(_sealIconCanvasGroup);
        _sealRoot.Place.Sized(SealSize, SealSize).At(0, 38);
        _convertedItemsRoot.Place.At(0, -164).Sized(300, ConvertedSize);
        foreach (var header in (Badge[])[_unitHeader, _sealHeader])
            header.Place.At(-96, 150);
        _body
            .Put(_halos)
            .Put(
                _sdRoot,
                _sealRoot,
                _convertedItemsRoot,
                _unitHeaderCanvasGroup.Put(_unitHeader.Hidden()),
                _sealHeaderCanvasGroup.Put(_sealHeader.Hidden())
            );
        this.Put(_body).Sized(320, 370);
    }

    public void Appear(float delay) => _body.Fall(delay);

    /// <summary>The hero's name and stars. They take turns with the seal's, like the marks.</summary>
    public void SetUnitCaption(string name, int stars) => _unitHeaderCanvasGroup.Put(Caption(name, Ui.Stars(stars, stars, 30)));

    public void SetSealCaption(string name, int rarity)
    {
        var word = Ui.Text(Type.OnPicture with { Color = ((Rarity)rarity).Hue().Light(.35f) }, $"{(Rarity)rarity}");
        _sealHeaderCanvasGroup.Put(Caption(name, word));
    }

    static VerticalGroup Caption(string name, Component rarity) =>
        Ui.Column(rarity.High(30), Ui.Text(Type.OnPicture, name).High(36).FillAcross())
            .Gap(0)
            .Sized(320, 66)
            .Placed(static p => p.At(0, -106));

    static SceneObject Halo(SKColor[] colors)
    {
        var halo = NewItemLooks.Rays(400, colors).Hidden();
        halo.Place.At(0, 36);
        return halo.Object;
    }

    public void SetHalo(int index)
    {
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
        if (await LoadSpriteAnimationAsset(assetName, Gone) is not { } template || IsGone)
            return;
        var figure = vInstantiate(template, _sdRoot);
        _chipController = figure.Add(new ChipController());
        _chipController.Initialize();
    }

    public SealIconPresenter CreateSealIcon()
    {
        var icon = vInstantiate(_sealIconPrefab, _sealRoot);
        icon.Place.LocalScale = new(SealSize / SealIconView.Size, SealSize / SealIconView.Size, 1);
        return icon.Get<SealIconPresenter>()!;
    }

    /// <summary>For an item that came among heroes and seals.</summary>
    public ItemIconPresenter CreateMainItem()
    {
        var icon = vInstantiate(_itemIconPrefab, _sealRoot);
        icon.Place.Sized(SealSize, SealSize);
        return icon.Get<ItemIconPresenter>()!;
    }

    /// <summary>Small as it is, its amount stands beside it.</summary>
    public ItemIconPresenter CreateItemIcon(int amount)
    {
        var icon = vInstantiate(_itemIconPrefab, _convertedItemsRoot.Object);
        icon.Place.Sized(ConvertedSize, ConvertedSize);
        _convertedItemsRoot.Put(Ui.Text(Type.OnPicture with { Size = 22 }, $"×{amount:N0}", TextAlign.MiddleLeft));
        return icon.Get<ItemIconPresenter>()!;
    }

    /// <summary>The hero and the seal that came along take turns.</summary>
    public void StartBlink()
    {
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
        _blinkSequence?.Kill();
    }
}

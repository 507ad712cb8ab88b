/*
 * Builds one result card and offers the presenter methods to fill it with a unit, a seal or an
 * item. Badge and caption of a kind share a canvas group, so fading that group changes both
 * together. The halos sit in a group of their own, which the grid may move to another parent; the
 * rest hangs under the body. The unit's figure arrives asynchronously, so the blinking has to cope
 * with its absence. Fill the card first, then start blinking if it has two sides.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;
using VisualRareType = Tarvo.Data.DTO.RewardItemForEffectWrap.VisualRareType;

namespace Tarvo.View.Gacha;

public sealed class GachaResultItemView : BaseView
{
    /// <summary>
    /// The values index the badge texts, so both lists must keep the same order.
    /// </summary>
    public enum Header
    {
        New = 0,
        LimitBreak = 1,
        ExBreak = 2,
        OverLimit = 3,
    }

    /// <summary>
    /// Length of a cross-fade. With two fades and two waits of 1 second, a full round takes 3
    /// seconds.
    /// </summary>
    const float BlinkCycle = .5f;
    const float BlinkCycleWait = 1;
    const float Width = 288;
    const float Height = 352;
    /// <summary>
    /// Height of the paper strip at the foot of the card. Foil rays and caption are both centred
    /// from it.
    /// </summary>
    const float CaptionHeight = 84;
    const float SealSize = 224;
    const float ConvertedSize = 56;

    static readonly string[] _headers = ["NEW", "限界突破", "EX限界突破", "上限"];
    static readonly ObjectTemplate _sealIconPrefab = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemIconPresenter>();

    /// <summary>
    /// The position in this list is the index given to SetHalo. All start hidden.
    /// </summary>
    readonly SceneObject[] _halos =
    [
        Glitter.Glow(440, 500, Rarity.R.Hue().Fade(.6f)).Hidden(),
        Halo(VisualRareType.Rare),
        Halo(VisualRareType.Rainbow).Turning(14),
        Halo(VisualRareType.God).Turning(-14),
    ];
    readonly Sticker _card = new Sticker((Rarity.R, "result card"), static (c, r) => DrawCard(c, r, Rarity.R)).Sized(Width, Height);
    readonly SceneObject _sdRoot = new("Unit");
    readonly SceneObject _sealRoot = new("Seal");
    readonly HorizontalGroup _convertedItemsRoot = new() { Spacing = -4, Align = LayoutAlign.MiddleRight };
    readonly Badge _unitHeader = Ui.Badge();
    readonly Badge _sealHeader = Ui.Badge();
    readonly CanvasGroup _sealIconCanvasGroup = new();
    readonly CanvasGroup _sealHeaderCanvasGroup = new();
    readonly CanvasGroup _unitHeaderCanvasGroup = new();
    readonly CanvasGroup _body = new CanvasGroup().Named("Body");
    /// <summary>
    /// Stays null until the figure has loaded, and for cards without a unit.
    /// </summary>
    ChipController? _chipController;
    /// <summary>
    /// Set by StartBlink, so it is null on cards that show a single side.
    /// </summary>
    Sequence? _blinkSequence;

    public GachaResultItemView()
    {
        _sdRoot.Place.At(0, -80);
        _sdRoot.Place.LocalScale = new(1.3f, 1.3f, 1);
        _sealRoot.Add(_sealIconCanvasGroup);
        _sealRoot.Place.Sized(SealSize, SealSize).At(0, 42);
        _convertedItemsRoot.Place.At(0, -62).Sized(Width - 16, ConvertedSize);
        foreach (var header in (Badge[])[_unitHeader, _sealHeader])
            header.Place.At(70, Height / 2 - 4);
        // The halos start as a child of this view, which makes the card complete even if no grid
        // moves them.
        Halos.Put(_halos);
        _body.Put(
            _card,
            _sdRoot,
            _sealRoot,
            _convertedItemsRoot,
            _unitHeaderCanvasGroup.Put(_unitHeader.Hidden()),
            _sealHeaderCanvasGroup.Put(_sealHeader.Hidden())
        );
        this.Put(Halos, _body).Sized(Width, Height);
    }

    /// <summary>Separate from the cell, so that the grid can put all halos behind all cells.</summary>
    public CanvasGroup Halos { get; } = new();

    public void Appear(float delay)
    {
        // The halos may hang under another parent, so they do not fall with the body and get their
        // own fade, starting .15 seconds after it.
        _body.Fall(delay);
        Halos.FadeTo(1, .3f).From(0).Delay(delay + .15f);
    }

    /// <summary>Gives the card the foil of a rarity. Precious ones glint.</summary>
    public void SetFoil(Rarity rarity)
    {
        _card.Show((rarity, "result card"), (c, r) => DrawCard(c, r, rarity));
        // The glints go into the body so that they move with the card. Each call for a precious
        // rarity adds another pair.
        if (rarity >= Rarity.SSR)
            _body.Put(
                Glitter.Glint(84).Placed(static p => p.At(-Width / 2 + 8, Height / 2 - 12)).Twinkling(1.4f),
                Glitter.Glint(64).Placed(static p => p.At(Width / 2 - 6, -10)).Twinkling(1.9f)
            );
    }

    /// <summary>Shows the unit's name and stars, which alternate with the seal's, like the badges.</summary>
    public void SetUnitCaption(string name, int stars) => _unitHeaderCanvasGroup.Put(Caption(name, Ui.Stars(stars, stars, 30)));

    /// <summary>
    /// The caption joins the group of the seal's badge, so StartBlink fades both without knowing
    /// about captions.
    /// </summary>
    public void SetSealCaption(string name, int rarity) =>
        _sealHeaderCanvasGroup.Put(
            Caption(name, Ui.Text(Type.Small with { Color = ((Rarity)rarity).Hue().Deep(.3f) }, $"{(Rarity)rarity}"))
        );

    /// <summary>
    /// Borrows the seal's group, which stays opaque here because an item card does not blink.
    /// </summary>
    public void SetItemCaption(string name) => _sealHeaderCanvasGroup.Put(Caption(name, Ui.Text(Type.Note, "アイテム")));

    /// <summary>
    /// Centres the text on the paper strip: (84 - 352) / 2 puts it 134 below the card's middle,
    /// which is 42 above the lower edge.
    /// </summary>
    static VerticalGroup Caption(string name, Component rarity) =>
        Ui.Column(rarity.High(30), Ui.Text(Type.Small, name).High(36).FillAcross())
            .Gap(0)
            .Sized(Width - 24, 66)
            .Placed(static p => p.At(0, (CaptionHeight - Height) / 2));

    static Sticker Halo(VisualRareType look) => NewItemLooks.Rays(640, GachaPackages.LightOf(look)).Hidden();

    static void DrawCard(SKCanvas c, SKRect r, Rarity rarity)
    {
        using var card = Shape.Round(r, 26);
        // The rays start from the middle of the area above the caption, 42 higher than the card's
        // own middle.
        var middle = new SKPoint(r.MidX, r.MidY - CaptionHeight / 2);
        c.Sticker(card, Ink.Across(r, rarity.Foil()), 6, 6);
        // The clip comes after the sticker, so it trims the rays and the paper strip to the
        // rounded corners without cutting the sticker itself.
        c.ClipPath(card, antialias: true);
        c.DrawPath(Shape.Star(middle.X, middle.Y, r.Height * 1.2f, points: 16, inner: .18f, soft: 0), Ink.Fill(SKColors.White.Fade(.3f)));
        c.DrawRect(new SKRect(r.Left, r.Bottom - CaptionHeight, r.Right, r.Bottom), Ink.Fill(Palette.Paper));
    }

    /// <summary>
    /// Lights a halo without turning off another, so a unit and its seal can light two. An index
    /// outside the list is ignored.
    /// </summary>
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

    /// <summary>
    /// Loads the figure and hangs it under the unit's root. The view may be destroyed during the
    /// wait, so IsGone is tested again before anything is created; a failed load that yields null
    /// leaves the card without a figure.
    /// </summary>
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
        // Scales the icon as a whole instead of resizing it, so its inner layout keeps its
        // proportions.
        icon.Place.LocalScale = new(SealSize / SealIconView.Size, SealSize / SealIconView.Size, 1);
        return icon.Get<SealIconPresenter>()!;
    }

    /// <summary>For an item among units and seals.</summary>
    public ItemIconPresenter CreateMainItem()
    {
        var icon = vInstantiate(_itemIconPrefab, _sealRoot);
        icon.Place.Sized(SealSize, SealSize);
        return icon.Get<ItemIconPresenter>()!;
    }

    /// <summary>The icon is small, so its amount is next to it.</summary>
    public ItemIconPresenter CreateItemIcon(int amount)
    {
        var icon = vInstantiate(_itemIconPrefab, _convertedItemsRoot.Object);
        icon.Place.Sized(ConvertedSize, ConvertedSize);
        // Added after the icon, so that the amount follows it in the row.
        _convertedItemsRoot.Put(Ui.Text(Type.Tag, $"×{amount:N0}").Sized(72, 32));
        return icon.Get<ItemIconPresenter>()!;
    }

    /// <summary>Alternates between the unit and the seal that came with it.</summary>
    public void StartBlink()
    {
        // The unit's side is visible first: it shows for 1 second, the sides cross-fade until 1.5,
        // the seal shows until 2.5, and the unit is back at 3. The figure is faded through its
        // controller, looked up at each turn, so one that loads late joins in at a later turn.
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
        // The sequence loops without end, so it has to be stopped explicitly.
        _blinkSequence?.Kill();
    }
}

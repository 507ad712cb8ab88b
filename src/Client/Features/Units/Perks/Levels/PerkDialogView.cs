/*
 * Lays out the perk dialog and gives its presenter the means to fill it. Initialize sets the
 * unit's name and picture, while the item, its quantity and the buttons are updated again with
 * previewed steps or server changes. The left column shows either the item row or a notice that
 * the level is at its maximum. Presses of the level-up button are reported through LevelUpTrigger,
 * because the presenter itself tells a tap from a hold and repeats the steps.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A unit's picture, its perk level and the item that raises it on the left; the perk of each level on the right.</summary>
public sealed class PerkDialogView : DialogView
{
    /// <summary>
    /// Sets the left column's width and, through it, the picture's size and the length of the rule
    /// in the card.
    /// </summary>
    const float LeftWidth = 600;
    /// <summary>
    /// Height of the perk list. The left column is made 16 lower, at 584.
    /// </summary>
    const float ListHeight = 600;

    [Inject]
    readonly TemplateColors _templateColors;

    /// <summary>
    /// Hidden until ShowPicture has set the image, so that no empty picture shows while it loads.
    /// </summary>
    readonly Image _unitImage = new Image { TakesHits = false }.Hidden();
    readonly Label _nameText = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly Label _nameVersionText = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Image _itemImage = new Image { TakesHits = false }.Sized(80, 80);
    readonly Label _itemNameText = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _quantityText = Ui.Text(Type.Number, align: TextAlign.MiddleLeft);
    readonly Label _limitLevelObject = Ui.Text(Type.Heading with { Color = Palette.GoldDeep }, "天啓Lvは最大です");
    readonly CustomButton _unitDetailButton = Ui.Quiet("くわしく", size: 26);
    readonly CustomButton _levelUpButton = Ui.Secondary("レベルアップ", size: 32);
    readonly CustomButton _resetButton = Ui.Secondary("リセット");
    readonly CustomButton _grantButton = Ui.Primary("付与する");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly ParticleSystem _levelUpParticle = PerkLooks.Sparks(14, new(500, 20), [Palette.Mint, Palette.Gold], speed: 220);
    /// <summary>
    /// Holds the item's picture, name and quantity and the level-up button, so that
    /// UpdateLevelMaxContents can hide them all at once.
    /// </summary>
    readonly HorizontalGroup _disableObjects;

    public PerkDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // The button stays silent because PlaySE plays a sound for each step, including the
        // repeated ones of a hold.
        _levelUpButton.SeTypeValue = CustomButton.SE_TYPE.NONE;
        // The presenter needs press, release, entering and leaving as separate events, which
        // Clicked doesn't tell apart.
        LevelUpTrigger = _levelUpButton.Object.Add(new CustomEventTrigger());
        _disableObjects = Ui.Row(
            _itemImage,
            Ui.Column(_itemNameText.FillAcross(), _quantityText.FillAcross()).Gap(0).Grow(),
            _levelUpButton.Sized(280, 84)
        );

        // An empty object that marks where the texts of EnhancedDiffPool play. It is put into the
        // picture after the window, so that they lie over the unit.
        var startRange = new SceneObject("Gains");
        startRange.Place.Sized(40, 10).At(80, -30).LocalScale = new(2, 2, 1);
        EnhancedDiffPool = new(startRange);
        var picture = new SceneObject("Picture").Put(
            Ui.Window(26, Ui.Backdrop(Land.Night), _unitImage.Placed(static p => p.Stretch())).Placed(static p => p.Stretch()),
            startRange
        );
        // 600 by 200, the same 3:1 shape in which PerkPickAnimView shows this picture at 1920 by
        // 640.
        picture.Place.Sized(LeftWidth, LeftWidth / 3);

        var unit = Ui.Column(
            picture,
            Ui.Row(Ui.Column(_nameVersionText.FillAcross(), _nameText.FillAcross()).Gap(0).Grow(), _unitDetailButton.Sized(180, 64))
                .FillAcross(),
            Ui.Card()
                .Holding(
                    Ui.Column(
                        LevelBar.FillAcross().Put(_levelUpParticle.Floating()),
                        Ui.Rule(LeftWidth - 56),
                        _disableObjects.FillAcross(),
                        _limitLevelObject.High(84)
                    )
                )
                .Grow()
        );
        Body(
            Ui.Dialog(
                "天啓",
                1600,
                Ui.Row(unit.Gap(20).Wide(LeftWidth).High(ListHeight - 16), PerkList).Gap(32),
                Ui.Buttons(_closeButton, _resetButton, _grantButton.Marked(Badge))
            )
        );
    }

    public PerkLevelBarView LevelBar { get; } = new();
    public ContentListViewPresenter PerkList { get; } = new(UnitPerkStatusCellView.Width + 16, ListHeight);
    public BadgePresenter Badge { get; } = new();
    public EnhancedDiffPool EnhancedDiffPool { get; }

    /// <summary>Reports presses of the level-up button even while it is disabled.</summary>
    public CustomEventTrigger LevelUpTrigger { get; }

    public Observable<Unit> UnitDetailButtonObservable => _unitDetailButton.Clicked;
    public Observable<Unit> GrantButtonObservable => _grantButton.Clicked;
    public Observable<Unit> GrantButtonNotInteractableObservable => _grantButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> ResetButtonObservable => _resetButton.Clicked;
    public Observable<Unit> ResetButtonNotInteractableObservable => _resetButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(UnitMaster unitMaster)
    {
        (_nameText.Text, _nameVersionText.Text) = (unitMaster.Name, unitMaster.NameVersion);
        // Not awaited, so the names appear at once and the picture follows when it has loaded.
        ShowPicture(unitMaster.SpecialCutinName).Forget();
    }

    async Task ShowPicture(string assetName)
    {
        await SetImage(_unitImage, assetName);
        // The dialog may have closed during the load, and its objects must not be touched after
        // that.
        if (!IsGone)
            _unitImage.Object.Active = true;
    }

    /// <summary>Shows the item that raises the level.</summary>
    public void SetItem(ItemMaster item)
    {
        _itemNameText.Text = item.Name;
        SetImage(_itemImage, item.AssetName).Forget();
    }

    public void UpdateLevelUpContents(int currencyQuantity, bool isLimitLevel)
    {
        // The presenter passes what is left after the previewed steps: 10 items with 3 steps
        // previewed show as 7, although nothing has been sent yet.
        _quantityText.Text = Utility.QuantityTextFormatter(currencyQuantity);
        _quantityText.Color = _templateColors.GetColor(currencyQuantity > 0 ? "True" : "Warning");
        // Needs both an item and room below the limit. With 5 items at the limit the button is
        // disabled though the quantity keeps its normal colour; with 0 items the colour warns as
        // well.
        SetLevelUpButtonInteractable(!isLimitLevel && currencyQuantity > 0);
    }

    /// <summary>
    /// Exactly one of the two is active, so the notice takes the place of the item row.
    /// </summary>
    public void UpdateLevelMaxContents(bool isLevelMax) =>
        (_disableObjects.Object.Active, _limitLevelObject.Object.Active) = (!isLevelMax, isLevelMax);

    public void SetLevelUpButtonInteractable(bool on) => _levelUpButton.Interactable = on;

    public void SetPerkGrantButtonInteractable(bool on) => _grantButton.Interactable = on;

    public void SetResetButtonInteractable(bool on) => _resetButton.Interactable = on;

    public void PlayParticle()
    {
        // Steps of a held button can follow within .08 seconds. Clearing first makes each one a
        // fresh burst instead of adding to particles still in flight.
        _levelUpParticle.Stop(clear: true);
        _levelUpParticle.Play();
    }

    /// <param name="isLevelUp">Whether the step has reached another level.</param>
    public void PlaySE(bool isLevelUp) => this.PlaySound(isLevelUp ? "levelup" : "star").Forget();

    public void PlayDiffSE() => this.PlaySound("reward").Forget();

    protected override void OnDestroyed()
    {
        // The view created the pool, so it also disposes of it, before the base class tears down
        // the rest.
        EnhancedDiffPool.Dispose();
        base.OnDestroyed();
    }
}

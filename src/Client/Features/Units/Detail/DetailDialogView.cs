/*
 * Builds the detail dialog and shows a unit's picture, names, stars, bond and perk level. The
 * stats and ability lists on the scrolling page are presenters that the owner fills through the
 * public properties. To replace a unit, the owner calls FadeOut, UpdateData, fills those lists,
 * sets ScrollPosition and calls FadeIn, in that order. FadeOut and FadeIn also lock and unlock the
 * toggle, so each FadeOut needs its FadeIn.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Everything about a unit: its picture and names on the left, its stats and abilities on a scrolling page.</summary>
public sealed class DetailDialogView : DialogView
{
    const float FadeTime = .12f;
    const float PictureWidth = 640;
    /// <summary>
    /// Also sets the scale of the picture, which is 468 × 3 = 1404 wide behind a window of 640, and
    /// is moved sideways by 468 × .68, about 318.
    /// </summary>
    const float PictureHeight = 468;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Image _unitImage = new() { TakesHits = false };
    readonly Label _nickNameText = Ui.Text(Type.Caption, align: TextAlign.MiddleLeft);
    readonly Label _nameText = Ui.Text(Type.GreatNumber, align: TextAlign.MiddleLeft);
    readonly Label _aboutText = Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopLeft });
    readonly Stars _starIcons = Ui.Stars(1, 1, 40);
    readonly Image _bondIconImage = new() { TakesHits = false };
    readonly Label _perkLevelText = Ui.Text(Type.Heading);
    readonly CustomToggle _maxToggle = Ui.Check("最大まで強化したとき");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    /// <summary>
    /// Starts invisible, so that the page isn't seen before its first fill.
    /// </summary>
    readonly CanvasGroup _contentsCanvasGroup = new() { Alpha = 0 };
    readonly CustomScrollRect _scroll;
    /// <summary>
    /// The perk level and perk list, which are hidden for a unit that the player needn't own.
    /// </summary>
    readonly SceneObject[] _dummyHideObj;
    /// <summary>
    /// Belongs to the latest picture load, and is renewed whenever another unit is shown.
    /// </summary>
    CancellationTokenSource? _pictureLoad;

    public DetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var perkLevel = Ui.Row(Ui.Text(Type.Caption, "天啓"), _perkLevelText).Gap(8);
        var perks = Section("天啓パッシブスキル", PerkPassives);
        _dummyHideObj = [perkLevel, perks];
        var page = Ui.Column(
            Status,
            Section("スキル", ActiveAbilities),
            Section("奥義", SpecialAbilities),
            Section("パッシブスキル", AttainmentPassives),
            Section("絆パッシブスキル", BondPassives),
            perks
        );
        _scroll = Ui.Scroll(page.Gap(28).Aligned(LayoutAlign.UpperCenter).Padded(new Padding(0, 0, 0, 16)).With(_contentsCanvasGroup));
        // The picture is a wide band. The window shows the part with the unit.
        _unitImage.Place.At(PictureHeight * .68f, 0).Sized(PictureHeight * 3, PictureHeight);
        var names = Ui.Column(
                Ui.Row(_nickNameText.Grow(), perkLevel).FillAcross(),
                Ui.Row(_nameText.Grow(), _starIcons, _bondIconImage.Wide(64).High(64)).FillAcross(),
                _aboutText.FillAcross()
            )
            .Gap(2);
        var left = Ui.Column(Ui.Window(26, Ui.Backdrop(Land.Meadow), _unitImage).High(PictureHeight).FillAcross(), names.FillAcross())
            .Gap(20)
            .Aligned(LayoutAlign.UpperCenter);
        var body = Ui.Row(left.Wide(PictureWidth).High(672), _scroll.Grow().High(672)).Gap(48).Padded(new Padding(0, 16, 0, 0));
        _maxToggle.Floating().Place.Pin(0, 0).At(64, 78);
        Body(Ui.Dialog("ユニット詳細", 1760, body.FillAcross(), Ui.Buttons(_closeButton), _maxToggle));

        // Puts a heading over one of the ability lists. The lists are created by property
        // initializers, which run before the constructor, so they exist by now.
        static VerticalGroup Section(string title, AbilityDetailPresenter list) =>
            Ui.Column(Ui.Text(Type.Heading, title), list).Gap(12).Aligned(LayoutAlign.UpperLeft).FillAcross();
    }

    public StatusDetailPresenter Status { get; } = new();
    public AbilityDetailPresenter ActiveAbilities { get; } = new();
    public AbilityDetailPresenter SpecialAbilities { get; } = new();
    public AbilityDetailPresenter AttainmentPassives { get; } = new();
    public AbilityDetailPresenter BondPassives { get; } = new();
    public AbilityDetailPresenter PerkPassives { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<bool> OnMaxToggleObservable => _maxToggle.ValueObservable;

    /// <summary>1 at the top of the page, 0 at its end. Setting it lays the page out first.</summary>
    public float ScrollPosition
    {
        get => _scroll.NormalizedPosition.Y;
        set
        {
            // The position is a fraction of the page's height. Lists filled just before haven't
            // been measured yet, so without this step the fraction would apply to the old height.
            Stage.Arrange(Object);
            _scroll.NormalizedPosition = _scroll.NormalizedPosition with { Y = value };
        }
    }

    /// <param name="isDummy">Whether the player needn't own the unit. Its fully enhanced state can be shown too.</param>
    public void Initialize(bool isDummy)
    {
        // The toggle and the perk parts are opposites: a unit shown with the toggle has no perks
        // on display, and one with perks has no toggle.
        _maxToggle.Object.Active = isDummy;
        foreach (var part in _dummyHideObj)
            part.Active = !isDummy;
    }

    public void UpdateData(UnitDTO unit)
    {
        SetName(unit);
        SetAttainment(unit);
        SetBondIcon(unit);
        SetPerkLevel(unit);
        // The new token lets the former unit's load be cancelled, so that a slow one doesn't land
        // over the newer picture. It is also tied to this view's end. The load isn't awaited, so
        // the page can fade in before the picture arrives.
        SetImage(_unitImage, unit.UnitMaster.SpecialCutinName, cancellation: Tasks.Renew(ref _pictureLoad, Gone).Token).Forget();
    }

    void SetName(UnitDTO unit) =>
        (_nickNameText.Text, _nameText.Text, _aboutText.Text) = (
            unit.UnitMaster.NameVersion,
            unit.UnitMaster.Name,
            unit.UnitMaster.Description
        );

    /// <summary>
    /// Both numbers are the same, so the stars are all filled: a count of 4 gives 4 of 4, with no
    /// empty ones.
    /// </summary>
    void SetAttainment(UnitDTO unit) => _starIcons.Count = _starIcons.Of = unit.AttainmentCount;

    /// <summary>
    /// Level 0 counts as a bond level and has an icon. A level below 0 hides the icon, and no
    /// sprite is looked up for it.
    /// </summary>
    void SetBondIcon(UnitDTO unit)
    {
        _bondIconImage.Object.Active = unit.BondLevel >= 0;
        if (unit.BondLevel >= 0)
            _bondIconImage.Sprite = _unitShareAssets.GetBondIconImage(unit.BondLevel);
    }

    void SetPerkLevel(UnitDTO unit) => _perkLevelText.Text = $"Lv.{unit.PerkLevel}";

    /// <summary>
    /// Locks the toggle before anything else, so that it can't be switched during the fade or the
    /// refill. On the first show the page is already invisible and there is nothing to wait for.
    /// </summary>
    public async Task FadeOut()
    {
        _maxToggle.Interactable = false;
        if (_contentsCanvasGroup.Alpha > 0)
            await _contentsCanvasGroup.FadeTo(0, FadeTime).Unscaled();
    }

    /// <summary>
    /// Unlocks the toggle after the fade has ended. If the steps between FadeOut and this call
    /// fail, the toggle stays locked.
    /// </summary>
    public async Task FadeIn()
    {
        await _contentsCanvasGroup.FadeTo(1, FadeTime).Unscaled();
        _maxToggle.Interactable = true;
    }
}

/*
 * Draws one place of a squad as either an empty slot or a unit with its figure, level, cost and
 * marks. SetUnit switches between the two and loads the figure in the background; a newer unit
 * cancels the older load, and LoadAsset drops a result that is out of date. PlayMotion waits for
 * loading, as the animation controller only exists once the figure does. Taps and drops leave as
 * streams for the presenter to act on, while the view moves the dragged figure itself.
 */
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>A place of a squad. The player can drag its figure to another place.</summary>
public sealed class UnitParentView : BaseView
{
    public const float Width = 180;
    public const float Height = 200;
    const float FootHeight = 48;
    const float FigureScale = .82f;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Card _card = new();
    readonly SceneObject _emptyObject = new("Empty");
    readonly SceneObject _infoObject = new("Info");
    readonly SceneObject _characterParent = new("Character");
    readonly Image _pedestalImage = new() { TakesHits = false };
    readonly Label _levelText = Ui.Text(Type.Small with { Size = 22 }, align: TextAlign.MiddleLeft);
    readonly Label _costText = Ui.Text(Type.Note with { Size = 20 }, align: TextAlign.MiddleRight);
    readonly Badge _leaderMark = Ui.Badge("リーダー");
    readonly Image _leaderBuffImage = new() { TakesHits = false };
    readonly Image _positionImage = new() { TakesHits = false };
    readonly PointerTrigger _pointerTrigger = new();
    readonly DropTrigger _dropTrigger = new();
    readonly Drag _drag = new();
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se, PlayOnEnabled = false };
    /// <summary>
    /// Belongs to the latest figure load. It is cancelled when the unit changes or the view is
    /// destroyed.
    /// </summary>
    CancellationTokenSource? _cancellationTokenSource;
    /// <summary>
    /// Null while the place has no figure, so motions are asked for with a null check.
    /// </summary>
    AnimController? _animController;
    ValueTween<System.Numerics.Vector3>? _appearAnimation;
    UnitDTO? _unit;
    bool _isLoading;

    public UnitParentView()
    {
        _pedestalImage.Place.Pin(.5f, 0).At(0, FootHeight - 17).Sized(120, 36);
        _characterParent.Place.Pin(.5f, 0).At(0, FootHeight).Sized(0, 0);
        _characterParent.Place.LocalScale = new(FigureScale);
        _leaderMark.Place.Pin(.5f, 1).At(0, 19).LocalScale = new(.84f);
        _leaderBuffImage.Place.Pin(1, 1).At(-8, -8).Sized(38, 38);
        _positionImage.Place.Pin(.5f, .5f).At(0, -38).Sized(112, 39);
        _emptyObject.Put(Ui.Glyph(Sign.Plus, 56, Palette.Haze).Placed(p => p.At(0, 24)), _positionImage);
        _emptyObject.Place.Stretch();
        _infoObject.Place.Stretch();
        _infoObject.Put(
            _pedestalImage,
            _characterParent,
            ElementIcon.Spot(6, 6, 44, 44),
            KindIcon.Spot(6, 52, 44, 44),
            _leaderBuffImage.Hidden(),
            _levelText.Spot(14, Height - 33, 80, 28),
            _costText.Spot(82, Height - 33, 84, 28)
        );
        this.With(_card).With(_pointerTrigger).With(_dropTrigger).With(_drag).With(_audioSource);
        this.Put(_emptyObject, _infoObject, _leaderMark).Sized(Width, Height);
        _infoObject.Active = _leaderMark.Object.Active = false;
        // StartDrag sets the scale back to 1, and this check keeps a pointer that enters again
        // during the drag from raising the place.
        _pointerTrigger.Entered.Subscribe(_ => Place.LocalScale = new(IsDragging ? 1 : Hover.Risen(this)));
        _pointerTrigger.Left.Subscribe(_ => Place.LocalScale = new(1));
        _drag.OnBeginDragCallback = _ => StartDrag();
        _drag.OnEndDragCallback = _ => IsDragging = false;
    }

    public ElementTypeIconView ElementIcon { get; } = new();
    public UnitKindIconView KindIcon { get; } = new();

    /// <summary>
    /// The presenter reads this on release to tell a drag from a tap, so it must still be true when
    /// the pointer-up event arrives.
    /// </summary>
    public bool IsDragging { get; private set; }

    public Observable<PointerEvent> OnBeginDragAsObservable => _drag.OnBeginDragAsObservable;
    public Observable<PointerEvent> OnDragAsObservable => _drag.OnDragAsObservable;
    public Observable<PointerEvent> OnEndDragAsObservable => _drag.OnEndDragAsObservable;

    /// <summary>Sent when a figure from another place is dropped here, but not for a list, which was only scrolled.</summary>
    public Observable<PointerEvent> OnDropAsObservable =>
        _dropTrigger.Dropped.Where(static e => e.Dragged?.Get<UnitParentView>() is not null);

    /// <summary>
    /// Only the figure follows the pointer; the card stays where it is.
    /// </summary>
    protected override void OnCreated() => _drag.SetMove(_characterParent.Place, isMove: true, isReset: true, isCenterFocus: false);

    /// <summary>Moves the dragged figure in front of all squads.</summary>
    void StartDrag()
    {
        (IsDragging, Place.LocalScale) = (true, new(1));
        // The place comes last among its siblings, then the whole party view among its own. The
        // first step alone wouldn't lift the figure over a party that is drawn later.
        Object.SetLast();
        Object.GetInParents<PartyView>()?.Object.SetLast();
    }

    public void SetPosition(PartyEnum.POSITION_INDEX position) =>
        _positionImage.Sprite = _unitShareAssets.GetSortPositionImage(UnitSelectionPresenter.GetPositionValue((int)position));

    // --- the unit

    public async Task SetUnit(UnitDTO? unit)
    {
        _isLoading = true;
        try
        {
            (_emptyObject.Active, _infoObject.Active) = (unit is null, unit is not null);
            // On an empty place, the badge only shows who would be the leader.
            _leaderMark.Hue = unit is null ? Palette.Haze : Palette.Coral;
            // Comes before the ID check, so that level and cost are renewed even if the unit is
            // the same and its figure stays.
            ShowFigures(unit);
            // Two empty states are equal here too, since both IDs are null.
            if (unit?.Id == _unit?.Id)
                return;
            _characterParent.DestroyAllChildren();
            _animController = null;
            var before = _unit;
            // Replaced before the load starts, because LoadAsset compares its result with this
            // field.
            _unit = unit;
            // Needed here although a new load renews the source, because an emptied place starts
            // no load and an old figure could still turn up.
            _cancellationTokenSource?.Cancel();
            // Units with the same code share their figure's asset, so it is kept for the load that
            // follows.
            if (before is not null && before.UnitCode != unit?.UnitCode)
                ReleaseSpriteAnimationAsset(before.UnitMaster.SDName);
            if (unit is null)
                return;
            // Without evolution data for the unit's count, the pedestal of grade 0 is used.
            _pedestalImage.Sprite = _unitShareAssets.GetPedestalImage(
                unit.EvolutionStatusMasterDic?.GetValueOrDefault(unit.EvolutionCount)?.Grade ?? 0
            );
            if (await LoadAsset(unit.UnitMaster.SDName, Tasks.Renew(ref _cancellationTokenSource, Gone).Token))
                Appear();
        }
        finally
        {
            // Runs on early returns and errors as well. Otherwise PlayMotion would go on waiting
            // until the view is gone.
            _isLoading = false;
        }
    }

    void ShowFigures(UnitDTO? unit)
    {
        if (unit is null)
            return;
        _levelText.Text = $"Lv.{unit.Level}";
        _costText.Text = $"コスト{unit.GetCost()}";
    }

    /// <returns>Whether the figure has been loaded and is still the one that is needed.</returns>
    async Task<bool> LoadAsset(string assetPath, CancellationToken token)
    {
        var template = await LoadSpriteAnimationAsset(assetPath, token);
        // The unit may have changed during the wait. If B replaces A while A's figure loads, the
        // token is cancelled and the name no longer matches, so A isn't shown.
        if (template is null || token.IsCancellationRequested || _unit?.UnitMaster.SDName != assetPath)
            return false;
        // Cleared right before the new figure is added, so that the parent holds one figure at a
        // time.
        SDDestroy();
        var figure = vInstantiate(template, _characterParent);
        (figure.Place.LocalPosition, _animController) = (default, new AnimController());
        figure.Add(_animController);
        _animController.Initialize();
        _animController.Play(SDMotionEnum.GetWaitName, loop: true);
        return true;
    }

    public void SDDestroy() => _characterParent.DestroyAllChildren();

    void Appear()
    {
        // The animation scales the parent and not the figure, so one that is still running also
        // serves a figure that has just been swapped in.
        if (_appearAnimation is { IsOver: false })
            return;
        var place = _characterParent.Place;
        // Grows from .82 * .7 = .574 to .82, with a slight overshoot from the easing.
        _appearAnimation = Tweens
            .To(() => place.LocalScale, v => place.LocalScale = v, new(FigureScale), .25f)
            .From(new(FigureScale * .7f))
            .Ease(Ease.OutBack)
            .With(this);
    }

    /// <param name="isWait">Whether it plays its idle motion. Otherwise, it cheers once.</param>
    public async Task PlayMotion(bool isWait)
    {
        await Wait.While(() => _isLoading, Gone);
        // The callback reads the controller only when the cheer ends, so a figure that came in
        // meanwhile goes idle, and an emptied place does nothing.
        if (isWait)
            _animController?.Play(SDMotionEnum.GetWaitName, loop: true);
        else
            _animController?.Play(SDMotionEnum.GetWinName, playEndCallback: () =>
                _animController?.Play(SDMotionEnum.GetWaitName, loop: true)
            );
    }

    public void PlaySE() => _audioSource.PlayOneShot(SystemSounds.Data.GetSeData(SystemSEData.Kind.SELECT_CHARA));

    // --- marks

    public void SetActiveSelectParticle(bool on) => _card.Chosen = on;

    public void SetActiveLeaderMark(bool on) => _leaderMark.Object.Active = on;

    /// <summary>Highlights units with a leader ability while the player chooses leaders.</summary>
    public void OnCurrentStatus(bool isLeaderAbility) => _card.Tint = isLeaderAbility ? Palette.Gold.Light(.6f) : null;

    public void SetLeaderBuffImage(bool active, string iconName)
    {
        _leaderBuffImage.Object.Active = active;
        // The name is used only for a visible icon; the presenter passes an empty one otherwise.
        if (active)
            SetImage(_leaderBuffImage, iconName).Forget();
    }

    protected override void OnDestroyed()
    {
        // Stops a running load, whose figure would have no place to go.
        _cancellationTokenSource?.Cancel();
        (_drag.OnBeginDragCallback, _drag.OnEndDragCallback) = (null, null);
        base.OnDestroyed();
    }
}

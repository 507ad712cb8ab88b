/*
 * Holds all looks, built once in the constructor, and shows one at a time. Each public Show method
 * picks a pair by rarity and leadership, fills in its names through the private Show, which clears
 * the look before it, and starts a timeline through Play. The presenter waits on OnEndTimeline
 * between these calls, and Skip shortens the wait. _targetPair and _targetDirector say what is on
 * stage, and Clear resets both.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The stage on which new seals and units appear, with one look for each rarity.</summary>
public sealed partial class NewItemOverlayView : BaseView
{
    const double SKIP_UR_DRAVEL_TIMELINE_POINT = NewItemLooks.BurstPoint;
    /// <summary>
    /// Skipping leaves the last 5 percent to play, .16 of 3.2 seconds, so the timeline still
    /// reaches its end and reports it.
    /// </summary>
    const float LastPart = .95f;
    /// <summary>
    /// The list of seal looks has one more entry, at index 4, which leaders of any rarity share.
    /// </summary>
    const int SealRarities = 4;
    const int UnitRarities = 3;

    readonly CustomButton _closeButton = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.SELECT);
    readonly CustomButton _skipButton = Ui.Quiet("スキップ", Sign.Next);
    readonly CustomButton _allSkipButton = Ui.Quiet("すべてスキップ", Sign.Next);
    readonly Label _tapText = Ui.Text(Type.OnPicture with { Size = 30 }, "クリックで次へ");
    readonly Image _night = new() { Color = Palette.Night.Deep(.5f), TakesHits = false };
    readonly SceneObject _looks = Ui.Layer("Looks");
    readonly IReadOnlyList<RarityPair> _sealRarityPairs;
    readonly IReadOnlyList<RarityPair> _unitRarityPairs;
    RarityPair? _targetPair;
    /// <summary>
    /// Set by Play and not by Show, so it is null while ShowUnit loads the figure. Skip does
    /// nothing during that time.
    /// </summary>
    TimelinePlayer? _targetDirector;

    public NewItemOverlayView(bool isCollabo = false)
    {
        Place.Stretch();
        _closeButton.Place.Stretch();
        // The button is as large as the screen and transparent, so it gets no feedback of its own.
        _closeButton.Feedback = null;
        // Leaders come last in both lists.
        _sealRarityPairs =
        [
            .. Enumerable.Range(0, SealRarities + 1).Select(i => NewItemLooks.Seal(i, isHead: i == SealRarities, isCollabo)),
        ];
        // Indexes 0 to 2 are one to three stars, and 3 to 5 are the same for leaders. PairOf
        // relies on this order.
        _unitRarityPairs =
        [
            .. Enumerable
                .Range(0, UnitRarities * 2)
                .Select(i => NewItemLooks.Unit(i % UnitRarities + 1, isHead: i >= UnitRarities, isCollabo)),
        ];
        foreach (var pair in _sealRarityPairs.Concat(_unitRarityPairs))
            _looks.Put(pair.Target);
        // The close button covers everything put before it. The skip buttons come after it, so
        // that they can still be clicked.
        this.Put(
            _night.Placed(static p => p.Stretch()),
            _looks,
            _closeButton,
            _tapText.Hidden().OnScreen(660, 996, 600, 48, LayoutAlign.LowerCenter),
            _skipButton.Hidden().OnScreen(1608, 32, 280, 80, LayoutAlign.UpperRight),
            _allSkipButton.Hidden().OnScreen(1224, 32, 360, 80, LayoutAlign.UpperRight)
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;
    public Observable<Unit> AllSkipButtonObservable => _allSkipButton.Clicked;

    /// <summary>Sent at the end of the current timeline.</summary>
    public Observable<Unit> OnEndTimeline => _targetDirector?.Stopped ?? Observable.Empty<Unit>();

    /// <summary>Jumps to the last part, which still plays.</summary>
    public void Skip()
    {
        if (_targetDirector is { } director)
            director.Elapsed = director.Duration * LastPart;
    }

    public void ShowNight(bool enable) => _night.Object.Active = enable;

    public void ShowAllSkipButton(bool enable) => _allSkipButton.Object.Active = enable;

    public void EnableSkipButton(bool enable) => _skipButton.Object.Active = enable;

    public void EnableCloseButton(bool enable) => _closeButton.Interactable = enable;

    public void AskForTap(bool isAsked) => _tapText.Object.Active = isAsked;

    public void Clear()
    {
        if (_targetPair is { } pair)
            pair.Target.Active = false;
        (_targetPair, _targetDirector) = (null, null);
    }

    // --- seals

    public void ShowSeal(SealMaster sealMaster, bool isNew)
    {
        var pair = SetSeal(sealMaster, sealMaster.Rarity);
        pair.NewMark.Active = isNew;
        Play(pair, AppearanceOf(sealMaster, pair));
    }

    /// <summary>The seal only announces its unit, so this hides the seal's own name.</summary>
    public void ShowSealOnlyUnit(SealMaster sealMaster, int unitRarity)
    {
        var pair = SetSeal(sealMaster, unitRarity);
        // Must follow SetSeal, which has just lit the look in the seal's own colours. The light
        // should announce the unit's rarity instead.
        NewItemLooks.Light(pair, NewItemLooks.LightOfUnit(unitRarity));
        foreach (var part in (SceneObject[])[pair.Rarity, pair.NameLabel, pair.Decoration, pair.NewMark])
            part.Active = false;
        Play(pair, pair.Playable2);
    }

    public void ShowSealTutorial(SealMaster sealMaster)
    {
        var pair = SetSeal(sealMaster, sealMaster.Rarity);
        Play(pair, AppearanceOf(sealMaster, pair));
        // The tutorial leaves out the forming star and begins at the burst, 1.168 seconds into the
        // 3.2. It has to come after Play, which starts from the beginning.
        if (sealMaster.Rarity == SealRarities - 1)
            pair.Director.Elapsed = (float)(pair.Director.Duration * SKIP_UR_DRAVEL_TIMELINE_POINT);
    }

    /// <summary>Leaders of all rarities share a look. The rarest ones still appear like other seals of their rarity.</summary>
    static Timeline? AppearanceOf(SealMaster seal, RarityPair pair) =>
        seal.IsHead && seal.Rarity == SealRarities - 1 ? pair.Playable1 : null;

    /// <summary>
    /// The given rarity chooses the look, and the seal's own rarity the colours and the word. They
    /// differ when the seal only announces a unit.
    /// </summary>
    RarityPair SetSeal(SealMaster seal, int rarity)
    {
        var pair = seal.IsHead ? _sealRarityPairs[^1] : _sealRarityPairs[Math.Clamp(rarity, 0, SealRarities - 1)];
        Show(pair, seal.Name, seal.SecondName);
        NewItemLooks.Light(pair, NewItemLooks.LightOfSeal(seal.Rarity));
        NewItemLooks.Name(pair.Rarity.Get<Sticker>()!, seal.Rarity);
        // Neither picture is awaited, so the animation starts at once and a picture may arrive
        // while it runs.
        SetImage(pair.SealImage, seal.FrontName).Forget();
        pair.SealGround.Show(seal.FrontBGName).Forget();
        return pair;
    }

    // --- units

    public void ShowPreUnit(UnitMaster unitMaster, bool isNew)
    {
        var pair = PairOf(unitMaster);
        Show(pair, unitMaster.Name, unitMaster.NameVersion);
        pair.NewMark.Active = isNew;
        Play(pair, pair.Playable1);
    }

    /// <summary>Completes when the figure is in its place. Without a figure, still shows the name.</summary>
    public async Task ShowUnit(UnitMaster unitMaster)
    {
        var pair = PairOf(unitMaster);
        Show(pair, unitMaster.Name, unitMaster.NameVersion);
        // The view can go away during the loading, so this checks again before it touches the
        // scene. Without a template the old children stay and the timeline plays all the same.
        if (await LoadSpriteAnimationAsset(unitMaster.SDName, Gone) is { } template && !IsGone)
        {
            pair.ItemParent.DestroyAllChildren();
            var figure = vInstantiate(template, pair.ItemParent);
            figure.GetInChildren<Character>()?.Play("win", loops: true);
        }
        Play(pair, pair.Playable2);
    }

    RarityPair PairOf(UnitMaster unit)
    {
        // Leaders with 1 to 3 stars give 3 to 5, and others give 0 to 2. The clamp keeps any other
        // rarity inside the list.
        var index = unit.Category == UnitEnum.CATEGORY.Head ? unit.Rarity + 2 : unit.Rarity - 1;
        return _unitRarityPairs[Math.Clamp(index, 0, _unitRarityPairs.Count - 1)];
    }

    void Show(RarityPair pair, string name, string secondName)
    {
        // Comes first because it hides the look before and forgets its director. When the same
        // look follows itself, it is switched off and on again.
        Clear();
        _targetPair = pair;
        pair.Target.Active = true;
        (pair.NameLabel.Text, pair.SecondNameLabel.Text) = (name, secondName);
        // An empty second name hides its label.
        pair.SecondNameLabel.Object.Active = secondName.Length > 0;
    }

    /// <param name="timeline">Null for the one that the look already has.</param>
    void Play(RarityPair pair, Timeline? timeline)
    {
        // Set before PlayFromStart, so that the chosen timeline is the one that starts.
        if (timeline is not null)
            pair.Director.Timeline = timeline;
        _targetDirector = pair.Director;
        pair.Director.PlayFromStart();
        this.PlaySound("seal").Forget();
    }
}

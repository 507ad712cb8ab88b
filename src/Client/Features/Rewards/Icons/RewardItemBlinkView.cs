/*
 * Builds a result cell from four places in two pairs, a large main pair and a small one at the
 * corner, with a ribbon and mission marks above. The presenter calls SetLabel, then SetSeal,
 * SetUnit or SetItem for each place it needs, and StartAnimation at the end. Each pair has its own
 * animator, but both use the same graph. A pair with an empty second place gets no graph and stays
 * still.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using DropKind = Tarvo.Data.DTO.RewardItem2DTO.DropKind;

namespace Tarvo.View.Shared;

/// <summary>
/// A reward with its ribbon, and a smaller second one at its corner. Each has two places, which alternate if the reward was converted.
/// </summary>
public sealed class RewardItemBlinkView : BaseView
{
    /// <summary>
    /// The values are indexes into _objectPairs, and SizeAt relies on the main places coming before
    /// the sub places. Keep the numbers and the order in step with both.
    /// </summary>
    public enum ObjectPairEnum
    {
        Main_0 = 0,
        Main_1 = 1,
        Sub_0 = 2,
        Sub_1 = 3,
    }

    public const float Width = 160;
    public const float Height = 184;

    const float MainSize = 132;
    const float SubSize = 76;
    const int MissionMarks = 3;
    /// <summary>
    /// Names both the state and its clip.
    /// </summary>
    const string Blink = "blink";

    static readonly ObjectTemplate _sealIconPrefab = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _unitIconPrefab = ObjectTemplate.Of<UnitIconPresenter>();
    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemIconPresenter>();

    /// <summary>
    /// A kind that is not listed here gets no ribbon.
    /// </summary>
    static readonly LabelData[] _dropLabelStrings =
    [
        new(DropKind.Drop, "ドロップ", Palette.Dusk),
        new(DropKind.FirstReward, "初クリア", Palette.CoralDeep),
        new(DropKind.ClearReward, "クリア", Palette.MintDeep),
        new(DropKind.MissionReward, "ミッション", Palette.GoldDeep),
        new(DropKind.Event, "イベント", Palette.Wine),
        new(DropKind.Bonus, "ボーナス", Palette.CoralDeep),
        new(DropKind.PerkExchangeReward, "天啓の余り", Palette.Dusk),
    ];

    /// <summary>
    /// Fades one place in while the other fades out, so that neither leaves a gap. The hidden one is inactive, so that a tap shows the
    /// details of the visible one.
    /// </summary>
    static readonly AnimatorGraph _blinking = new(
        new AnimatorLayer(
            AnimatorGraph.BaseLayer,
            new AnimatorState(
                Blink,
                new Clip(Blink, 2.4f, loops: true)
                    .Active("First", (0, true), (1.2f, false), (2.25f, true))
                    .Active("Second", (0, false), (1.05f, true))
                    .Alpha("First", (0, 1), (1.05f, 1), (1.2f, 0), (2.25f, 0), (2.4f, 1))
                    .Alpha("Second", (1.05f, 0), (1.2f, 1), (2.25f, 1), (2.4f, 0))
            )
        )
    );

    /// <summary>
    /// The order follows ObjectPairEnum. The names repeat because the clip addresses its targets as
    /// "First" and "Second", and each animator holds one such pair.
    /// </summary>
    readonly SceneObject[] _objectPairs = [PlaceNamed("First"), PlaceNamed("Second"), PlaceNamed("First"), PlaceNamed("Second")];
    readonly Animator _mainBlinkAnimator = new() { Unscaled = true };
    readonly Animator _subBlinkAnimator = new() { Unscaled = true };
    /// <summary>
    /// Starts with an empty drawing; SetLabel supplies the real one, since the colour depends on
    /// the kind.
    /// </summary>
    readonly Sticker _ribbonImage = new("ribbon", static (_, _) => { }, 10);
    readonly Label _ribbonText = Ui.Text(Type.Note with { Size = 20, Color = SkiaSharp.SKColors.White });
    /// <summary>
    /// Each mark is a separate single star, so that SetLabel can switch them one by one.
    /// </summary>
    readonly Stars[] _missionCompleteImages = [.. Enumerable.Range(0, MissionMarks).Select(static _ => Ui.Stars(1, 1, 24))];
    readonly HorizontalGroup _missionCompleteImageRoot = Ui.Row().Gap(0).Named("MissionMarks");

    public RewardItemBlinkView()
    {
        _ribbonText.Place.Stretch(10, 0, 10, 0);
        foreach (var mark in _missionCompleteImages)
            _missionCompleteImageRoot.Put(mark);
        // The main pair is centred: (160 - 132) / 2 = 14 on each side. The small pair starts at
        // 160 - 76 + 8 = 92 and ends at 168, so it sticks out 8 beyond the right edge.
        this.Put(
                _mainBlinkAnimator.Named("Main").Put(_objectPairs[0], _objectPairs[1]).Spot((Width - MainSize) / 2, 38, MainSize, MainSize),
                _subBlinkAnimator.Named("Sub").Put(_objectPairs[2], _objectPairs[3]).Spot(Width - SubSize + 8, 40, SubSize, SubSize),
                _ribbonImage.Put(_ribbonText).Hidden().Spot(16, 2, Width - 32, 30),
                _missionCompleteImageRoot.Hidden().Spot(16, 29, Width - 32, 24)
            )
            .Sized(Width, Height);
    }

    /// <summary>
    /// The CanvasGroup lets the clip fade the whole place, whatever icon is put in it later.
    /// </summary>
    static SceneObject PlaceNamed(string name) => new CanvasGroup().Named(name).Placed(static place => place.Stretch());

    /// <summary>
    /// Adds a new icon to the place and removes none, so a place should be filled only once. The
    /// same holds for units and items.
    /// </summary>
    public SealIconPresenter SetSeal(ObjectPairEnum place) =>
        vInstantiate(_sealIconPrefab, _objectPairs[(int)place]).Get<SealIconPresenter>()!.Sized(SizeAt(place), SizeAt(place));

    public UnitIconPresenter SetUnit(ObjectPairEnum place) =>
        vInstantiate(_unitIconPrefab, _objectPairs[(int)place]).Get<UnitIconPresenter>()!.ShownAt(SizeAt(place));

    public ItemIconPresenter SetItem(ObjectPairEnum place) =>
        vInstantiate(_itemIconPrefab, _objectPairs[(int)place]).Get<ItemIconPresenter>()!.Sized(SizeAt(place), SizeAt(place));

    /// <summary>
    /// Everything before Sub_0 is a main place and gets 132; the rest get 76.
    /// </summary>
    static float SizeAt(ObjectPairEnum place) => place < ObjectPairEnum.Sub_0 ? MainSize : SubSize;

    /// <param name="missionIndex">The index of the quest's mission. The first mission has one mark, the third has three.</param>
    public void SetLabel(DropKind dropKind, int missionIndex)
    {
        // Find returns null for an unlisted kind, which hides the ribbon and leaves its text and
        // drawing alone.
        var label = Array.Find(_dropLabelStrings, label => label.Kind == dropKind);
        _ribbonImage.Object.Active = label is not null;
        if (label is not null)
        {
            _ribbonText.Text = label.Ribbon;
            _ribbonImage.Show((label.Hue, "reward ribbon"), (c, r) => c.Sticker(Shape.Round(r, 12), Ink.Fill(label.Hue), 3, 2));
        }
        // The marks depend on this root, so their own states have no visible effect for other
        // kinds of reward.
        _missionCompleteImageRoot.Object.Active = dropKind == DropKind.MissionReward;
        // Index 0 lights the first mark only, 1 the first two, and 2 all three.
        foreach (var (index, mark) in _missionCompleteImages.Index())
            mark.Object.Active = missionIndex >= index;
    }

    /// <summary>The graph has only this state, so the animation also runs in a cell that was filled while it was hidden.</summary>
    public void StartAnimation()
    {
        // Children in the second place mean that the reward was converted. The first place then
        // shows until 1.05 seconds, gives way to the second by 1.2, and returns between 2.25 and
        // 2.4, where the loop starts again.
        if (_objectPairs[(int)ObjectPairEnum.Main_1].Children.Count > 0)
            _mainBlinkAnimator.Graph = _blinking;
        if (_objectPairs[(int)ObjectPairEnum.Sub_1].Children.Count > 0)
            _subBlinkAnimator.Graph = _blinking;
    }
}

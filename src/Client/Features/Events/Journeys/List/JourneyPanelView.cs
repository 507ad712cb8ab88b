/*
 * Builds the postcard and switches it between an offer, a party on its way and a welcome.
 * UpdateContent sets the texts, lets ShowStatus choose the look, and starts LoadAssets for the
 * pictures; ShowComplete changes the look alone when the timer ends. Loads may overlap, so they
 * share a token source, which lets an outdated one stop, and a set of picture names still to be
 * released.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Status = Tarvo.Data.Enum.JourneyEnum.STATUS;

namespace Tarvo.View;

/// <summary>A journey's postcard. It shows what the journey may bring, then the party and the time left, and finally the welcome.</summary>
public sealed class JourneyPanelView : BaseView
{
    /// <summary>
    /// The arrival passes into the waiting loop by itself; JourneyPanelPresenter starts either one
    /// by name.
    /// </summary>
    public const string WaitState = "wait",
        CompleteState = "complete";

    const float Width = 344;
    const float Height = 840;
    /// <summary>
    /// The border that the action button's sprite has around its face.
    /// </summary>
    const float Margin = JourneyShareAssets.ButtonMargin;
    /// <summary>
    /// Sets the number of faces in both groups and the number of unit pictures that LoadAssets
    /// requests.
    /// </summary>
    const int MAX_UNIT_COUNT = DefineValue.JOURNEY_MAX_ORGANIZE_UNIT;

    readonly CustomButton _questButton;
    readonly CustomButton _anyActionButton;
    readonly Image _actionImage = new();
    readonly Label _actionText = Ui.Text(Type.Title with { Size = 34 });
    readonly Image _panelImage = new() { TakesHits = false, Enabled = false };
    readonly Label _titleText = Ui.Text(Type.Heading with { Size = 34 });
    readonly Label _durationText = Ui.Text(Type.Number with { Size = 36 });
    readonly Image _statusImage = new() { TakesHits = false };
    readonly CanvasGroup _rareDropRoot = new();
    readonly JourneyUnitFaceView[] _bonusUnits = Faces(),
        _partyUnits = Faces();
    readonly SceneObject _offer;
    readonly SceneObject _party;
    /// <summary>
    /// Names this panel has requested and not yet released, including those of loads that were
    /// overtaken.
    /// </summary>
    HashSet<string> _heldPictures = [];
    CancellationTokenSource? _loading;

    public JourneyPanelView()
    {
        var card = new Sticker("journey-card", static (c, r) => c.Sticker(Shape.Round(r, 32), Ink.Down(r, Palette.Paper, Palette.Crease)))
        {
            TakesHits = true,
        };
        _questButton = Ui.Touchable(card, CustomButton.SE_TYPE.DECIDE);
        _anyActionButton = Ui.Touchable(_actionImage, CustomButton.SE_TYPE.DECIDE);
        // Wider than its window of 344 - 32 = 312, so only a part of the picture shows; the offset
        // of 60 chooses which.
        _panelImage.Place.Sized(590, 332).At(60, 0);
        // The bonus row is 312 wide. Four faces take 4 * 70 + 3 * 8 = 304, and a fifth would not
        // fit.
        _offer = Ui.Layer(
            "Offer",
            Ui.Row(Ui.Glyph(Sign.Clock, 32, Palette.Quiet), _durationText).Gap(10).Spot(16, 418, Width - 32, 50),
            Ui.Rule(Width - 56).Spot(28, 484, Width - 56, 3),
            Ui.Text(Type.Caption, "お宝").Spot(28, 560, 130, 40),
            _rareDropRoot.Spot(170, 520, 130, 130),
            Ui.Rule(Width - 56).Spot(28, 672, Width - 56, 3),
            Ui.Text(Type.Note, "得意なユニット").Spot(16, 688, Width - 32, 34),
            Ui.Row([.. _bonusUnits.Select(static face => face.Sized(70, 70).Object)]).Gap(8).Spot(16, 730, Width - 32, 80)
        );
        // Two faces of 104 with a gap of 12 fill the 220 of the grid's width, and two rows fill
        // its height. A fifth face would need a new layout.
        _party = Ui.Layer(
            "Party",
            Timer.Spot(40, 418, Width - 80, 60),
            Ui.Grid(2, 104, 104, 12, [.. _partyUnits.Select(static face => face.Object)]).Spot(62, 494, 220, 220)
        );
        CompletionAnimator = CreateCompletion();
        card.Put(
            Ui.Window(22, _panelImage).Spot(16, 16, Width - 32, 330),
            _statusImage.Spot((Width - 220) / 2, 22, 220, 64),
            _titleText.Spot(20, 362, Width - 40, 50),
            _offer,
            _party,
            CompletionAnimator.Spot(16, 430, Width - 32, 280)
        );
        // The action button's area grows by Margin on each side to hold the sprite's border. The
        // text is set in by the same amount, which centres it on the visible face of 288 by 84.
        this.Sized(Width, Height)
            .Put(
                card.Placed(static p => p.Stretch()),
                _actionImage
                    .Spot(28 - Margin, 732 - Margin, Width - 56 + 2 * Margin, 84 + 2 * Margin)
                    .Put(_actionText.Placed(static p => p.Stretch(Margin, Margin, Margin, Margin)))
            );
    }

    public JourneyCountDownTimerView Timer { get; } = new();
    public Animator CompletionAnimator { get; }
    public Observable<Unit> QuestButtonObservable => _questButton.Clicked;
    public Observable<Unit> AnyActionButtonObservable => _anyActionButton.Clicked;

    /// <param name="organizedUnitCodes">The units that are away.</param>
    public void UpdateContent(JourneyDTO journeyDTO, IReadOnlyList<string> organizedUnitCodes, bool isComplete)
    {
        _titleText.Text = journeyDTO.Master?.Title ?? "";
        // The master's time is in minutes; without a master the duration is zero.
        _durationText.Text = JourneyCountDownTimerView.Format(TimeSpan.FromMinutes(journeyDTO.Master?.Time ?? 0));
        // The journey's own status may still say that it is under way when its time is up, so
        // isComplete comes first.
        ShowStatus(isComplete ? Status.Complete : journeyDTO.Status);
        // Renewing the source gives this load its own token, which LoadAssets checks before it
        // touches the pictures.
        LoadAssets(journeyDTO, organizedUnitCodes, Tasks.Renew(ref _loading, Gone).Token).Forget();
    }

    public void ShowComplete() => ShowStatus(Status.Complete);

    public void SetButtonInteractable(bool interactable) => _anyActionButton.Interactable = interactable;

    public void ShowRareDrop(ItemMaster? item, int amount)
    {
        // Cleared before the null check, so that a reused panel does not keep the drop of its
        // previous journey.
        _rareDropRoot.Object.DestroyAllChildren();
        if (item is not null)
            ObjectTemplate
                .Of<JourneyDetailRewardIconPresenter>()
                .Copy<JourneyDetailRewardIconPresenter>(_rareDropRoot)
                .UpdateItem(new JourneyFind(item, amount, IsFeatured: true), 0);
    }

    void ShowStatus(Status status)
    {
        _statusImage.Sprite = JourneyShareAssets.GetStatusSprite((int)status);
        _statusImage.Enabled = _statusImage.Sprite is not null;
        // The whole card takes taps only while the journey is on offer. In the other states the
        // action button does.
        _offer.Active = _questButton.Enabled = status == Status.None;
        _party.Active = status == Status.OnJourney;
        CompletionAnimator.Object.Active = status == Status.Complete;
        _anyActionButton.Object.Active = status != Status.None;
        // None has no action button and no sprite for it, so the index below must not be reached.
        if (status == Status.None)
            return;
        // The button sprites begin one status later than the status sprites, hence the minus one.
        _actionImage.Sprite = JourneyShareAssets.GetStatusButtonSprite((int)status - 1);
        _actionText.Text = status == Status.Complete ? "迎える" : "ようすを見る";
    }

    /// <summary>Changes all pictures together, once they are loaded, and releases the old ones.</summary>
    async Task LoadAssets(JourneyDTO journey, IReadOnlyList<string> organizedUnitCodes, CancellationToken token)
    {
        var slots = Enumerable.Range(0, MAX_UNIT_COUNT);
        // One entry per slot, null where there is no unit, and the panel's picture last. The
        // sprites come back in this order, so a slot's index fits both arrays and [^1] is the
        // panel's picture.
        string?[] names =
        [
            .. journey.IsOnJourney
                ? slots.Select(slot => journey.JourneyUnits.ElementAtOrDefault(slot)?.UnitMaster?.IconName)
                : slots.Select(slot => journey.JourneyBonusUnits.ElementAtOrDefault(slot)?.UnitMaster?.FaceName),
            journey.Master?.PanelImageAssetName,
        ];
        // Noted before the wait, so that the names of an overtaken load are still known to the
        // next one, which can release them.
        _heldPictures.UnionWith(names.OfType<string>());
        // An empty name gives null without a load, which keeps the positions intact.
        var sprites = await Task.WhenAll(names.Select(async name => string.IsNullOrEmpty(name) ? null : await LoadTextureAsset(name)));
        // Nothing is released here; the newer load does that for the names it does not use itself.
        if (token.IsCancellationRequested)
            return;
        foreach (var slot in slots)
        {
            var bonus = journey.JourneyBonusUnits.ElementAtOrDefault(slot);
            // The group that is not in use gets null, so it does not hold on to pictures that are
            // released below.
            _partyUnits[slot].Show(journey.IsOnJourney ? sprites[slot] : null);
            _bonusUnits[slot]
                .Show(
                    journey.IsOnJourney ? null : sprites[slot],
                    bonus?.HasBonusUnit == true,
                    organizedUnitCodes.Contains(bonus?.UnitCode)
                );
        }

        (_panelImage.Sprite, _panelImage.Enabled) = (sprites[^1], sprites[^1] is not null);
        // Runs after the new sprites are in place, so no released picture is still on show. If A
        // and B are held and the new names are B and C, only A is released.
        foreach (var name in _heldPictures.Except(names))
            ReleaseAsset(name!);
        _heldPictures = [.. names.OfType<string>()];
    }

    static JourneyUnitFaceView[] Faces() => [.. Enumerable.Range(0, MAX_UNIT_COUNT).Select(static _ => new JourneyUnitFaceView())];

    static Animator CreateCompletion()
    {
        // Begins and ends at scale 1, so the loop repeats without a jump.
        var rest = new Clip(WaitState, 1.6f, loops: true).Scale("Welcome", (0, 1), (.8f, 1.05f), (1.6f, 1));
        // Grows from .2 past full size to 1.3, dips to .92 and ends at 1, where the waiting loop
        // begins.
        var arrive = new Clip(CompleteState, .7f).Scale("Welcome", (0, .2f), (.25f, 1.3f), (.45f, .92f), (.7f, 1));
        // Both clips find the layer by the name "Welcome", so it has to match.
        return new Animator(AnimatorGraph.Of(new(WaitState, rest), new(CompleteState, arrive, WaitState))).Put(
            Ui.Layer(
                "Welcome",
                Ui.Figure(Cast.Pukuri, 170).Placed(static p => p.At(0, -50)),
                Ui.Letters("おかえり！", 52, 5, Palette.CoralDeep).Placed(static p => p.At(0, -92))
            )
        );
    }
}

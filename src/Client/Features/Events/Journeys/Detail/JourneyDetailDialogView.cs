/*
 * Lays out the journey dialog and shows what its presenter passes in; it makes no decisions about
 * the party. The upper part stays, while the lower part is one of two layers, _overview and
 * _unitListObj, which ChangeEditMode swaps. Button presses leave as observables. The condition
 * text and its check marks are separate objects, and MarkMet lines them up from the text's layout,
 * so the text has to be set first.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Enum;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View;

/// <summary>The place, conditions and four slots at the top. Below, what the journey may bring, or the units to choose from.</summary>
public sealed class JourneyDetailDialogView : DialogView
{
    static readonly SKColor _conditionSuccessColor = Palette.MintDeep;
    static readonly SKColor _conditionFailedColor = Palette.Quiet;
    static readonly SKRect _conditionArea = SKRect.Create(24, 60, 730, 170);

    readonly Panel _panel = Ui.Panel("おつかい").Sized(1720, 950);
    readonly Image _detailBgImage = new() { TakesHits = false };
    readonly JourneyCountDownTimerView _timerText = new();
    /// <summary>
    /// Without wrapping, each condition fills one layout line, and MarkMet can use a condition's
    /// index as its line number.
    /// </summary>
    readonly Label _conditionText = Ui.Text(Type.Description with { Size = 28, LineSpacing = 24, Wrap = false });
    /// <summary>
    /// Conditions are grouped by kind, so one mark for each kind is enough.
    /// </summary>
    readonly Sticker[] _metMarks =
    [
        .. Enum.GetValues<JourneyEnum.KIND>().Select(static _ => Ui.Glyph(Sign.Check, 30, _conditionSuccessColor).Hidden()),
    ];
    readonly Image _greatSuccessabilityImage = new() { TakesHits = false };
    readonly JourneyProspectsPresenter _prospects = new();
    readonly CustomButton _autoFormationButton = Ui.Secondary("おまかせ", Sign.Wand);
    readonly CustomButton _partyResetButton = Ui.Quiet("リセット");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _journeyStartButton = Ui.Primary("出発", Sign.Flag, 52);
    readonly CustomButton _unitRemoveButton = Ui.Quiet("外す", size: 26);
    readonly CustomButton _editConfirmButton = Ui.Primary("決定", size: 46);
    readonly SceneObject _overview;
    readonly SceneObject _unitListObj;

    public JourneyDetailDialogView()
    {
        _overview = Ui.Layer(
            "Overview",
            _prospects.Spot(56, 548, 1608, 204),
            _closeButton.Spot(56, 800, 320, 96),
            _journeyStartButton.Spot(1184, 784, 480, 120)
        );
        _unitListObj = CreateUnitList();
        _detailBgImage.Place.Sized(782, 440).At(80, 0);
        // The slot row is 744 wide: four slots of 168 and three gaps of 24. The parts at the upper
        // right end at 1664, which leaves 56 to the panel's edge, as on the left.
        Body(
            _panel.Put(
                Ui.Window(26, _detailBgImage).Spot(56, 76, 560, 440),
                _timerText.Spot(76, 436, 264, 60),
                Ui.Card(
                        Ui.Text(Type.Caption, "大成功の条件", TextAlign.MiddleLeft).Spot(28, 12, 400, 40),
                        _conditionText.Spot(_conditionArea.Left, _conditionArea.Top, _conditionArea.Width, _conditionArea.Height),
                        Ui.Layer("Met", [.. _metMarks.Select(static mark => mark.Object)]),
                        Ui.Text(Type.Caption, "大成功の見込み").Spot(752, 12, 240, 40),
                        _greatSuccessabilityImage.Spot(752, 60, 240, 150)
                    )
                    .Spot(648, 76, 1016, 228),
                Ui.Row([.. Slots.Select(static slot => slot.Object)]).Gap(24).Spot(648, 336, 744, 180),
                _autoFormationButton.Spot(1424, 338, 240, 78),
                _partyResetButton.Spot(1424, 438, 240, 78),
                _overview,
                _unitListObj
            )
        );
    }

    /// <summary>
    /// Created by the initialiser, which runs before the constructor's body, so the slots already
    /// exist when the row is laid out there.
    /// </summary>
    public IReadOnlyList<JourneyUnitIconPresenter> Slots { get; } =
    [.. Enumerable.Range(0, DefineValue.JOURNEY_MAX_ORGANIZE_UNIT).Select(static index => new JourneyUnitIconPresenter(index))];

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> StartButtonObservable => _journeyStartButton.Clicked;
    public Observable<Unit> UnitRemoveButtonObservable => _unitRemoveButton.Clicked;
    public Observable<Unit> EditConfirmButtonObservable => _editConfirmButton.Clicked;
    public Observable<Unit> AutoFormationButtonObservable => _autoFormationButton.Clicked;
    public Observable<bool> PartyResetButtonObservable => _partyResetButton.OnClickAsObservableWithDisableFlag();

    public void Initialize(JourneyDTO journey)
    {
        // The prospects are set even without a master; the rest, such as the title, then keeps its
        // default.
        _prospects.Initialize(journey);
        if (journey.Master is not { } master)
            return;
        _panel.Title = master.Title;
        _timerText.Initialize(master.Time, default, JourneyEnum.STATUS.None, isCompleted: false);
        if (master.DetailBgAssetName.Length > 0)
            SetImage(_detailBgImage, master.DetailBgAssetName).Forget();
    }

    /// <summary>
    /// Writes one coloured line for each condition, then places the marks and the meter. The
    /// conditions are gone through twice, so they must be a collection, not a one-time sequence.
    /// </summary>
    public void UpdateGreatSuccessability(JourneyEnum.GREAT_SUCCESSABILITY level, IEnumerable<(string Text, bool IsMet)> conditions)
    {
        // The cast gives the colour as AARRGGBB. The mask drops the alpha, and X6 keeps leading
        // zeros: FF0A8060 becomes 0A8060.
        _conditionText.Text = string.Concat(
            conditions.Select(static line =>
                $"<color=#{(uint)(line.IsMet ? _conditionSuccessColor : _conditionFailedColor) & 0xFFFFFF:X6}>・{line.Text}</color>\n"
            )
        );
        MarkMet([.. conditions.Select(static line => line.IsMet)]);
        var (before, meter) = (_greatSuccessabilityImage.Sprite, JourneyShareAssets.GetGreatSuccessabilityStatusSprite((int)level));
        (_greatSuccessabilityImage.Sprite, _greatSuccessabilityImage.Enabled) = (meter, meter is not null);
        // The meter pops only when it changes from an earlier one, so the first appears quietly.
        // For this, before is read ahead of the assignment.
        if (before is not null && before != meter)
            _greatSuccessabilityImage.Pop();
    }

    /// <summary>Puts a check mark after each condition that is met, for players who can't tell the colours apart.</summary>
    void MarkMet(bool[] lines)
    {
        foreach (var (index, mark) in _metMarks.Index())
        {
            // There can be more marks than lines: with 2 lines, the marks from index 2 on are
            // hidden and no layout line is read for them.
            mark.Object.Active = index < lines.Length && lines[index];
            if (!mark.Object.Active)
                continue;
            var line = _conditionText.Layout.Lines[index];
            mark.Spot(_conditionArea.Left + line.Width + 10, _conditionArea.Top + line.Top + line.Height / 2 - 15, 30, 30);
        }
    }

    /// <summary>While a slot is selected, the list of units replaces the close and start buttons.</summary>
    public void ChangeEditMode(bool isEdit)
    {
        _unitListObj.Active = isEdit;
        _overview.Active = _autoFormationButton.Interactable = !isEdit;
        // The start button appears where the confirm button was: a double click mustn't send the party off.
        if (!isEdit)
            Stage.Current.Input.RenewFront();
    }

    /// <summary>A disabled button looks and sounds locked, but still reports taps, so that the player learns why.</summary>
    public void SetDisablePartyResetButton(bool disable) => _partyResetButton.Disable = disable;

    /// <inheritdoc cref="SetDisablePartyResetButton"/>
    public void SetDisableStartButton(bool disable) => _journeyStartButton.Disable = disable;

    public void SetNextSeUnitRemoveButton(CustomButton.SE_TYPE seType) => _unitRemoveButton.NextSeTypeValue = seType;

    SceneObject CreateUnitList()
    {
        var filterSort = new FilterSortPresenter();
        filterSort.UpdateSearchBarVisible(false);
        filterSort.Place.Pin(1, 0).At(-1060, 70).Sized(FilterSortView.Width, FilterSortView.Height);
        var list = new ListView(ObjectTemplate.Of<SelectUnitIconForJourneyPresenter>(), horizontal: true);
        list.GetInfiniteScroll().ScrollItemOffset = new(0, 12);
        list.Object.Add(new JourneyUnitListPresenter(list, filterSort));
        var layer = Ui.Layer(
            "Units",
            Ui.Card(list.Placed(static p => p.Stretch(20, 10, 20, 16))).Spot(56, 548, 1608, 204),
            filterSort,
            _unitRemoveButton.Spot(920, 806, 232, 80),
            _editConfirmButton.Spot(1184, 784, 480, 120)
        );
        // Starts hidden, to match the edit mode, which the presenter sets to false before it
        // subscribes.
        layer.Active = false;
        return layer;
    }
}

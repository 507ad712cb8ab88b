/*
 * Draws one difficulty cell and exposes its taps as two streams, one for the enabled button and
 * one for the disabled one. SetData sets the texts, sprite, icons and button state together, while
 * SetActiveSelectedObject only toggles the arrow. Growing and shrinking are left to the Animator,
 * which the presenter plays by state name.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>A difficulty on a plate of its own colour. The selected one grows, with an arrow in front of it.</summary>
public sealed class QuestCellItemView : BaseScrollItemView
{
    const float Time = .15f;

    [Inject]
    readonly AllOutBattleShareAssets _allOutBattleShareAssets;

    [Inject]
    readonly TemplateColors _templateColors;

    readonly Image _cellBgImage = new();
    readonly Label _titleText = Ui.Text(Type.Great with { Size = 44 }, "", TextAlign.MiddleLeft);
    readonly Label _labelText = Ui.Text(Type.Title with { Size = 24, Swell = 0 }, "推奨戦力", TextAlign.MiddleLeft);
    readonly Label _recommendedPowerText = Ui.Text(Type.Title with { Size = 30 }, "", TextAlign.MiddleLeft);
    readonly Badge _clearIconObject = Ui.Badge("クリア");
    readonly Sticker _lockIconObject = Ui.Glyph(Sign.Lock, 56);
    readonly Sticker _selectedObject = Ui.Glyph(Sign.Next, 52);
    readonly CustomButton _button;

    public QuestCellItemView()
    {
        // The whole background is the button, so texts and icons placed on it lie within the tap
        // area.
        _button = Ui.Touchable(_cellBgImage, CustomButton.SE_TYPE.DECIDE);
        _button.NotInteractableSETypeValue = CustomButton.SE_TYPE.LOCK;
        _cellBgImage.Place.Stretch();
        _cellBgImage.Put(
            _titleText.Spot(48, 28, 350, 60),
            _labelText.Spot(50, 100, 110, 40),
            _recommendedPowerText.Spot(160, 98, 200, 40),
            _lockIconObject.Spot(432, 40, 56, 56),
            _clearIconObject.Placed(static p => p.Pin(1, 1).At(-20, -4))
        );
        // The clips find this layer by the name "Body". The background and the arrow are both in
        // it, so they scale together.
        var body = Ui.Layer("Body", _cellBgImage, _selectedObject.Placed(static p => p.Pin(0, .5f).At(-22, 0)).Hidden());
        this.Put(body).With(Animator).Sized(AllOutBattleShareAssets.Width, AllOutBattleShareAssets.Height);
    }

    /// <summary>
    /// The state names must match the constants that the presenter plays. Rest holds the scale at
    /// .96, Select grows it to 1.04 and UnSelect brings it back, so an unselected cell has the same
    /// size whether or not it was selected before.
    /// </summary>
    public Animator Animator { get; } =
        new(
            AnimatorGraph.Of(
                new AnimatorState("Rest", new Clip("Rest", 0).Scale("Body", (0, .96f))),
                new AnimatorState("Select", new Clip("Select", Time).Scale("Body", (0, .96f), (Time, 1.04f))),
                new AnimatorState("UnSelect", new Clip("UnSelect", Time).Scale("Body", (0, 1.04f), (Time, .96f)))
            )
        );

    public Observable<Unit> OnClickObservable => _button.Clicked;
    public Observable<Unit> OnClickWhenNotInteractableObservable => _button.OnPointerClickWhenNotInteractableObservable();

    public void SetData(QuestMaster questMaster, AllOutBattleQuestMaster allOutBattleQuestMaster, bool isClear, bool isLock, bool isOpen)
    {
        // Tapping needs an open battle and an unlocked quest. An unlocked quest in a closed battle
        // is therefore grey but has no lock icon, since that icon follows isLock alone. SortOrder
        // picks the sprite.
        var (canTap, difficulty) = (isOpen && !isLock, allOutBattleQuestMaster.SortOrder);
        _cellBgImage.Sprite = canTap
            ? _allOutBattleShareAssets.GetDifficultySprite(difficulty)
            : _allOutBattleShareAssets.GetDifficultyGraySprite(difficulty);
        (_titleText.Text, _recommendedPowerText.Text) = (questMaster.Title, $"{questMaster.RecommendedPower}");
        // The label and the number share one colour; the title keeps its own.
        _recommendedPowerText.Color = _labelText.Color = _templateColors.GetColor(canTap ? "White" : "Lock");
        (_clearIconObject.Object.Active, _lockIconObject.Object.Active, _button.Interactable) = (isClear, isLock, canTap);
    }

    public void SetActiveSelectedObject(bool isActive) => _selectedObject.Object.Active = isActive;
}

/*
 * Draws one slot: a plus sign when it is empty, or the unit's picture with its three small icons.
 * SetData switches between the two and loads the picture; the Animator shows the selection, and
 * its states are played by the public names. The clips find their targets by path, so the names
 * Body, Card, Frame and Plus and their nesting must match those in State.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A slot of a journey's party, with the unit's element, category and kind, which conditions ask for.</summary>
public sealed class JourneyUnitIconView : BaseView
{
    public const string SELECTED_ANIMATION_NAME = "UnitIconSelected",
        EMPTY_SELECTED_ANIMATION_NAME = "EmptyUnitIconSelected",
        NOT_SELECT_ANIMATION_NAME = "UnitIconNotSelect";

    const float Size = 168;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly CustomButton _button;
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Image _attributeImage = new() { TakesHits = false };
    readonly UnitCategoryIconView _categoryIcon = new();
    readonly UnitKindIconView _kindIcon = new();
    readonly Sticker _unusedIconObj = Ui.Glyph(Sign.Plus, 56, Palette.Haze).Named("Plus");
    readonly SceneObject _iconParentObj;
    /// <summary>
    /// The name of the picture now in use, empty for none; SetData needs it to release the old
    /// asset.
    /// </summary>
    string _currentAssetName = "";

    public JourneyUnitIconView()
    {
        var card = new Sticker("journey-slot", static (c, r) => c.Card(r, false)) { TakesHits = true }.Named("Card");
        var frame = new Sticker("journey-slot-selected", static (c, r) => c.Card(r, true)) { Alpha = 0 }.Named("Frame");
        _button = Ui.Touchable(card);
        _iconParentObj = Ui.Layer(
            "Unit",
            _iconImage.Spot(10, 10, Size - 20, Size - 20),
            _attributeImage.Spot(8, Size - 44, 48, 48),
            _categoryIcon.Spot(60, Size - 44, 48, 48),
            _kindIcon.Spot(112, Size - 44, 48, 48)
        );
        card.Placed(static p => p.Stretch()).Put(frame.Placed(static p => p.Stretch()), _unusedIconObj, _iconParentObj);
        this.Sized(Size, Size).With(Animator).Put(Ui.Layer("Body", card));
    }

    /// <summary>A selected slot has a frame and pulses. If it is empty, so does its plus sign.</summary>
    public Animator Animator { get; } =
        new(
            AnimatorGraph.Of(
                State(NOT_SELECT_ANIMATION_NAME, frame: 0, swell: 1, call: 1),
                State(SELECTED_ANIMATION_NAME, frame: 1, swell: 1.08f, call: 1),
                State(EMPTY_SELECTED_ANIMATION_NAME, frame: 1, swell: 1.04f, call: 1.35f)
            )
        )
        {
            // The pulse keeps its pace when game time is slowed or stopped.
            Unscaled = true,
        };

    public Observable<Unit> OnClickObservable => _button.Clicked;

    public void SetData(UnitDTO? unit)
    {
        (_unusedIconObj.Object.Active, _iconParentObj.Active) = (unit is null, unit is not null);
        var assetName = unit?.UnitMaster.IconName ?? "";
        if (assetName == _currentAssetName)
            return;
        // The image lets go of the sprite before the asset behind it is released.
        _iconImage.Sprite = null;
        ReleaseAsset(_currentAssetName);
        _currentAssetName = assetName;
        // An empty slot is done here: its small icons keep their old sprites, but their parent is
        // hidden.
        if (unit?.UnitMaster is not { } master)
            return;
        SetImage(_iconImage, assetName).Forget();
        _attributeImage.Sprite = _unitShareAssets.GetAttributeIcon(master.ElementType);
        _categoryIcon.SetImage(master.Category);
        _kindIcon.SetImage(master.Kind);
    }

    /// <summary>
    /// Only the selected states loop, as frame is above 0 there. Each curve ends where it starts,
    /// so the loop has no jump: a swell of 1.08 goes 1.08, 1.04, 1.08, and a call of 1.35 takes the
    /// plus sign from 1 to 1.35 and back.
    /// </summary>
    static AnimatorState State(string name, float frame, float swell, float call) =>
        new(
            name,
            new Clip(name, 1, loops: frame > 0)
                .Alpha("Body/Card/Frame", (0, frame))
                .Scale("Body", (0, swell), (.5f, (1 + swell) / 2), (1, swell))
                .Scale("Body/Card/Plus", (0, 1), (.5f, call), (1, 1))
        );
}

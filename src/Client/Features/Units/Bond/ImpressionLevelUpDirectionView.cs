using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The unit looks at the player and says what it has never said before. A tap anywhere lets it go on.</summary>
public sealed class ImpressionLevelUpDirectionView : DialogView
{
    const float Width = 1320;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Image _unitImage = new() { TakesHits = false };
    readonly Image _bondImage = new() { TakesHits = false };
    readonly Label _nameText = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
    readonly Label _serifText = Ui.Text(Type.Question, align: TextAlign.MiddleLeft);
    readonly Label _passiveDetailText = Ui.Text(Type.Small with { Color = Palette.MintDeep }, align: TextAlign.MiddleLeft);
    readonly CustomButton _tapButton;

    public ImpressionLevelUpDirectionView()
    {
        _unitImage.Place.Stretch();
        var panel = Ui.Panel(
            null,
            Ui.Window(30, _unitImage).Spot(48, 48, Width - 96, 400),
            _bondImage.Spot(64, 480, 120, 120),
            _nameText.Spot(212, 466, Width - 270, 44),
            _serifText.Spot(212, 512, Width - 270, 110),
            _passiveDetailText.Spot(212, 628, Width - 270, 40)
        );
        panel.TakesHits = true;
        _tapButton = Ui.Touchable(panel);
        Body(panel.Sized(Width, 700));
    }

    public Observable<Unit> TapButtonObservable => _tapButton.Clicked;

    /// <param name="gift">What the level has brought besides.</param>
    public void Setup(UnitDTO unit, int level, string gift)
    {
        _nameText.Text = $"{unit.UnitMaster.Name}  絆Lv{level}";
        _serifText.Text = unit.BondDialogMasterDic.GetValueOrDefault(level)?.Message ?? "";
        _passiveDetailText.Text = gift;
        _bondImage.Sprite = _unitShareAssets.GetBondIconImage(level);
        SetImage(_unitImage, unit.UnitMaster.SpecialCutinName, cancellation: Gone).Forget();
    }
}

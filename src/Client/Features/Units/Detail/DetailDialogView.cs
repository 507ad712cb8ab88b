using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Everything about one unit: its figures on the left, its abilities on the right.</summary>
public sealed class DetailDialogView : DialogView
{
    const float RowWidth = 980;
    const float RowHeight = 116;

    static readonly Enum[] _kinds = [.. StatusType.GetOtherTypes().Cast<Enum>(), .. StatusType.GetTypesWithoutMP().Cast<Enum>()];

    readonly Panel _panel = Ui.Panel("ユニット");
    readonly Image _unitImage = new() { TakesHits = false };
    readonly Label _nickName = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _unitName = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly Stars _stars = Ui.Stars(1, 5, 32);
    readonly Label _growthText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label[] _values = [.. _kinds.Select(static _ => Ui.Text(Type.Number, align: TextAlign.MiddleRight))];
    readonly CustomToggle _maxToggle = Ui.Check("いちばん 強いとき");
    readonly VerticalGroup _rows = Ui.Column().Named("Abilities");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly Signal<string> _detail = new();

    public DetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_rows.Spacing, _rows.Align, _rows.Padding) = (22, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 18));
        var scroll = Ui.Scroll(_rows);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 36);
        var status = new SceneObject("Status");
        for (var i = 0; i < _kinds.Length; i++)
            status.Put(
                Ui.Text(Type.Note with { Size = 24 }, StatusText.Name(_kinds[i]), TextAlign.MiddleLeft).Spot(4, i * 42, 160, 40),
                _values[i].Spot(170, i * 42, 326, 40),
                Ui.Rule(500).Spot(0, i * 42 + 39, 500, 3)
            );
        Body(
            _panel
                .Put(
                    Ui.Window(26, _unitImage).Spot(56, 60, 500, 190),
                    _nickName.Spot(60, 260, 490, 30),
                    _unitName.Spot(60, 288, 490, 50),
                    _stars.Spot(58, 344, 180, 32),
                    _growthText.Spot(256, 340, 296, 40),
                    status.Spot(56, 388, 500, 380),
                    _maxToggle.Spot(56, 784, 420, 56),
                    scroll.Spot(596, 56, RowWidth + 60, 680),
                    buttons
                )
                .Sized(1716, 912)
        );
        _unitImage.Place.Stretch();
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<bool> OnMaxToggleObservable => _maxToggle.ValueObservable;

    /// <summary>The group of the ability that was tapped.</summary>
    public Observable<string> AbilityObservable => _detail;

    /// <param name="isDummy">The unit need not be the player's: what it can become is to be seen, too.</param>
    public void Initialize(bool isDummy) => _maxToggle.Object.Active = isDummy;

    public void UpdateData(UnitDTO unit)
    {
        var master = unit.UnitMaster;
        (_nickName.Text, _unitName.Text, _stars.Count) = (master.NameVersion, master.Name, unit.AttainmentCount);
        _growthText.Text = $"Lv.{unit.Level}  ブースト {Grade(unit)}";
        for (var i = 0; i < _kinds.Length; i++)
            _values[i].Text = StatusText.Value(_kinds[i], StatusText.Of(_kinds[i], unit));
        SetImage(_unitImage, master.SpecialCutinName, cancellation: Gone).Forget();
        _rows.Object.DestroyChildren();
    }

    static string Grade(UnitDTO unit) =>
        unit.EvolutionStatusMasterDic.GetValueOrDefault(unit.EvolutionCount) is { } status
            ? $"{(UnitEnum.EVOLUTION_GRADE)status.Grade}"
            : "";

    public void AddActive(string title, ActiveAbilityMaster ability)
    {
        var card = Row(title, $"{ability.Name}  Lv.{ability.Level}", ability.Description);
        var button = Ui.Touchable(card);
        button.Clicked.Subscribe(_ => _detail.Send(ability.GroupCode));
    }

    /// <param name="lockText">What it still takes; empty for an ability that works.</param>
    public void AddPassive(string title, PassiveAbilityMaster ability, string lockText = "") =>
        Row(lockText.Length > 0 ? $"{title}  {lockText}" : title, ability.Name, ability.Description).Color =
            lockText.Length > 0 ? new(.8f, .8f, .84f) : new(1, 1, 1);

    Card Row(string title, string name, string description)
    {
        var card = Ui.Card(
                Ui.Text(Type.Note, title, TextAlign.MiddleRight).Spot(560, 10, RowWidth - 584, 36),
                Ui.Text(Type.Small, name, TextAlign.MiddleLeft).Spot(24, 10, 530, 36),
                Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopLeft }, description).Spot(24, 48, RowWidth - 48, 60)
            )
            .Sized(RowWidth, RowHeight);
        _rows.Put(card);
        return card;
    }
}

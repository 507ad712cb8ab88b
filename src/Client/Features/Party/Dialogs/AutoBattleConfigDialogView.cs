using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>How often a quest is fought by itself, and what stamina that leaves.</summary>
public sealed class AutoBattleConfigDialogView : DialogView
{
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("決定");
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 64);
    readonly CustomButton _minusButton = Ui.IconButton(Sign.Minus, Act.Secondary, 72);
    readonly CustomButton _plusButton = Ui.IconButton(Sign.Plus, Act.Secondary, 72);
    readonly SliderWithEventTrigger _slider = Ui.Slider(1, 1, 1, wholeNumbers: true);
    readonly Label _numText = Ui.Text(Type.Question with { Size = 56 }, align: TextAlign.MiddleRight);
    readonly Label _maxText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _staminaText = Ui.Text(Type.Number, align: TextAlign.MiddleRight);
    readonly Label _afterText = Ui.Text(Type.Number, align: TextAlign.MiddleLeft);
    int _cost;
    int _currentAp;

    public AutoBattleConfigDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _closeButton.Place.Pin(1, 1).At(-28, -28);
        var buttons = Ui.Buttons(_cancelButton, _decideButton);
        buttons.Place.Pin(.5f, 0).At(0, 48);
        Body(
            Ui.Panel(
                    "くりかえしバトル",
                    Ui.Text(Type.Heading, "たたかう回数").Spot(80, 70, 800, 44),
                    _numText.Spot(80, 124, 400, 76),
                    _maxText.Spot(488, 136, 300, 60),
                    _minusButton.Spot(96, 226, 72, 72),
                    _slider.Spot(200, 240, 560, 44),
                    _plusButton.Spot(792, 226, 72, 72),
                    Ui.Item(Good.Berry, 60).Spot(250, 330, 60, 60),
                    _staminaText.Spot(310, 332, 140, 56),
                    Ui.Text(Type.Heading, "→").Spot(450, 332, 60, 56),
                    _afterText.Spot(510, 332, 200, 56),
                    buttons,
                    _closeButton
                )
                .Sized(960, 600)
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> PlusButtonObservable => _plusButton.Clicked;
    public Observable<Unit> MinusButtonObservable => _minusButton.Clicked;
    public Observable<float> ChangeValueObservable => _slider.Changed;

    /// <param name="limitNum">How often the quest can still be tried today; below 1 for no limit.</param>
    public void Initialize(int cost, int currentAp, int initNum, int limitNum)
    {
        (_cost, _currentAp) = (cost, currentAp);
        var most = cost == 0 ? 0 : currentAp / cost;
        if (limitNum >= 1 && most >= limitNum)
            most = limitNum;
        _maxText.Text = $"/{most}";
        _staminaText.Text = $"{currentAp}";
        _slider.Max = most;
        SetBattleNum(initNum);
    }

    public void SetBattleNum(int num)
    {
        _numText.Text = $"{num}";
        _afterText.Text = $"{_currentAp - _cost * num}";
        _slider.SetWithoutNotify(num);
        (_plusButton.Interactable, _minusButton.Interactable) = (_slider.Max > num, _slider.Min < num);
    }
}

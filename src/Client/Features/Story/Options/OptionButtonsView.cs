using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>The buttons for auto mode, double speed, the log, hiding the texts and skipping the story.</summary>
public sealed class OptionButtonsView : BaseView
{
    const float Width = 172;
    const float Height = 68;

    /// <summary>In the order of the modes.</summary>
    static readonly string[] _autoLabels = ["オート", "おまかせ", "オート"];

    readonly CustomMultiToggle _autoButton = Ui.Dress(new CustomMultiToggle(), Act.Quiet, _autoLabels[2], Sign.Auto);
    readonly CustomMultiToggle _2xButton = Ui.Dress(new CustomMultiToggle(), Act.Quiet, "2倍速", Sign.Fast);
    readonly CustomButton _logButton = Ui.Quiet("ログ", Sign.List);
    readonly CustomButton _uiOffButton = Ui.Quiet("隠す", Sign.Eye);
    readonly CustomButton _uiOnButton = Ui.Quiet("戻す", Sign.Eye);

    /// <summary>Covers the story while texts are hidden, and shows them again. Without it, that tap would skip an unread line.</summary>
    readonly CustomButton _stageButton = new();
    readonly CustomButton _skipButton = Ui.Quiet("スキップ", Sign.Next);
    readonly HorizontalGroup _buttonsParent;

    public OptionButtonsView()
    {
        Place.Stretch();
        // There are no objects to switch. The entries only set the number of modes.
        _autoButton.ToggleObjects.AddRange([null, null, null]);
        _2xButton.ToggleObjects.AddRange([null, null]);
        foreach (var button in (Component[])[_autoButton, _2xButton, _logButton, _uiOffButton, _skipButton])
            button.Sized(Width, Height);
        _buttonsParent = Ui.Row(_autoButton, _2xButton, _logButton, _uiOffButton, _skipButton);
        (_buttonsParent.Spacing, _buttonsParent.Align) = (24, LayoutAlign.MiddleRight);
        _stageButton.With(new Image { Color = SKColors.Transparent }).Place.Stretch();
        this.Put(
            _stageButton,
            _buttonsParent.OnScreen(900, 28, 988, Height, LayoutAlign.UpperRight),
            _uiOnButton.OnScreen(1888 - Width, 28, Width, Height, LayoutAlign.UpperRight)
        );
    }

    public Observable<Unit> OnClickLogButton => _logButton.Clicked;
    public Observable<Unit> OnClickUiOnButton => _uiOnButton.Clicked.Merge(_stageButton.Clicked);
    public Observable<Unit> OnClickUiOffButton => _uiOffButton.Clicked;
    public Observable<Unit> OnClickSkipButton => _skipButton.Clicked;
    public Observable<int> OnChangeAutoButton => _autoButton.OnChangeToggleIndexAsObservable;
    public Observable<bool> OnChange2xButton => _2xButton.OnChangeToggleIndexAsObservable.Select(static index => index == 1);

    public void OnChangeUIOnState(bool isOn)
    {
        _buttonsParent.Object.Active = isOn;
        _uiOnButton.Object.Active = _stageButton.Object.Active = !isOn;
        // A double click mustn't undo this or advance the story.
        Stage.Current.Input.RenewFront();
    }

    public void SetAutoButton(int index)
    {
        _autoButton.ToggleIndex = index;
        _autoButton.Say(_autoLabels[index]);
        _autoButton.Get<ButtonFace>()!.Act = index == 2 ? Act.Quiet : Act.Gold;
    }

    public void Set2xButton(bool isOn)
    {
        _2xButton.ToggleIndex = isOn ? 1 : 0;
        _2xButton.Get<ButtonFace>()!.Act = isOn ? Act.Gold : Act.Quiet;
    }
}

/*
 * Lays out the row of buttons under a difficulty's details and passes their taps on as streams. It
 * makes no decisions: the presenter says which buttons are enabled and merges the enabled and
 * disabled streams where it wants to explain a refusal.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>The buttons for a difficulty. Disabled ones still report taps, so that the player learns why.</summary>
public sealed class AlOutBattleQuestDetailBottomInfoView : BaseView
{
    readonly CustomButton _closeButton = Ui.Quiet("閉じる", size: 30);
    readonly CustomButton _ruleCheckButton = Ui.Secondary("ルール", Sign.Info, 30);
    readonly CustomButton _mockBattleButton = Ui.Secondary("模擬戦", size: 34);
    readonly CustomButton _skipButton = Ui.Gold("スキップ", Sign.Fast, 32);
    readonly CustomButton _startButton = Ui.Primary("挑戦", size: 52);

    public AlOutBattleQuestDetailBottomInfoView() =>
        this.With(new HorizontalGroup { Spacing = 24, Align = LayoutAlign.MiddleCenter })
            .Put(
                _closeButton.Sized(190, 84),
                _ruleCheckButton.Sized(200, 84),
                Ui.Spacer(),
                _mockBattleButton.Sized(220, 96),
                _skipButton.Sized(250, 96),
                _startButton.Sized(330, 116)
            );

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> RuleCheckButtonObservable => _ruleCheckButton.Clicked;
    public Observable<Unit> MockBattleButtonObservable => _mockBattleButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;
    /// <summary>
    /// Disabled taps arrive on a stream of their own, so a listener to SkipButtonObservable alone
    /// would miss them. The start button works the same way.
    /// </summary>
    public Observable<Unit> SkipButtonNotInteractableObservable => _skipButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> StartButtonObservable => _startButton.Clicked;
    public Observable<Unit> StartButtonNotInteractableObservable => _startButton.OnPointerClickWhenNotInteractableObservable();

    /// <summary>
    /// Covers start and skip only. Practice has no switch, as it doesn't depend on the daily count.
    /// </summary>
    public void SetButtonInteractable(bool isChallengeable, bool isSkippable) =>
        (_startButton.Interactable, _skipButton.Interactable) = (isChallengeable, isSkippable);

    /// <summary>
    /// Hides the button rather than disabling it, for difficulties without rules.
    /// </summary>
    public void SetActiveRuleButton(bool isActive) => _ruleCheckButton.Object.Active = isActive;
}

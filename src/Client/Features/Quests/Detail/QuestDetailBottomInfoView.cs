/*
 * Lays out the bottom of a quest's detail: cost, tries, skips, extra stamina, and the buttons to
 * close, skip or start. Its owner pushes state in through the Set methods and listens to the click
 * observables. The methods write to separate elements, so they can be called in any order, except
 * that StartLabel has to be set before SetButtonInteractable, which copies it to the button.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>What a try costs, how many are left today, and the ways on. Buttons that don't work now still say why when they are tapped.</summary>
public sealed class QuestDetailBottomInfoView : BaseView
{
    readonly Label _requiredNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _requiredItemNumText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _challengeText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _skipText = Ui.Text(Type.Small);
    readonly Label _questBuffUseStaminaText = Ui.Text(Type.Small with { Color = Palette.GoldDeep }, "", TextAlign.MiddleRight);
    readonly CustomButton _closeButton = Ui.Quiet("とじる", size: 40);
    readonly CustomButton _skipButton = Ui.Secondary("スキップ", size: 40);

    /// <summary>Where the quest leads.</summary>
    public string StartLabel { get; set; } = "パーティへ";

    /// <summary>
    /// This first label equals the default of StartLabel, but a later change of StartLabel doesn't
    /// reach the button by itself.
    /// </summary>
    readonly CustomButton _startButton = Ui.Primary("パーティへ", size: 50);
    readonly CustomButton _ruleCheckButton = Ui.Quiet("ルール", Sign.Info);

    public QuestDetailBottomInfoView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Place.Stretch();
        // The challenge text, aligned left from 1076, and the stamina text, aligned right to 1306,
        // share the same strip of the row.
        this.Put(
            RequiredItem.View.Spot(52, 606, 52, 52),
            _requiredNumText.Spot(112, 608, 80, 48),
            _requiredItemNumText.Spot(196, 610, 250, 48),
            _ruleCheckButton.Spot(480, 602, 190, 60),
            _skipText.Spot(690, 610, 350, 48),
            _challengeText.Spot(1076, 610, 250, 48),
            _questBuffUseStaminaText.Spot(1010, 610, 296, 48),
            _closeButton.Spot(48, 676, 340, 124),
            _skipButton.Spot(420, 676, 340, 124),
            _startButton.Spot(792, 676, 520, 124)
        );
    }

    public ItemIconPresenter RequiredItem { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> StartButtonObservable => _startButton.Clicked;
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;
    public Observable<Unit> RuleCheckButtonObservable => _ruleCheckButton.Clicked;

    public void SetRequiredInfo(int itemNum, int requiredNum)
    {
        _requiredNumText.Text = $"{requiredNum}";
        _requiredItemNumText.Text = $"もっている {itemNum:N0}";
        // The colour turns to coral only below the price, so owning exactly enough is mint.
        _requiredItemNumText.Color = itemNum < requiredNum ? Palette.CoralDeep : Palette.MintDeep;
    }

    /// <param name="isOnlyOnce">It can be won so many times, not so many times a day.</param>
    public void SetChallengeInfo(bool isLimit, bool isOnlyOnce, int challengeNum, int challengeMaxNum) =>
        _challengeText.Text =
            !isLimit ? ""
            : isOnlyOnce ? "1回だけ 挑戦できる"
            : $"きょう あと {Math.Max(0, challengeMaxNum - challengeNum)}/{challengeMaxNum}回";

    /// <summary>
    /// skipNum is the number of skips left, unlike challengeNum above, which is the number used.
    /// With 2 and 5 the text shows 2/5, and a negative number is shown as 0. Without a limit the
    /// button can be visible while the text stays empty.
    /// </summary>
    public void SetSkipInfo(bool isSkip, bool isSkipLimit, int skipNum, int skipMaxNum)
    {
        _skipButton.Object.Active = isSkip;
        _skipText.Text = isSkip && isSkipLimit ? $"スキップ あと {Math.Max(0, skipNum)}/{skipMaxNum}回" : "";
    }

    /// <summary>
    /// Disabling leaves the skip button in view; whether it is there at all is up to SetSkipInfo. A
    /// quest buff replaces the label, and the next call without one brings StartLabel back.
    /// </summary>
    public void SetButtonInteractable(bool isChallengeable, bool isSkippable, bool isQuestBuff)
    {
        (_startButton.Disable, _skipButton.Disable) = (!isChallengeable, !isSkippable);
        _startButton.Say(isQuestBuff ? "バフで パーティへ" : StartLabel);
    }

    public void SetActiveRuleButton(bool isActive) => _ruleCheckButton.Object.Active = isActive;

    /// <summary>
    /// When active, an extra cost of 0 is still written, as +0.
    /// </summary>
    public void SetQuestBuffDetail(bool isActive, int addStamina) =>
        _questBuffUseStaminaText.Text = isActive ? $"スタミナ消費 +{addStamina}" : "";

    /// <summary>
    /// The check is bound to the life of this view through its Gone token.
    /// </summary>
    public Task<bool> IsExistAsset(string assetName) => CheckAsset<ObjectTemplate>(assetName, Gone);
}

/*
 * Lays out the bottom of a boss quest's detail: the cost, the tries left and the buttons. It makes
 * no decisions about the quest; its owner passes in values through the Set methods and subscribes
 * to the click observables. The texts start empty, so they show nothing until those methods are
 * called.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Price, tries and the ways on; others' parties instead of a skip.</summary>
public sealed class BossQuestDetailBottomInfoView : BaseView
{
    readonly Label _requiredNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _requiredItemNumText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _challengeText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly CustomButton _closeButton = Ui.Quiet("とじる", size: 40);
    readonly CustomButton _clearedPartyButton = Ui.Secondary("みんなの パーティ", size: 32);
    readonly CustomButton _startButton = Ui.Primary("パーティへ", size: 50);
    readonly CustomButton _ruleCheckButton = Ui.Quiet("ルール", Sign.Info);

    public BossQuestDetailBottomInfoView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Place.Stretch();
        this.Put(
            RequiredItem.View.Spot(52, 606, 52, 52),
            _requiredNumText.Spot(112, 608, 80, 48),
            _requiredItemNumText.Spot(196, 610, 250, 48),
            _ruleCheckButton.Spot(480, 602, 190, 60),
            _challengeText.Spot(1000, 610, 312, 48),
            _closeButton.Spot(48, 676, 340, 124),
            _clearedPartyButton.Spot(420, 676, 340, 124),
            _startButton.Spot(792, 676, 520, 124)
        );
    }

    /// <summary>
    /// Exposed so that the owner can fill the icon; the view just places it.
    /// </summary>
    public ItemIconPresenter RequiredItem { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> StartButtonObservable => _startButton.Clicked;
    public Observable<Unit> ClearedPartyButtonClickObservable => _clearedPartyButton.Clicked;
    public Observable<Unit> RuleCheckButtonObservable => _ruleCheckButton.Clicked;

    public void SetRequiredInfo(int itemNum, int requiredNum)
    {
        _requiredNumText.Text = $"{requiredNum}";
        _requiredItemNumText.Text = $"もっている {itemNum:N0}";
        // Owning exactly the required number counts as enough: 5 of 5 is mint, 4 of 5 is coral.
        _requiredItemNumText.Color = itemNum < requiredNum ? Palette.CoralDeep : Palette.MintDeep;
    }

    /// <summary>
    /// challengeNum counts the tries already used. With 1 used of 3 the text shows 2/3, and with 4
    /// used it shows 0/3, as the difference is kept from going below zero. Without a limit the text
    /// is empty, whatever the numbers are.
    /// </summary>
    public void SetChallengeInfo(bool isLimit, bool isOnlyOnce, int challengeNum, int challengeMaxNum) =>
        _challengeText.Text =
            !isLimit ? ""
            : isOnlyOnce ? "1回だけ 挑戦できる"
            : $"きょう あと {Math.Max(0, challengeMaxNum - challengeNum)}/{challengeMaxNum}回";

    /// <summary>
    /// The two flags work differently: a start button that can't be used stays in place as
    /// disabled, while the party button disappears.
    /// </summary>
    public void SetButtonInteractable(bool isChallengeable, bool isClearedPartyEnable)
    {
        _startButton.Disable = !isChallengeable;
        _clearedPartyButton.Object.Active = isClearedPartyEnable;
    }

    public void SetActiveRuleButton(bool isActive) => _ruleCheckButton.Object.Active = isActive;
}

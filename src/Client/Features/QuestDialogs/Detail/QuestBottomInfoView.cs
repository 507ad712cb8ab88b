using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The footer of every quest dialog: the cost of a try, the remaining tries, the rules, and the buttons.</summary>
public abstract class QuestBottomInfoView : BaseView
{
    /// <summary>The height of a quest dialog.</summary>
    public const float PageHeight = 848 + RewardsHeight;

    /// <summary>How much lower the footer is because of the row of rewards above it.</summary>
    const float RewardsHeight = 84;

    readonly Label _requiredNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _requiredItemNumText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる", size: 40);
    readonly CustomButton _ruleCheckButton = Ui.Quiet("ルール", Sign.Info);

    protected QuestBottomInfoView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Place.Stretch(0, 0, 0, RewardsHeight);
        this.Put(
            Ui.Rule(1264).Spot(48, 590, 1264, 3),
            RequiredItem.View.Spot(52, 606, 52, 52),
            _requiredNumText.Spot(112, 608, 80, 48),
            _requiredItemNumText.Spot(196, 610, 220, 48),
            _ruleCheckButton.Spot(798, 606, 190, 48),
            _closeButton.Spot(48, 676, 340, 124),
            StartButton.Spot(792, 676, 520, 124)
        );
    }

    protected Label ChallengeText { get; } = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    protected CustomButton StartButton { get; } = Ui.Primary("パーティへ", size: 50);

    public ItemIconPresenter RequiredItem { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> StartButtonObservable => StartButton.Clicked;
    public Observable<Unit> RuleCheckButtonObservable => _ruleCheckButton.Clicked;

    /// <summary>Returns the row of rewards, which is as wide as the dialog and above the footer.</summary>
    public static SceneObject RewardsRow(CustomScrollRect rewards) =>
        Ui.Layer("Rewards", Ui.Text(Type.Heading, "手に入る\nもの").Spot(48, 540, 136, 84), rewards.Spot(200, 492, 1112, 176));

    public void SetRequiredInfo(int itemNum, int requiredNum)
    {
        _requiredNumText.Text = $"{requiredNum}";
        _requiredItemNumText.Text = $"所持数 {itemNum:N0}";
        _requiredItemNumText.Color = itemNum < requiredNum ? Palette.CoralDeep : Palette.MintDeep;
    }

    /// <param name="isOnlyOnce">Whether the limit is for all time, not for each day.</param>
    public void SetChallengeInfo(bool isLimit, bool isOnlyOnce, int challengeNum, int challengeMaxNum) =>
        ChallengeText.Text =
            !isLimit ? ""
            : isOnlyOnce ? "クリアは1回だけ"
            : $"本日 あと{Math.Max(0, challengeMaxNum - challengeNum)}/{challengeMaxNum}回";

    public void SetActiveRuleButton(bool isActive) => _ruleCheckButton.Object.Active = isActive;
}

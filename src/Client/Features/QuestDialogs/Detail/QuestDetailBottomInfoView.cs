/*
 * Lays out and fills the texts and buttons that QuestDetailBottomInfoPresenter controls. It makes
 * no decisions of its own: the presenter's Show passes in finished values through the Set methods,
 * and taps on the skip button go back through SkipButtonObservable.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The cost of a try, today's remaining tries, and the buttons. A tap on a disabled button tells the player why.</summary>
public sealed class QuestDetailBottomInfoView : QuestBottomInfoView
{
    readonly Label _skipText = Ui.Text(Type.Small);
    readonly Label _questBuffUseStaminaText = Ui.Text(Type.Tag);
    readonly CustomButton _skipButton = Ui.Secondary("スキップ", size: 40);

    public QuestDetailBottomInfoView() =>
        this.Put(
            _skipText.Spot(420, 610, 340, 48),
            ChallengeText.Spot(1060, 610, 250, 48),
            _questBuffUseStaminaText.Spot(902, 784, 300, 34),
            _skipButton.Spot(420, 676, 340, 124)
        );

    /// <summary>
    /// Setting this doesn't repaint the button; the next SetButtonInteractable does.
    /// </summary>
    public string StartLabel { get; set; } = "パーティへ";

    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;

    public void SetSkipInfo(bool isSkip, bool isSkipLimit, int skipNum, int skipMaxNum)
    {
        _skipButton.Object.Active = isSkip;
        // The count is empty without a daily limit. More skips used than allowed would give a
        // negative number, so 3 - 4 = -1 is shown as 0.
        _skipText.Text = isSkip && isSkipLimit ? $"スキップ あと{Math.Max(0, skipNum)}/{skipMaxNum}回" : "";
    }

    public void SetButtonInteractable(bool isChallengeable, bool isSkippable, bool isQuestBuff)
    {
        (StartButton.Disable, _skipButton.Disable) = (!isChallengeable, !isSkippable);
        // The label is built anew from StartLabel on each call, so the buff prefix can't pile up.
        StartButton.Say(isQuestBuff ? "バフで" + StartLabel : StartLabel);
    }

    public void SetQuestBuffDetail(bool isActive, int addStamina) =>
        (_questBuffUseStaminaText.Text, _questBuffUseStaminaText.Object.Active) = ($"スタミナ消費 +{addStamina}", isActive);

    public Task<bool> IsExistAsset(string assetName) => CheckAsset<ObjectTemplate>(assetName, Gone);
}

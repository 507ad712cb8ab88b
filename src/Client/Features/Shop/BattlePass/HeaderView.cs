/*
 * Puts the level, the weekly experience and the buttons for levels and missions in a row on one
 * card.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

public sealed class HeaderView : BaseView
{
    readonly CustomButton _levelPurchaseButton = Ui.Secondary("レベル購入", Sign.Plus, 30);
    readonly CustomButton _missionButton = Ui.Primary("ミッション", Sign.Task, 34);
    /// <summary>
    /// Kept because Initialize switches the badge as well as the buttons.
    /// </summary>
    readonly SceneObject _missionBadge;

    public HeaderView(Component level, Component weeklyExp, Component missionBadge)
    {
        _missionBadge = missionBadge;
        var row = Ui.Row(
            level.Grow(),
            weeklyExp.Wide(340),
            _levelPurchaseButton.Wide(270).High(84),
            _missionButton.Marked(missionBadge).Wide(310).High(96)
        );
        Ui.Card().Holding(row.Gap(36), new Padding(24, 36, 8, 8)).Object.Add(this);
    }

    public Observable<Unit> LevelPurchaseButtonClicked => _levelPurchaseButton.Clicked;
    public Observable<Unit> MissionButtonClicked => _missionButton.Clicked;

    /// <summary>
    /// Can be called again after each level change. At the top level both buttons stop taking
    /// clicks and the badge disappears; below it, all three come back.
    /// </summary>
    public void Initialize(bool isMaxLevel) =>
        _levelPurchaseButton.Interactable = _missionButton.Interactable = _missionBadge.Active = !isMaxLevel;
}

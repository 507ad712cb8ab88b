/*
 * Builds the quest detail dialog once in the constructor: a 560 wide picture window at the left, a
 * 720 wide column of boss facts at the right, and the bottom info under a rule. The caller then
 * fills it through SetContent, and adds weakness icons one at a time with the two Create methods.
 * Rows that have nothing to show are switched off as a whole, so that no caption stands alone. The
 * HP gauge and the bottom info are presenters of their own, exposed as properties for the caller
 * to fill.
 */
using Tarvo.Presenter.AllOutBattleChallenge;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>The boss's picture, its description, HP and weaknesses at the right, and the buttons below.</summary>
public sealed class AllOutBattleQuestDetailDialogView : DialogView
{
    readonly Panel _panel;
    readonly Label _groupNameText = Ui.Text(Type.OnPicture, "", TextAlign.MiddleLeft);
    readonly Label _recommendPowerText = Ui.Text(Type.Number);
    readonly Label _enemyNameText = Ui.Text(Type.Question, "", TextAlign.MiddleLeft);
    readonly Label _enemyDescriptionText = Ui.Text(Type.Description);
    readonly Image _questDetailImage = new() { TakesHits = false };
    readonly Image _enemyImage = new() { TakesHits = false };
    readonly HorizontalGroup _weakElementIconParent = Ui.Row();
    readonly HorizontalGroup _weakKindIconParent = Ui.Row();
    readonly HorizontalGroup _recommendPower;
    readonly HorizontalGroup _weakElementBG;
    readonly HorizontalGroup _weakKindBG;

    public AllOutBattleQuestDetailDialogView()
    {
        _recommendPower = Ui.Field("推奨戦力", _recommendPowerText).FillAcross().High(48);
        _weakElementBG = Ui.Field("弱点の属性", _weakElementIconParent).FillAcross().High(48);
        _weakKindBG = Ui.Field("弱点の系統", _weakKindIconParent).FillAcross().High(48);
        _questDetailImage.With(new FitAspect { Ratio = 16f / 9, HeightControls = true }).Place.Stretch();
        _enemyImage.Place.Pin(.5f, 0).At(0, 16).Sized(420, 420);
        _groupNameText.Place.Pin(0, 1).At(24, -16).Sized(500, 44);
        var facts = Ui.Column(
            _enemyNameText.FillAcross().High(52),
            _enemyDescriptionText.FillAcross().Grow(),
            HPGauge.FillAcross().High(120),
            _recommendPower,
            _weakElementBG,
            _weakKindBG
        );
        var picture = Ui.Window(26, _questDetailImage, _enemyImage, _groupNameText).Sized(560, 520);
        // The two columns and their gap make 560 + 48 + 720 = 1328, the same width as the rule
        // below them. The title is only a placeholder until SetContent writes the quest's.
        _panel = Ui.Dialog(" ", 1440, Ui.Row(picture, facts.Gap(14).Wide(720).High(520)).Gap(48), Ui.Rule(1328), BottomInfo.FillAcross());
        Body(_panel);
    }

    public BossHPGaugePresenter HPGauge { get; } = new();
    public AllOutBattleQuestDetailBottomInfoPresenter BottomInfo { get; } = new();

    /// <summary>
    /// A missing group or boss gives empty texts, not an error. The power row shows only for a
    /// value above 0.
    /// </summary>
    public void SetContent(
        QuestMaster questMaster,
        QuestGroupMaster? groupMaster,
        EnemyUnitMaster? bossEnemyUnitMaster,
        string portraitName
    )
    {
        (_panel.Title, _groupNameText.Text) = (questMaster.Title, groupMaster?.Title ?? "");
        (_recommendPowerText.Text, _recommendPower.Object.Active) = ($"{questMaster.RecommendedPower}", questMaster.RecommendedPower > 0);
        (_enemyNameText.Text, _enemyDescriptionText.Text) = (bossEnemyUnitMaster?.Name ?? "", bossEnemyUnitMaster?.Description ?? "");
        // Neither image is awaited, so the texts stand at once and the pictures follow when they
        // are loaded.
        SetImage(_questDetailImage, questMaster.DetailBgName).Forget();
        SetImage(_enemyImage, portraitName).Forget();
    }

    public void SetActiveWeakElementBG(bool isActive) => _weakElementBG.Object.Active = isActive;

    public void SetActiveWeakKindBG(bool isActive) => _weakKindBG.Object.Active = isActive;

    /// <summary>
    /// Each call adds one more copy to the row and removes none, so call it once per weakness and
    /// fill the icon it returns.
    /// </summary>
    public ElementTypeIconView CreateWeakElementIcon() =>
        ObjectTemplate.Of<ElementTypeIconView>().Copy<ElementTypeIconView>(_weakElementIconParent);

    public UnitKindIconView CreateWeakKindIcon() => ObjectTemplate.Of<UnitKindIconView>().Copy<UnitKindIconView>(_weakKindIconParent);
}

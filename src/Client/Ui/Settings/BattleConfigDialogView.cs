/*
 * Lays out three labelled switches and a close button, and passes their changes on without saving
 * anything itself. Initialize copies the stored settings into the switches. From then on the
 * player's changes leave through the OnChanged streams, and the owner decides what to do with
 * them.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Three switches for what battles show and do.</summary>
public sealed class BattleConfigDialogView : DialogView
{
    readonly CustomToggle _subPartySkillBalloon = Ui.Switch();
    readonly CustomToggle _subPartyBuf = Ui.Switch();
    readonly CustomToggle _aceAutoSpecialAbility = Ui.Switch();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public BattleConfigDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var rows = Ui.Column(
            SettingRow.Switch("サブパーティのスキル吹き出し", "サブパーティのユニットのスキル名を見せる", _subPartySkillBalloon),
            SettingRow.Switch("サブパーティの効果表示", "サブパーティのユニットにかかった効果の名前を見せる", _subPartyBuf),
            SettingRow.Switch("エースの奥義オート", "オートのとき、エースも奥義を使う", _aceAutoSpecialAbility)
        );
        // The extra 140 leaves room beside the rows: 1080 + 140 = 1220.
        Body(Ui.Dialog("バトル設定", SettingRow.Width + 140, rows.Gap(24), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnCloseButtonObservable => _closeButton.Clicked;
    public Observable<bool> OnChangedSubPartySkillBalloon => _subPartySkillBalloon.Changed;
    public Observable<bool> OnChangedSubPartyBuf => _subPartyBuf.Changed;
    public Observable<bool> OnChangedAceAutoSpecialAbility => _aceAutoSpecialAbility.Changed;

    /// <summary>
    /// Set without notifying, so that showing the stored values isn't taken for a change by the
    /// player.
    /// </summary>
    public void Initialize(BattleConfigDTO config)
    {
        _subPartySkillBalloon.SetWithoutNotify(config.SubPartyAbilityBalloon);
        _subPartyBuf.SetWithoutNotify(config.SubPartyBuff);
        _aceAutoSpecialAbility.SetWithoutNotify(config.CanUseAceAutoSpecialAbility);
    }
}

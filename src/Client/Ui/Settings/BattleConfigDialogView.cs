using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Three switches for what battles show and do.</summary>
public sealed class BattleConfigDialogView : DialogView
{
    readonly CustomToggle _subPartySkillBalloon = Ui.Switch();
    readonly CustomToggle _subPartyBuf = Ui.Switch();
    readonly CustomToggle _aceAutoSpecialAbility = Ui.Switch();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public BattleConfigDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var rows = Ui.Column(
            SettingRow.Switch("控えの スキル吹き出し", "控えのユニットの スキル名を 見せる", _subPartySkillBalloon),
            SettingRow.Switch("控えの 開始バフ", "控えのユニットの はじめの効果を 見せる", _subPartyBuf),
            SettingRow.Switch("エースの 奥義オート", "オートのとき エースも 奥義を使う", _aceAutoSpecialAbility)
        );
        Body(Ui.Dialog("バトル設定", SettingRow.Width + 140, rows.Gap(24), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnCloseButtonObservable => _closeButton.Clicked;
    public Observable<bool> OnChangedSubPartySkillBalloon => _subPartySkillBalloon.Changed;
    public Observable<bool> OnChangedSubPartyBuf => _subPartyBuf.Changed;
    public Observable<bool> OnChangedAceAutoSpecialAbility => _aceAutoSpecialAbility.Changed;

    public void Initialize(BattleConfigDTO config)
    {
        _subPartySkillBalloon.SetWithoutNotify(config.SubPartyAbilityBalloon);
        _subPartyBuf.SetWithoutNotify(config.SubPartyBuff);
        _aceAutoSpecialAbility.SetWithoutNotify(config.CanUseAceAutoSpecialAbility);
    }
}
